import { storeEpoch } from '@/app/tickets/data/offline/offlineWork'
import { ticketCacheAsync } from '@/app/tickets/data/offline/ticketCacheAsync'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { kept } from './kept'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import type { TicketWork } from './ticketWork'

/** This phone's copy is as new as what the user has seen last. */
async function load(ticketId: string): Promise<ApiResult<AbnormalTicket>> {
  const began = storeEpoch()
  const result = await ticketService.detail(ticketId)
  if (result.data) await kept(ticketCacheAsync.refreshTicket(result.data, began))
  return result
}

export const onlineWork: TicketWork = {
  isOffline: false,
  load,
  start: ticketService.start,
  submit: ticketService.submit,
  approve: ticketService.approve,
  ignore: ticketService.ignore,
  saveLog: ({ ticketId, log, content, pictures }) =>
    ticketService.saveLog({
      id: ticketId,
      logId: log?.id,
      content,
      pictures: pictures.map(({ key = '', name = '' }) => ({ key, name })),
    }),
  deleteLog: ({ id, ticketId }) => ticketService.deleteLog(ticketId, id),
}
