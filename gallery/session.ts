import { emitAppEvent } from '@/app/core/common/appEvents'
import { apiGetOssPath } from '@/app/core/session/appActions'
import { resetError } from '@/app/core/session/errorActions'
import { startReachability } from '@/app/core/session/reachability'
import { secureStore } from '@/app/core/session/secureStore'
import { loadSubStation } from '@/app/core/session/substation'
import { setCustomer } from '@/app/login/customers/customerActions'
import { loadUser } from '@/app/login/userActions'
import { configureStore } from '@/app/shell/store/configureStore'

export const store = configureStore()

/** Who has logged in on the app's own page works on here, for the same customer. */
export async function joinSession(): Promise<void> {
  startReachability()
  emitAppEvent('agreePrivacy')
  if (!(await secureStore.getToken())) return
  await store.dispatch(apiGetOssPath())
  await store.dispatch(loadUser())
  await store.dispatch(loadSubStation())
  // Alerts are for what the screens ask.
  store.dispatch(resetError())
  const customer = await secureStore.getCustomer()
  const report = (error: unknown) => console.warn('There are no sites to choose from.', error)
  if (customer) void store.dispatch(setCustomer(customer)).catch(report)
}
