import { isReadOnly, markOf } from './serviceTicketRules'

const ticket = { Id: 1, CreateUser: 5, ExecuteUsers: [{ Id: '7' }] }
const executor = { id: 7, mayExecute: true }

test.each([
  ['who carries it out', 2, executor, false],
  ['who has written it', 4, { id: '5', mayExecute: true }, false],
  ['anybody else', 2, { id: 9, mayExecute: true }, true],
  ['who may carry nothing out', 2, { id: 7, mayExecute: false }, true],
  ['it is handed in', 3, executor, true],
  ['it is closed', 5, executor, true],
])('%s, at %s', (_, Status, user, isFixed) => {
  expect(isReadOnly({ ...ticket, Status }, user)).toBe(isFixed)
})

test.each([
  [1, 'none number number'],
  [2, 'done number missing'],
  [3, 'done done done'],
  [4, 'done missing missing'],
  [5, 'done done done'],
  [undefined, 'none number number'],
])('at %s, tasks have the marks %s', (status, marks) => {
  const filledThenNot = [true, false].map(isFilled => markOf(status, isFilled, false))
  expect([...filledThenNot, markOf(status, false, true)].join(' ')).toBe(marks)
})
