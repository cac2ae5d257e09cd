import type { ApiCallAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { localStr } from '@/app/core/texts/localization'
import { storeEpoch } from '@/app/offline/offlineWork'
import { TICKET_LOG_ADD } from '@/app/offline/queuedOperation'
import { WORK_ORDER } from '@/app/offline/recordForms'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import { sendChange, textOfRefusal } from '@/app/offline/serviceAnswers'
import { ticketCache } from '@/app/offline/ticketCache'
import { keepAndSend } from '@/app/offline/upload/keepAndSend'
import { workOrderSync } from '@/app/offline/workOrderSync'
import { worksOffline } from '@/app/tickets/detail/newestOrHeld'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

/** Taken by the service, or kept here for it; where it is neither, the user knows why. */
export type LogOutcome = 'taken' | 'kept' | 'failed'

type LogChange = {
  readonly ticketId: Id
  /** What is done with the log, by its code in the queue. */
  readonly operation: number
  readonly log: TicketLog
  /** The same as the service is asked for it. */
  readonly call: ApiCallAction
  /** Something of it is on this phone alone. */
  readonly hasToWait?: boolean
  /** Told as soon as this phone has it. */
  readonly noteQueued?: () => void
}

/** Changes the logs of an order that this phone holds: the work is kept here first, and then sent. */
export async function changeLog(change: LogChange): Promise<LogOutcome> {
  const { ticketId, operation, log, call, hasToWait, noteQueued } = change
  const keep = async (sentOn?: object) => {
    const isKept = await ticketCache.cacheTicketLogOperate(operation, log, sentOn)
    if (isKept) noteQueued?.()
    return isKept
  }
  // The service does not know a log that was written here by the id that the screen has.
  const isUnknown = log.localCreate && operation !== TICKET_LOG_ADD
  if (hasToWait || isUnknown || (await worksOffline(ticketId))) {
    const isKept = await keep()
    if (isKept) void workOrderSync.start()
    else modalAlert.alert('', localStr('app_save_failed'))
    return isKept ? 'kept' : 'failed'
  }

  const upload = { form: WORK_ORDER, ticketId: String(ticketId), began: storeEpoch() }
  const held = await ticketCache.getTicketFromCache(ticketId)
  const answer = await keepAndSend({
    upload,
    held: held!,
    keep: () => keep(held!),
    send: () => sendChange(call),
    verdictOf: result => (typeof result === 'string' ? result : 'refused'),
    sync: workOrderSync,
  })
  if (answer === undefined) return 'kept'
  if (answer === 'taken') return answer
  const text =
    answer === 'unknown'
      ? localStr('app_maybe_done')
      : textOfRefusal(answer.refusal, localStr('app_step_refused'))
  modalAlert.alert('', text)
  return 'failed'
}
