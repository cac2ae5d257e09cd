import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { sureResult } from '@/modules/ticket-kit/service/sureResult'

/**
 * A change of a ticket that this phone does not keep. Where its answer gets lost, the service's ticket
 * tells whether it was made.
 */
export const sureChange = (
  ticketId: string,
  name: string,
  send: () => Promise<ApiResult>,
  isDone: (ticket: AbnormalTicket) => boolean,
): Promise<ApiResult> =>
  sureResult({
    key: `${name} ${ticketId}`,
    send,
    async find() {
      const ticket = dataOf(await ticketService.detail(ticketId))
      return ticket && isDone(ticket) ? true : undefined
    },
  })
