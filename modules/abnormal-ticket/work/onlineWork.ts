import { storeEpoch } from '@/app/offline/offlineWork'
import { ABNORMAL_TICKET } from '@/app/offline/recordForms'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import { hasReached } from '@/app/offline/upload/remainingWork'
import { keepRefused, keepShown, settleSent } from '@/app/offline/upload/uploadQueue'
import { isJobTicket } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import type { createSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { STATE } from '@/modules/ticket-kit/records/codes'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { answerOrHeld, isUnanswered, withPatience } from './heldAnswer'
import { kept } from './kept'
import { createOfflineWork } from './offlineWork'
import { sureChange } from './sureChange'
import type { TicketWork, WorkResult } from './ticketWork'

/** The state that each step leads to. */
const STEPS = {
  start: STATE.inProgress,
  submit: STATE.submitted,
  approve: STATE.completed,
  ignore: STATE.ignored,
} as const

/**
 * What is done here goes to the service at once. This phone keeps it before: its copy of the ticket has
 * to show it, and where the answer gets lost, a user who tried again would do it twice.
 */
export function createOnlineWork(
  offline: TicketWork,
  { start, noteDeparture, noteQuestion }: ReturnType<typeof createSync>,
): TicketWork {
  /** `askSurely` is for a ticket that this phone does not hold. */
  async function send(
    ticketId: string,
    ask: () => Promise<ApiResult>,
    keep: (work: TicketWork) => Promise<WorkResult>,
    askSurely = ask,
  ): Promise<WorkResult> {
    const upload = { form: ABNORMAL_TICKET, ticketId, began: storeEpoch() }
    const { data: ticket } = await kept(ticketCacheAsync.getTicketFromCache(ticketId))
    if (!ticket) return askSurely()
    const noteArrival = noteDeparture(ticketId)
    const keptResult = await keep(createOfflineWork(() => {}, ticket))

    async function settle(result: ApiResult, isLate = false): Promise<WorkResult> {
      const isAnswered = !isUnanswered(result)
      const isTaken = result.code === '0'
      if (isAnswered)
        await kept(isLate && !isTaken ? keepRefused(upload) : settleSent(upload, isTaken, ticket!))
      // Only now: until the work is marked as taken, a sync would send it again.
      noteArrival(isAnswered)
      void start()
      return isAnswered ? result : keptResult
    }

    const asked = ask()
    const result = await (keptResult.code === '0' ? withPatience(asked) : asked)
    if (result) return settle(result)
    void asked.then(late => settle(late, true))
    return keptResult
  }

  const step = (name: keyof typeof STEPS) => (id: string) => {
    const ask = () => ticketService[name](id)
    const isDone = ({ ticketState }: AbnormalTicket) => hasReached(STEPS[name], ticketState)
    return send(
      id,
      ask,
      work => work[name](id),
      () => sureChange(id, name, ask, isDone),
    )
  }

  return {
    isOffline: false,
    async load(ticketId, show = () => false) {
      const began = storeEpoch()
      let isUpToDate = () => true
      const ask = () => {
        isUpToDate = noteQuestion(ticketId)
        return ticketService.detail(ticketId)
      }
      const result = await answerOrHeld(ask, async () => {
        const { data: held } = await offline.load(ticketId)
        return held !== undefined && show(held)
      })
      const { data: ticket } = result
      if (ticket && !isJobTicket(ticket) && isUpToDate()) {
        const upload = { form: ABNORMAL_TICKET, ticketId, began }
        // Nobody waits for it: what is done with the ticket comes behind it in the store.
        void kept(keepShown(upload, ticket))
      }
      return result
    },
    start: step('start'),
    submit: step('submit'),
    approve: step('approve'),
    ignore: step('ignore'),
    saveLog(draft) {
      const { ticketId, log, content, pictures } = draft
      // The phone knows under which id the service has it since, and sends its pictures first.
      if (log?.localCreate || pictures.some(({ key }) => !key)) return offline.saveLog(draft)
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
