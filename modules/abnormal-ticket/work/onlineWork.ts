import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import type { TicketWork } from './ticketWork'

export const onlineWork: TicketWork = {
  isOffline: false,
  load: ticketService.detail,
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
