import { useCallback, useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { chooseCustomer, takeOverStore } from '@/app/login/customers/chooseCustomer'
import { setCustomer } from '@/app/login/customers/customerActions'
import { logout } from '@/app/login/userActions'
import { onAppEvent } from '@/app/core/common/appEvents'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { secureStore } from '@/app/core/session/secureStore'
import { heldCustomer } from '@/app/core/session/secureStoreCustomer'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { userIdOf, type CustomerRow } from '@/app/core/session/userRecord'
import { selectUser, type UserState } from '@/app/core/session/userSlice'
import { onlyCustomer } from './entryRules'

const selectLogoutTime = (root: { readonly user: UserState }) => root.user.logoutTime

const report = (error: unknown) => console.warn('The stored customer was not restored.', error)

/** The id of the chosen customer, until somebody logs out. */
function useChoice(): [Id, (customerId: Id) => void] {
  const logoutTime = useSelector(selectLogoutTime)
  // An entry that is built anew while somebody works must not show them the selection first.
  const [choice, setChoice] = useState(() => ({ customerId: heldCustomer()?.Id ?? 0, logoutTime }))
  const choose = useCallback(
    (customerId: Id) => setChoice({ customerId, logoutTime }),
    [logoutTime],
  )
  return [choice.logoutTime === logoutTime ? choice.customerId : 0, choose]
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
      dispatch(setCustomer(customer)).catch(report)
    })
    return onAppEvent('User_Select_Partner', ({ passCustomerId }) => setCustomerId(passCustomerId))
  }, [dispatch, setCustomerId])

  useEffect(() => {
    const session = sessionEpoch()
    // The user may have logged out meanwhile, and another one be in.
    const isOver = () => session !== sessionEpoch()
    // Whoever keeps another user's unsent work leaves the phone to them.
    const leave = () => {
      if (!isOver()) dispatch(logout())
    }

    const choose = async (customer: CustomerRow) => {
      if (!(await dispatch(chooseCustomer(customer)))) return leave()
      if (!isOver()) setCustomerId(customer.id)
    }
    const restore = async () => {
      const held = await secureStore.getCustomer()
      // Choosing the stored one again would load its whole hierarchy twice at each start.
      if (only && String(held?.Id) !== String(only.id)) return choose(only)
      if (!held?.Id || !held.TenantId) return
      // When the customer was chosen, the store may have been out of reach.
      const owner = { userId: userIdOf(user) ?? '', customerId: held.Id }
      if (!(await takeOverStore(owner))) leave()
    }
    if (hasUser) restore().catch(report)
    // Made once for each user that arrives, not for each change of the record.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [dispatch, hasUser, only?.id])

  return { customerId, isChoosing: !customerId && only !== null }
}
