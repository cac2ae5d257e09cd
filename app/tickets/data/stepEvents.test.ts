import type { ApiCall } from '@/app/core/common/actions'
import * as steps from '@/app/tickets/data/actions/workOrderActions'
import { stepEvents } from './stepEvents'

const ORDER = {
  Id: 7,
  TicketNum: 'GD7',
  TicketType: 4,
  Status: 1,
  StartTime: '2026-03-01 09:00:00',
  BuildingNames: ['Mill', 'Hall'],
  CustomerId: 2001,
  CustomerName: 'Works',
  Logs: [{ Id: 1, TicketId: 7 }],
}
const FACTS = {
  workorder_id: 'GD7',
  workorder_type: '现场工单',
  start_time: '2026-03-01',
  position: 'Mill,Hall',
  logfile_count: 1,
  customer_id: '2001',
  customer_name: 'Works',
}
const TIMES = { ActualStartTime: '2026-03-01 09:00:00', ActualEndTime: '2026-03-01 09:01:01' }
const DONE = { is_success: true, fail_reason: '' }
const NOT_DONE = { is_success: false, fail_reason: '050001251410' }

const [begin, submit, close] = [
  steps.execute({ TicketId: 7 }),
  steps.submitTicket(7),
  steps.finish(7),
]

type Outcome = { readonly response: unknown } | { readonly error: unknown }
const refusal = { error: { Error: '050001251410' } }

function eventsOf(call: ApiCall, outcome: Outcome, order: object = {}) {
  const [, answered, failed] = call.types
  const type = 'response' in outcome ? answered : failed
  return stepEvents({
    ...outcome,
    type,
    trace: { order: { ...ORDER, ...order }, hasScreenLocation: true },
  })
}

test.each<[string, ApiCall, Outcome, event: string, status: string, object]>([
  ['begun', begin, { response: { Status: 2 } }, 'App_ExecuteTicket', '执行中', DONE],
  ['not begun', begin, refusal, 'App_ExecuteTicket', '未开始', NOT_DONE],
  [
    'submitted',
    submit,
    { response: { ...TIMES, Status: 4, Logs: null } },
    'App_SubmitTicket',
    '已提交',
    { ...DONE, duration: 2 },
  ],
  ['not submitted', submit, refusal, 'App_SubmitTicket', '未开始', NOT_DONE],
  ['closed', close, { response: { Status: 3 } }, 'App_CloseTicket', '已完成', {}],
])('an order was %s', (_, call, outcome, event, workorder_status, more) => {
  expect(eventsOf(call, outcome)).toEqual([[event, { ...FACTS, workorder_status, ...more }]])
})

test('nothing is reported of what got lost, nor of an order that stays open', () => {
  expect(eventsOf(submit, { error: new Error('Lost') })).toEqual([])
  expect(eventsOf(close, refusal)).toEqual([])
})

test('each step of a rush repair has an event of its own', () => {
  const repair = { TicketType: 7 }
  expect(eventsOf(steps.acceptTicket(7), { response: true }, repair)).toEqual([
    ['App_DispachScreen', { location: '是', urgent_ticket: '接单' }],
  ])
  // `ticketsSlice` has put the refusal into words.
  const said = { error: '工单已经开始执行，请刷新查看' }
  expect(eventsOf(begin, said, repair).map(([event]) => event)).toEqual([
    'App_ExecuteTicket',
    'App_DispachScreen',
  ])
})
