import { storeEpoch } from '@/app/offline/offlineWork'
import { ABNORMAL_TICKET } from '@/app/offline/recordForms'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import { keepAndSend } from '@/app/offline/upload/keepAndSend'
import { hasReached } from '@/app/offline/upload/remainingWork'
import { keepShown } from '@/app/offline/upload/uploadQueue'
import { isJobTicket } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import type { createSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { STATE } from '@/modules/ticket-kit/records/codes'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { answerOrHeld, isUnanswered } from './heldAnswer'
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

/** What is done here goes to the service at once. This phone keeps it before, and shows it. */
export function createOnlineWork(
  offline: TicketWork,
  sync: ReturnType<typeof createSync>,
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
    let keptResult: WorkResult = { code: -1 }
    const answer = await keepAndSend({
      upload,
      held: ticket,
      async keep() {
        keptResult = await keep(createOfflineWork(() => {}, ticket))
        return keptResult.code === '0'
      },
      send: ask,
      verdictOf(result) {
        if (isUnanswered(result)) return 'unknown'
        return result.code === '0' ? 'taken' : 'refused'
      },
      sync,
    })
    return answer ?? keptResult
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
        isUpToDate = sync.noteQuestion(ticketId)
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
      // The sync knows the id that the service has given to the log, and uploads its pictures first.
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
