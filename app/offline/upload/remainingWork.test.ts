import type { QueuedOperation } from '../queuedOperation'
import { ABNORMAL_TICKET, WORK_ORDER } from '../recordForms'
import { markOfSending, remainingWork } from './remainingWork'

const [ADD, EDIT, DELETE] = [4, 5, 6]
const SENT = '{"before":[]}'
const TAKEN = '{"before":[],"isTaken":true}'

let lastId = 0
const row = (fields: Partial<QueuedOperation>): QueuedOperation => ({
  id: (lastId += 1),
  ticket_id: '7',
  log_id: null,
  operation_time: '2027-01-01 08:00:00',
  operation_type: 1,
  new_status: '',
  new_content: '',
  sent: null,
  ...fields,
})
/** A change of a log; one that was written here has the id "mine" until the service gives it another. */
const log = (operation_type: number, id: string, content: string, sent: string | null = null) => {
  const record = { id, ticketId: '7', userId: 1, content, localCreate: id === 'mine' || undefined }
  return row({ operation_type, log_id: id, new_content: JSON.stringify(record), sent })
}
const WITH_PICTURE = '{"id":"5","content":"a","pictures":[{"uri":"file:///a.jpg"}]}'
const status = (new_status: number, sent: string | null = null) => row({ new_status, sent })

const held = (id: string, content: string, userId = 1) => ({ id, content, userId })
const ticket = (ticketState: number, ...ticketLogs: readonly object[]) => ({
  ticketState,
  ticketLogs,
})
const sentBack = (...times: readonly string[]) => ({
  ...ticket(40),
  ticketOperateLogs: times.map(createTime => ({ operationType: 34, createTime })),
})

const left = (rows: readonly QueuedOperation[], service: object) =>
  remainingWork(ABNORMAL_TICKET, rows, service as never).rows.map(one => {
    const { id, content } = JSON.parse(one.new_content || '{}')
    return [one.operation_type, id ?? one.new_status, ...(content ? [content] : [])].join(' ')
  })

test.each<[string, QueuedOperation[], object, string[]]>([
  ['never sent', [log(ADD, 'mine', 'a'), status(30)], ticket(20), ['4 mine a', '1 30']],
  [
    'like one that was there before',
    [log(ADD, 'mine', 'a')],
    ticket(20, held('5', 'a')),
    ['4 mine a'],
  ],
  ['arrived unanswered', [log(ADD, 'mine', 'a', SENT)], ticket(20, held('5', 'a ')), []],
  [
    'another has written the same',
    [log(ADD, 'mine', 'a', SENT)],
    ticket(20, held('5', 'a', 2)),
    ['4 mine a'],
  ],
  ['lost on the way', [log(ADD, 'mine', 'a', SENT)], ticket(20), ['4 mine a']],
  [
    'one of two alike',
    [log(ADD, 'mine', 'a', SENT), log(ADD, 'mine too', 'a', SENT)],
    ticket(20, held('5', 'a')),
    ['4 mine too a'],
  ],
  [
    'edited after it arrived',
    [log(ADD, 'mine', 'a', SENT), log(EDIT, 'mine', 'b'), log(EDIT, 'mine', 'c')],
    ticket(20, held('5', 'a')),
    ['5 5 c'],
  ],
  [
    'edited, and lost',
    [log(ADD, 'mine', 'a', SENT), log(EDIT, 'mine', 'b')],
    ticket(20),
    ['4 mine b'],
  ],
  [
    'deleted after it arrived',
    [log(ADD, 'mine', 'a', SENT), log(DELETE, 'mine', 'a')],
    ticket(20, held('5', 'a')),
    ['6 5 a'],
  ],
  ['deleted, and lost', [log(ADD, 'mine', 'a', SENT), log(DELETE, 'mine', 'a')], ticket(20), []],
  ['taken, and deleted by others', [log(ADD, 'mine', 'a', TAKEN)], ticket(20), []],
  ['edited back', [log(EDIT, '5', 'b', SENT), log(EDIT, '5', 'a')], ticket(20, held('5', 'a')), []],
  [
    'a further field is part of what was written',
    [row({ operation_type: EDIT, log_id: '5', new_content: '{"id":"5","content":"a","risk":2}' })],
    ticket(20, { ...held('5', 'a'), risk: 1 }),
    ['5 5 a'],
  ],
  [
    'a picture was added, and lies on the phone alone',
    [row({ operation_type: EDIT, log_id: '5', new_content: WITH_PICTURE })],
    ticket(20, held('5', 'a')),
    ['5 5 a'],
  ],
  ['deleted there already', [log(EDIT, '5', 'b'), log(DELETE, '5', 'b')], ticket(20), []],
  ['submitted already', [status(30)], ticket(30), []],
  ['begun, and ignored by others', [status(20)], ticket(60), ['1 20']],
  ['sent back before', [status(30, '{"before":["8:00"]}')], sentBack('8:00'), ['1 30']],
  [
    'submitted, and sent back since',
    [status(30, '{"before":["8:00"]}')],
    sentBack('9:00', '8:00'),
    [],
  ],
])('%s', (_, rows, service, expected) => {
  expect(left(rows, service)).toEqual(expected)
})

test('a log that was edited into the words of a new one does not pass for it', () => {
  const addition = log(ADD, 'mine', 'OK')
  const sent = markOfSending(ABNORMAL_TICKET, addition, ticket(20, held('5', 'a')))
  expect(left([{ ...addition, sent }], ticket(20, held('5', 'OK')))).toEqual(['4 mine OK'])
  expect(left([{ ...addition, sent }], ticket(20, held('6', 'OK'), held('5', 'OK')))).toEqual([])
})

test('what goes in place of an earlier change keeps its place in the queue', () => {
  const rows = [log(EDIT, '5', 'b'), status(30), log(EDIT, '5', 'c')]
  const { rows: after } = remainingWork(ABNORMAL_TICKET, rows, ticket(20, held('5', 'a')))
  expect(after.map(one => one.id)).toEqual([rows[0]!.id, rows[1]!.id])
})

test('a work order keeps its changed content until the service has said yes', () => {
  const content = row({ operation_type: 2, new_content: '{"summary":"Dry"}', sent: SENT })
  const rows = [content, { ...content, sent: TAKEN }, status(4), status(3)]
  const { rows: after } = remainingWork(WORK_ORDER, rows, { Status: 4 })
  expect(after.map(one => [one.operation_type, one.new_status])).toEqual([
    [2, ''],
    [1, 3],
  ])
})
