/*
 * Runs a choice from the spinner to the event that tells the app about the new customer. A
 * declined choice keeps the screen open and is remembered in hasDeclined, which lets the screen
 * offer a logout.
 */
import { useCallback, useState } from 'react'
import { loadUser } from '@/app/login/userActions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { useAppDispatch } from '@/app/core/common/store'
import { useScene } from '@/app/ui/scene/scene'
import { afterInteractions } from '@/platform/afterInteractions'
import { chooseCustomer } from './chooseCustomer'
import type { ListRow } from './selectionRules'

/** Makes a customer current and leaves the selection for the main frame. */
export function useCustomerChoice(isPushed: boolean) {
  const dispatch = useAppDispatch()
  const { navigation, showSpinner, hideHud } = useScene()
  const [hasDeclined, setDeclined] = useState(false)

  const choose = useCallback(
    async (customer: ListRow) => {
      showSpinner()
      // False also comes back after a logout in the meantime, not only when the user declines.
      if (!(await dispatch(chooseCustomer(customer)))) {
        setDeclined(true)
        hideHud()
        return
      }
      // A user may have other rights at each customer.
      void dispatch(loadUser())
      // The screen is popped before the event goes out, so listeners act on the screen below.
      afterInteractions(() => {
        if (isPushed) navigation.pop()
        emitAppEvent('User_Select_Partner', { passCustomerId: customer.id })
        hideHud()
      })
    },
    [dispatch, navigation, showSpinner, hideHud, isPushed],
  )
  return { choose, hasDeclined }
}
