import { emitAppEvent } from '@/app/core/common/appEvents'
import { apiGetOssPath } from '@/app/core/session/appActions'
import { startReachability } from '@/app/core/session/reachability'
import { secureStore } from '@/app/core/session/secureStore'
import { configureStore } from '@/app/shell/store/configureStore'

export const store = configureStore()

/** Who has logged in on the app's own page is known here too: files go to the service and back. */
export async function joinSession(): Promise<void> {
  startReachability()
  emitAppEvent('agreePrivacy')
  if (await secureStore.getToken()) await store.dispatch(apiGetOssPath())
}
