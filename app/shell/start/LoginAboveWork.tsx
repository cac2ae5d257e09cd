import { useEffect, useEffectEvent } from 'react'
import { useSelector } from 'react-redux'
import { chooseCustomer } from '@/app/login/customers/chooseCustomer'
import { LoginContainer } from '@/app/login/LoginContainer'
import { loadUser } from '@/app/login/userActions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { sameId, type Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import type { CustomerState } from '@/app/core/session/customerSlice'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { workHost } from '@/app/core/session/workHost'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useBackPress } from '@/app/ui/scene/useBackPress'
import { askToLeave, useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'

/** Whose session has ended, at which server, and which customer they worked for. */
export type Absent = {
  readonly userId: Id | undefined
  readonly host: string
  readonly customer: CustomerState['customer']
}

/** The login over what its user has not saved yet. Anybody else starts at the beginning. */
export function LoginAboveWork({ absent, ...screen }: SceneProps & { readonly absent: Absent }) {
  const { navigation } = screen
  const dispatch = useAppDispatch()
  const user = useSelector(selectUser)

  const goOn = useEffectEvent(async () => {
    const { Id: id, Name: name, LogoUrl: logo, TenantId: tenantId } = absent.customer
    const isBack = sameId(userIdOf(user), absent.userId) && workHost() === absent.host
    if (!isBack || id === undefined) return navigation.popToTop()
    if (!(await dispatch(chooseCustomer({ id, name, logo, tenantId })))) return
    // A user may have other rights at each customer, and a login names none.
    void dispatch(loadUser())
    emitAppEvent('User_Select_Partner', { passCustomerId: id })
    navigation.pop()
  })
  const hasUser = Boolean(user)
  useEffect(() => {
    if (hasUser) void goOn()
  }, [hasUser])

  // Without a session, nothing below could be saved.
  const leave = useLeaveQuestion(true, undefined, () => askToLeave(navigation.popToTop))
  useBackPress(true, leave)
  return <LoginContainer {...screen} />
}
