import { executeSql } from './offlineDatabase'
import type { QueuedOperation } from './queuedOperation'
import { judge, syncSlice, type OfflineSyncTask, type SyncState } from './syncSlice'
import { querySyncTask, toServiceEntry, toUploadEntry } from './syncTasks'
import { initSync, syncTicketById } from './ticketSyncActions'

const AT = '2027-01-01 08:00:00'
const row = (fields: Partial<QueuedOperation>): QueuedOperation => ({
  id: 1,
  ticket_id: '7',
  log_id: null,
  operation_time: AT,
  operation_type: 1,
  new_status: '',
  new_content: '',
  ...fields,
})
const log = { TicketId: 7, Content: 'done', Pictures: [], Id: 'x' }

test.each([
  ['closed', { new_status: '3' }, { OperationType: 4, Payload: { CloseDateTime: AT } }],
  ['closed with a conclusion', { new_status: '3', new_content: '触点已更换' }, null],
  ['submitted', { new_status: 4 }, { OperationType: 2, Payload: { AuthDateTime: AT } }],
  ['a status that the service does not take', { new_status: 30 }, null],
  [
    'new content',
    { operation_type: 2, new_content: '{"update":[1]}' },
    { OperationType: 3, Payload: { UpdateDateTime: AT, TicketExecutionResult: '[1]' } },
  ],
  [
    'an emptied summary',
    { operation_type: 2, new_content: '{"summary":""}' },
    { OperationType: 3, Payload: { UpdateDateTime: AT, Summary: '' } },
  ],
  [
    'a log with its place',
    { operation_type: 4, new_content: JSON.stringify({ ...log, amap: { address: 'Site 3' } }) },
    {
      OperationType: 5,
      Payload: {
        OperateTime: AT,
        OperationType: 1,
        TicketLogContent: { TicketId: 7, Content: 'done', Pictures: [], address: 'Site 3' },
      },
    },
  ],
])('the upload form of %s', (_, fields, expected) => {
  expect(toUploadEntry(row(fields))).toEqual(expected)
})

test('a service ticket sends its pictures as storage keys', () => {
  const task = (value: unknown) => ({
    a: { ItemInfo: { InspectionInfoList: [{ Images: { Value: value } }] } },
  })
  const entry = toServiceEntry(
    row({ new_content: JSON.stringify({ content: task([{ PictureId: 'k1' }, 'k2']) }) }),
  )
  expect(entry).toEqual({ ticketId: '7', content: task(['k1', 'k2']) })
})

test('one task a ticket, in the order of the queue; an unreadable ticket waits alone', async () => {
  const add = (ticket: string, type: number, status: string, content: string) =>
    executeSql(
      `insert into ticket_operation (ticket_id, operation_time, operation_type, new_status, new_content)
       values (?, ?, ?, ?, ?)`,
      [ticket, AT, type, status, content],
    )
  const spy = jest.spyOn(console, 'warn').mockImplementation(() => {})
  await add('7', 2, '', '{}')
  await add('8', 2, '', 'broken')
  await add('7', 4, '', JSON.stringify(log))
  await add('7', 7, '', 'signature')
  await add('9', 1, '3', '')
  const tasks = await querySyncTask()
  expect(tasks.map(({ id, data, rowIds }) => [id, data.map(e => e.OperationType), rowIds])).toEqual([
    ['7', [3, 5], [1, 3]],
    ['9', [4], [5]],
  ])
  expect(spy).toHaveBeenCalledTimes(1)

  // A change made while the first ones travel, and the signature, outlive the upload: also when
  // the tasks were built anew meanwhile, or are gone with the user.
  const { id, data, rowIds } = tasks[0]!
  const upload = syncTicketById(id, data, false, rowIds)
  await add('7', 1, '4', '')
  const state = syncSlice.reducer(undefined, initSync(await querySyncTask()))
  const taken = { ...upload, type: 'SYNC_TICKET_BY_ID_SUCCESS' }
  const afterLogout = syncSlice.reducer(state, { type: 'LOGOUT_SUCCESS' })
  expect(afterLogout.waitingSyncTickets).toEqual([])
  syncSlice.effect!(taken, afterLogout)
  const left = await executeSql("select id from ticket_operation where ticket_id = '7'")
  expect(left).toEqual([{ id: 4 }, { id: 6 }])
  expect(syncSlice.reducer(state, taken).waitingSyncTickets.map(one => one.id)).toEqual(['9'])
  spy.mockRestore()
})

const task: OfflineSyncTask = {
  id: '7',
  beginTime: AT,
  data: [{ OperationType: 3 }, { OperationType: 8 }],
  isService: false,
  rowIds: [1, 2],
}

const changedAt = (hour: string, UserName: string) => ({
  Process: [{ Time: `2027-01-01 ${hour}:00:00`, UserName }],
})

test.each<[string, object | null, Partial<OfflineSyncTask>, Partial<OfflineSyncTask>]>([
  ['untouched since', changedAt('07', 'Li'), {}, { status: 1 }],
  ['changed by the user', changedAt('09', 'Wu'), {}, { status: 1 }],
  ['changed by another', changedAt('09', 'Li'), {}, { status: 3 }],
  ['changed, and not held any more', changedAt('09', 'Li'), { beginTime: null }, { status: 1 }],
  ['closed', { Status: 3 }, {}, { status: 1, data: [{ OperationType: 8 }], rowIds: [2] }],
  ['closed for good', { Status: 3 }, { data: [{ OperationType: 3 }] }, { status: 4 }],
  ['not found', null, {}, { status: 2 }],
  ['open, with nothing to send', { Status: 2 }, { data: [] }, { status: 2 }],
])('a ticket %s on the service', (_, ticket, fields, expected) => {
  expect(judge({ ...task, ...fields }, ticket, 'Wu')).toEqual(expected)
})

test('a refused service ticket stays, says why, and raises no alert', () => {
  const state: SyncState = { waitingSyncTickets: [{ ...task, isService: true }], syncFailCount: 0 }
  const data = { ticketId: '7', isService: true }
  const answer = [{ IsSuccess: false, Code: '050001256010' }]
  const refused = syncSlice.reducer(state, { type: 'SYNC_TICKET_BY_ID_SUCCESS', data, response: answer })
  expect(refused).toMatchObject({ waitingSyncTickets: [{ status: 6 }], syncFailCount: 1 })
  const failure = { type: 'SYNC_TICKET_BY_ID_FAILURE', data, error: { Error: '050001256011' } }
  expect(syncSlice.reducer(state, failure).waitingSyncTickets[0]!.status).toBe(7)
  expect(syncSlice.restateError!(failure, state)).toEqual({ Error: undefined })
})
