import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { chooseCustomer } from '@/app/login/chooseCustomer'
import { setCustomer } from '@/app/login/customerActions'
import { logout, updateUserCustomerId } from '@/app/login/userActions'
import { onAppEvent } from '@/app/shell/common/appEvents'
import { useAppDispatch } from '@/app/shell/common/store'
import { secureStore } from '@/app/shell/session/secureStore'
import type { CustomerRow, Id } from '@/app/shell/session/userRecord'
import { selectUser, type UserState } from '@/app/shell/session/userSlice'
import { onlyCustomer } from './entryRules'

const selectLogoutTime = (root: { readonly user: UserState }) => root.user.logoutTime

/** The id of the chosen customer, until somebody logs out. */
function useChoice(): [Id, (customerId: Id) => void] {
  const logoutTime = useSelector(selectLogoutTime)
  const [customerId, setCustomerId] = useState<Id>(0)
  const [endedBy, setEndedBy] = useState(logoutTime)
  if (endedBy !== logoutTime) {
    setEndedBy(logoutTime)
    setCustomerId(0)
  }
  return [customerId, setCustomerId]
}

/** The customer that this phone works for; 0 while none is chosen. */
export function useCurrentCustomer(): { readonly customerId: Id; readonly isChoosing: boolean } {
  const dispatch = useAppDispatch()
  const [customerId, setCustomerId] = useChoice()
  const user = useSelector(selectUser)
  const hasUser = Boolean(user)
  const only = onlyCustomer(user?.tenants)

  useEffect(() => {
    void secureStore.getCustomer().then(customer => {
      if (!customer?.Id) return
      setCustomerId(customer.Id)
      dispatch(setCustomer(customer)).catch(error =>
        console.warn('The hierarchy of the stored customer did not load.', error),
      )
    })
    return onAppEvent('User_Select_Partner', ({ passCustomerId }) => setCustomerId(passCustomerId))
  }, [dispatch, setCustomerId])

  useEffect(() => {
    const choose = async (customer: CustomerRow) => {
      // Whoever keeps another user's unsent work leaves the phone to them.
      if (await dispatch(chooseCustomer(customer))) setCustomerId(customer.id)
      else dispatch(logout())
    }
    const restore = async () => {
      const held = await secureStore.getCustomer()
      if (held?.Id && held.TenantId) dispatch(updateUserCustomerId(held.Id, held.TenantId))
    }
    if (!hasUser) return
    if (only) void choose(only)
    else void restore()
    // Made once for each user that arrives, not for each change of the record.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [dispatch, hasUser, only?.id])

  return { customerId, isChoosing: !customerId && only !== null }
}
