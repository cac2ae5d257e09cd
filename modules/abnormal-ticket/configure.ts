import { onNetworkReport } from '@/app/core/session/reachability'
import type { TicketModuleConfig } from '@/modules/ticket-kit/service/moduleSession'
import { abnormalPrivilege } from './service/abnormalPrivilege'
import { session } from './service/session'

/** The engines load when they are first needed: the app starts without them. */
function startSyncs(): void {
  void import('./sync/syncs').then(
    syncs => syncs.startSyncs(),
    error => console.warn('What waits on this phone stays for now.', error),
  )
}
onNetworkReport(startSyncs)

/** Called by the main frame before it shows a page of this module. What waits on this phone goes out. */
export async function configCookie(config: TicketModuleConfig): Promise<void> {
  session.configure(config)
  abnormalPrivilege.setPrivilegeCodes(config.privileges)
  startSyncs()
}
