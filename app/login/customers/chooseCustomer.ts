import type { Thunk } from '@/app/core/common/store'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { userIdOf, type CustomerRow } from '@/app/core/session/userRecord'
import { updateUserCustomerId } from '@/app/core/session/userRequests'
import type { UserState } from '@/app/core/session/userSlice'
import { claimOfflineWork, countWorkLostTo, type OfflineOwner } from '@/app/offline/offlineWork'
import { askLosingWork } from './askLosingWork'
import { setCustomer } from './customerActions'

const report = (error: unknown) => console.warn('A step of the customer choice failed.', error)

/**
 * Gives the offline store to this user and customer. Answers false when the user would rather keep
 * the unsent work that others have in it.
 */
export async function takeOverStore(owner: OfflineOwner): Promise<boolean> {
  try {
    const lost = await countWorkLostTo(owner)
    if (lost > 0 && !(await askLosingWork('app_unsent_switch', lost))) return false
    await claimOfflineWork(owner)
  } catch (error) {
    // Without its database the phone can still work online.
    report(error)
  }
  return true
}

/**
 * Makes the customer current. Answers false, and changes nothing, when the user would rather keep
 * the unsent work that another user or customer has on this phone, or has logged out meanwhile.
 */
export const chooseCustomer =
  (customer: CustomerRow): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { user } = (getState() as { readonly user: UserState }).user
    const session = sessionEpoch()
    const owner = { userId: userIdOf(user) ?? '', customerId: customer.id }
    if (!(await takeOverStore(owner))) return false
    // A customer that is stored after a logout would be the next user's.
    if (session !== sessionEpoch()) return false
    dispatch(updateUserCustomerId(customer.id, customer.tenantId ?? ''))
    dispatch(setCustomer(customer)).catch(report)
    return true
  }
