import { useEffect, useEffectEvent } from 'react'
import { useSelector } from 'react-redux'
import { chooseCustomer } from '@/app/login/customers/chooseCustomer'
import { LoginContainer } from '@/app/login/LoginContainer'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { sameId, type Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import type { CustomerState } from '@/app/core/session/customerSlice'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useBackPress } from '@/app/ui/scene/useBackPress'

/** Whose session has ended, and which customer they worked for. */
export type Absent = {
  readonly userId: Id | undefined
  readonly customer: CustomerState['customer']
}

/** The login over what its user has not saved yet. Anybody else starts at the beginning. */
export function LoginAboveWork({ absent, ...screen }: SceneProps & { readonly absent: Absent }) {
  const { navigation } = screen
  const dispatch = useAppDispatch()
  const user = useSelector(selectUser)

  const goOn = useEffectEvent(async () => {
    const { Id: id, Name: name, LogoUrl: logo, TenantId: tenantId } = absent.customer
    if (!sameId(userIdOf(user), absent.userId) || id === undefined) return navigation.popToTop()
    if (!(await dispatch(chooseCustomer({ id, name, logo, tenantId })))) return
    emitAppEvent('User_Select_Partner', { passCustomerId: id })
    navigation.pop()
  })
  const hasUser = Boolean(user)
  useEffect(() => {
    if (hasUser) void goOn()
  }, [hasUser])

  // Without a session, nothing below could be saved.
  useEffect(() => navigation.setOptions?.({ gestureEnabled: false }), [navigation])
  useBackPress(true, () =>
    modalAlert.alert(localStr('app_leave_unsaved'), '', [
      { text: localStr('app_stay') },
      { text: localStr('app_leave'), onPress: navigation.popToTop },
    ]),
  )
  return <LoginContainer {...screen} />
}
