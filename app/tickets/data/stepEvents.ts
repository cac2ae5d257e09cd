import dayjs from 'dayjs'
import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { isRecord } from '@/app/core/common/json'
import { isKind } from '@/app/core/common/requests'
import type { TrackingService } from '@/app/core/common/TrackingService'
import { TICKET_TYPE, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { refusalIn } from '@/app/offline/serviceAnswers'
import { ticketFailures } from '@/app/offline/ticketFailures'
import { deleteTicket } from '@/app/tickets/data/actions/formActions'
import {
  acceptTicket,
  execute,
  finish,
  rejectTicket,
  submitTicket,
} from '@/app/tickets/data/actions/workOrderActions'
import { orderTrace } from './orderTrace'

type Event = Parameters<typeof TrackingService.onTrackEvent>

/** What the request of a step takes along for its events. */
export type StepTrace = {
  /** As it was before the step. */
  readonly order: ServerTicket
  readonly hasScreenLocation: boolean
}

const STEPS = [
  { request: execute, name: '到达现场' },
  { request: submitTicket, name: '提交工单' },
  { request: finish, name: '关闭工单' },
  { request: acceptTicket, name: '接单' },
  { request: rejectTicket, name: '拒单' },
  { request: deleteTicket, name: '删除' },
]
const failures = ticketFailures()

const minutesOf = ({ ActualStartTime: start, ActualEndTime: end }: ServerTicket) =>
  start && end ? Math.ceil(dayjs(end).diff(start, 'minute', true)) : undefined

/** The events of a step that the service has taken or refused. One that got lost is tried again. */
export function stepEvents(action: AppAction): readonly Event[] {
  const { trace, error } = action as { readonly trace?: StepTrace; readonly error?: unknown }
  const step = STEPS.find(({ request }) => isKind(action, request.answered, request.failed))
  if (!trace || !step) return []
  const { request, name } = step
  const isDone = isKind(action, request.answered)
  // `ticketsSlice` has put some refusals into words by now.
  if (!isDone && typeof error !== 'string' && !refusalIn(error)) return []

  const { order: before, hasScreenLocation } = trace
  const answer = payloadOf(action)
  const order = isRecord(answer) ? { ...before, ...answer, Logs: before.Logs } : before
  const facts = orderTrace(order)
  const outcome = { is_success: isDone, fail_reason: failures.errorMessageOf(action), ...facts }
  const events: readonly (Event | false)[] = [
    request === execute && ['App_ExecuteTicket', outcome],
    request === submitTicket && ['App_SubmitTicket', { ...outcome, duration: minutesOf(order) }],
    request === finish && isDone && ['App_CloseTicket', facts],
    order.TicketType === TICKET_TYPE.rushRepair && [
      'App_DispachScreen',
      { location: hasScreenLocation ? '是' : '否', urgent_ticket: name },
    ],
  ]
  return events.filter(event => event !== false)
}
