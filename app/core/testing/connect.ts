import { emitAppEvent } from '@/app/core/common/appEvents'
import { startReachability } from '@/app/core/session/reachability'

/** For tests: the phone has a connection, which it learns after the consent. */
export function connect(): void {
  startReachability()
  emitAppEvent('agreePrivacy')
}
