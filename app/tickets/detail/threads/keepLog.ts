import type { Id } from '@/app/core/common/id'
import { localStr } from '@/app/core/texts/localization'
import { ticketCache } from '@/app/offline/ticketCache'
import { workOrderSync } from '@/app/offline/workOrderSync'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import { worksOffline } from '@/app/tickets/detail/loadOrder'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

/**
 * Whether a change of the order's logs has to wait on this phone. The service does not know a log that
 * was written here by the id that the screen has.
 */
export const mustKeep = async (ticketId: Id, log?: TicketLog): Promise<boolean> =>
  log?.localCreate === true || worksOffline(ticketId)

/** Keeps it until the service can take it. False when the user has to know. */
export async function keepLog(operation: number, log: TicketLog): Promise<boolean> {
  const isKept = await ticketCache.cacheTicketLogOperate(operation, log)
  if (isKept) void workOrderSync.start()
  else modalAlert.alert('', localStr('app_save_failed'))
  return isKept
}
