import { emitAppEvent } from '@/app/core/common/appEvents'
import { setImageOssPath } from '@/app/core/common/helpers'
import { startReachability } from '@/app/core/session/reachability'

/** What pictures need before they load: a connection, and the place where the service keeps them. */
export function goOnline(): void {
  startReachability()
  emitAppEvent('agreePrivacy')
  setImageOssPath('/files/')
}
