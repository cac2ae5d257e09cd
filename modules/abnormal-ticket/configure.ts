import { onNetworkReport } from '@/app/core/session/reachability'
import type { TicketModuleConfig } from '@/modules/ticket-kit/service/moduleSession'
import { abnormalPrivilege } from './service/abnormalPrivilege'
import { session } from './service/session'
import { ticketSync } from './sync/ticketSync'

onNetworkReport(() => void ticketSync.start())

/** Called by the main frame before it shows a page of this module. What waits on this phone goes out. */
export async function configCookie(config: TicketModuleConfig): Promise<void> {
  session.configure(config)
  abnormalPrivilege.setPrivilegeCodes(config.privileges)
  void ticketSync.start()
}
