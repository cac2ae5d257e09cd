import { storeEpoch } from '@/app/tickets/data/offline/offlineWork'
import { ABNORMAL_TICKET } from '@/app/tickets/data/offline/recordForms'
import { ticketCacheAsync } from '@/app/tickets/data/offline/ticketCacheAsync'
import { keepShown } from '@/app/tickets/data/offline/upload/uploadQueue'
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
 * What is done here goes to the service at once. This phone keeps it as well: its copy of the ticket
 * has to show it, and where the answer gets lost, a user who tried again would do it twice.
 */
export function createOnlineWork(
  offline: TicketWork,
  { start: sendWaiting, noteSilence }: ReturnType<typeof createSync>,
): TicketWork {
  const tellSync = () => void sendWaiting()
  const taken = createOfflineWork(tellSync, 'taken')
  const unanswered = createOfflineWork(tellSync, 'unanswered')

  async function send(
    ticketId: string,
    sending: Promise<ApiResult>,
    keep: (work: TicketWork) => Promise<ApiResult>,
  ): Promise<ApiResult> {
    const result = await sending
    const isTaken = result.code === '0'
    if (!isTaken && !isUnanswered(result)) return result
    const isHeld = await kept(ticketCacheAsync.isTicketInCache(ticketId))
    if (!isHeld.data) return result
    if (!isTaken) noteSilence(ticketId)
    const keptResult = await keep(isTaken ? taken : unanswered)
    return isTaken ? result : keptResult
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
    start: id => send(id, ticketService.start(id), work => work.start(id)),
    submit: id => send(id, ticketService.submit(id), work => work.submit(id)),
    approve: id => send(id, ticketService.approve(id), work => work.approve(id)),
    ignore: id => send(id, ticketService.ignore(id), work => work.ignore(id)),
    saveLog(draft) {
      const { ticketId, log, content, pictures } = draft
      // The phone knows under which id the service has it since.
      if (log?.localCreate) return offline.saveLog(draft)
      const sent = pictures.map(({ key = '', name = '' }) => ({ key, name }))
      const body = { id: ticketId, logId: log?.id, content, pictures: sent }
      return send(ticketId, ticketService.saveLog(body), work => work.saveLog(draft))
    },
    deleteLog(log) {
      const { id, ticketId } = log
      if (log.localCreate) return offline.deleteLog(log)
      return send(ticketId, ticketService.deleteLog(ticketId, id), work => work.deleteLog(log))
    },
  }
}
