import type { OperateLog } from '@/modules/ticket-kit/records/records'
import { nextStep, rejectionOf } from './ticketRules'

const executor = { mayExecute: true, mayManage: false }
const manager = { mayExecute: false, mayManage: true }

test.each([
  [10, 'begin', null],
  [20, 'finish', null],
  [30, null, 'approve'],
  [40, 'finish', null],
  [50, null, null],
  [60, null, null],
  [undefined, null, null],
])('in state %s an executor can %s, and a manager %s', (state, first, second) => {
  expect([nextStep(state, executor), nextStep(state, manager)]).toEqual([first, second])
})

test('the last rejection counts, and only while the ticket is rejected', () => {
  const step = (operationType: number, day: number, content: string): OperateLog => ({
    operationType,
    content,
    createTime: `2026-03-0${day} 10:00:00`,
  })
  const ticketOperateLogs = [
    step(34, 2, 'photos are missing'),
    step(34, 4, 'the meter is missing'),
    step(34, 4, 'sent twice'),
    step(32, 5, ''),
  ]
  const reasonIn = (ticketState: number) =>
    rejectionOf({ id: '1', ticketState, ticketOperateLogs })?.content
  expect([reasonIn(40), reasonIn(20)]).toEqual(['the meter is missing', undefined])
  expect(rejectionOf({ id: '1', ticketState: 40 })).toBeUndefined()
})
