import { storeEpoch } from '@/app/tickets/data/offline/offlineWork'
import { ABNORMAL_TICKET } from '@/app/tickets/data/offline/recordForms'
import { ticketCacheAsync } from '@/app/tickets/data/offline/ticketCacheAsync'
import { keepShown, settleSent } from '@/app/tickets/data/offline/upload/uploadQueue'
import { isJobTicket } from '@/modules/abnormal-ticket/records/codes'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import type { createSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { kept } from './kept'
import { createOfflineWork } from './offlineWork'
import type { TicketWork } from './ticketWork'

/** The service may have taken the work all the same. */
const isUnanswered = ({ code }: ApiResult) => typeof code === 'number' && (code < 0 || code >= 500)

/**
 * What is done here goes to the service at once. This phone keeps it before: its copy of the ticket has
 * to show it, and where the answer gets lost, a user who tried again would do it twice.
 */
export function createOnlineWork(
  offline: TicketWork,
  { start, noteDeparture }: ReturnType<typeof createSync>,
): TicketWork {
  async function send(
    ticketId: string,
    ask: () => Promise<ApiResult>,
    keep: (work: TicketWork) => Promise<ApiResult>,
  ): Promise<ApiResult> {
    const upload = { form: ABNORMAL_TICKET, ticketId, began: storeEpoch() }
    const { data: ticket } = await kept(ticketCacheAsync.getTicketFromCache(ticketId))
    if (!ticket) return ask()
    const noteArrival = noteDeparture(ticketId)
    const keptResult = await keep(createOfflineWork(() => {}, ticket))
    const result = await ask()
    const isAnswered = !isUnanswered(result)
    noteArrival(isAnswered)
    if (isAnswered) await kept(settleSent(upload, result.code === '0', ticket))
    void start()
    return isAnswered ? result : keptResult
  }

  const step = (name: 'start' | 'submit' | 'approve' | 'ignore') => (id: string) => {
    const ask = () => ticketService[name](id)
    return send(id, ask, work => work[name](id))
  }

  return {
    isOffline: false,
    async load(ticketId) {
      const began = storeEpoch()
      const result = await ticketService.detail(ticketId)
      if (isUnanswered(result)) {
        const held = await offline.load(ticketId)
        return held.data ? held : result
      }
      const { data: ticket } = result
      if (ticket && !isJobTicket(ticket)) {
        const upload = { form: ABNORMAL_TICKET, ticketId, began }
        await kept(keepShown(upload, ticket))
      }
      return result
    },
    start: step('start'),
    submit: step('submit'),
    approve: step('approve'),
    ignore: step('ignore'),
    saveLog(draft) {
      const { ticketId, log, content, pictures } = draft
      // The phone knows under which id the service has it since.
      if (log?.localCreate) return offline.saveLog(draft)
      const sent = pictures.map(({ key = '', name = '' }) => ({ key, name }))
      const body = { id: ticketId, logId: log?.id, content, pictures: sent }
      const ask = () => ticketService.saveLog(body)
      return send(ticketId, ask, work => work.saveLog(draft))
    },
    deleteLog(log) {
      const { id, ticketId } = log
      if (log.localCreate) return offline.deleteLog(log)
      const ask = () => ticketService.deleteLog(ticketId, id)
      return send(ticketId, ask, work => work.deleteLog(log))
    },
  }
}
