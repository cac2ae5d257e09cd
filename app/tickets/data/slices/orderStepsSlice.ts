import { payloadOf } from '@/app/core/common/actions'
import { isRecord } from '@/app/core/common/json'
import { isKind, type Kind } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { TrackingService } from '@/app/core/common/TrackingService'
import { alertOf } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import { createTicket, deleteTicket } from '@/app/tickets/data/actions/formActions'
import * as threads from '@/app/tickets/data/actions/logActions'
import * as orders from '@/app/tickets/data/actions/workOrderActions'
import { refusalIn } from '@/app/offline/serviceAnswers'
import { ticketFailures } from '@/app/offline/ticketFailures'
import { stepEvents } from '@/app/tickets/data/stepEvents'

const failures = ticketFailures()

const STEPS = [
  orders.acceptTicket,
  orders.rejectTicket,
  orders.execute,
  orders.submitPatrolTicketItems,
  orders.setSummary,
  orders.submitTicket,
  orders.finish,
  createTicket,
  deleteTicket,
  threads.saveLog,
  threads.deleteLog,
  threads.saveMessage,
  threads.deleteMessage,
].map(({ failed }): Kind => failed)

/** Holds nothing: a step that fails leaves the work order as it is shown, and an alert says why. */
export const orderStepsSlice: Slice<null> = {
  reducer(_, action) {
    // The service answers the inspection as it has saved it. An empty success has saved nothing.
    if (isKind(action, orders.submitPatrolTicketItems.answered) && !isRecord(payloadOf(action)))
      throw new Error('The service has not saved an inspection.')
    return null
  },
  effect(action) {
    for (const event of stepEvents(action)) TrackingService.onTrackEvent(...event)
  },
  restateError(action) {
    if (!isKind(action, ...STEPS)) return action.error
    const error = failures.alertOf(action)
    const said = alertOf({ ...action, error })
    const unknown = localStr('lang_unknown_error')
    if (said && said !== unknown) return said
    // Without a word, the user would believe that it went well. Most often, others were quicker.
    return refusalIn(error) ? localStr('app_step_refused') : unknown
  },
}
