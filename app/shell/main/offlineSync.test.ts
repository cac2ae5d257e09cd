import { waitFor } from '@testing-library/react-native'
import { testReply } from '@/app/core/net/testReply'
import { configureStore } from '@/app/shell/store/configureStore'
import { executeSql } from '@/app/tickets/data/offline/offlineDatabase'
import type { OfflineSyncTask, SyncState } from '@/app/tickets/data/offline/syncSlice'
import { syncTicketById } from '@/app/tickets/data/offline/ticketSyncActions'
import { http } from '@/platform/http'
import { nextSyncStep, processSync, startSync } from './offlineSync'

jest.mock('@/platform/http', () => ({ http: jest.fn(), NETWORK_FAILURE: '' }))

type Status = OfflineSyncTask['status']
const [WAITING, CHECKING, READY, FAILED] = [null, -1, 1, 2]

const tasksWith = (...statuses: readonly Status[]): OfflineSyncTask[] =>
  statuses.map((status, index) => ({
    id: String(index),
    beginTime: null,
    data: [],
    isService: false,
    rowIds: [index],
    status,
  }))

test.each<[string, Status[], Status[], string | null]>([
  ['nothing waits any more', [READY], [], null],
  ['a new list', [], [WAITING, WAITING], 'pictures'],
  ['a task has left the list', [READY, WAITING], [WAITING], 'pictures'],
  ['a check has begun', [WAITING, WAITING], [CHECKING, WAITING], null],
  ['a check has passed', [CHECKING, WAITING], [READY, WAITING], 'upload 0'],
  ['a check has failed', [CHECKING, WAITING], [FAILED, WAITING], 'check 1'],
  ['a failed task is to be tried again', [WAITING, FAILED], [WAITING, WAITING], 'check 1'],
  ['every task is stuck', [FAILED, CHECKING], [FAILED, FAILED], null],
])('%s', (_, before, now, expected) => {
  const step = nextSyncStep(tasksWith(...before), tasksWith(...now))
  expect(step && ('task' in step ? `${step.kind} ${step.task.id}` : step.kind)).toBe(expected)
})

test('a task that is on its way is not sent again when its place in the list changes', () => {
  const [sent, failed] = tasksWith(READY, FAILED) as [OfflineSyncTask, OfflineSyncTask]
  expect(nextSyncStep([sent, failed], [failed, sent])).toBeNull()
})

test('queued tickets are checked and sent one after the other; a refused one stays', async () => {
  jest
    .mocked(http)
    .mockImplementation(async ({ url }) =>
      testReply(url.endsWith('submit/7') ? { Error: '1' } : { Result: {} }),
    )
  for (const ticket of ['7', '9'])
    await executeSql(
      "insert into ticket_operation (ticket_id, operation_type, new_status) values (?, 1, '3')",
      [ticket],
    )
  const store = configureStore()
  const tasks = () => (store.getState().sync as SyncState).waitingSyncTickets
  let before = tasks()
  store.subscribe(() => {
    const [last, now] = [before, tasks()]
    before = now
    if (now !== last) processSync(store.dispatch, 'li', last, now)
  })

  await store.dispatch(startSync())
  await waitFor(() => expect(tasks()).toHaveLength(1))
  const asked = jest.mocked(http).mock.calls.map(([{ url }]) => url.replace(/.*\/tickets/, ''))
  expect(asked).toEqual(['/7', '/submit/7', '/9', '/submit/9'])
  expect(tasks()).toMatchObject([{ id: '7', status: FAILED }])
  expect(await executeSql('select ticket_id from ticket_operation')).toEqual([{ ticket_id: '7' }])
})

test('what the service takes while the queue is read is not sent again', async () => {
  const store = configureStore()
  const tasks = () => (store.getState().sync as SyncState).waitingSyncTickets
  await store.dispatch(startSync())
  const [{ id, data, isService, rowIds }] = tasks() as [OfflineSyncTask]
  const again = store.dispatch(startSync())
  const upload = syncTicketById(id, data, isService, rowIds)
  store.dispatch({ type: 'SYNC_TICKET_BY_ID_SUCCESS', data: upload.data })
  await again
  expect(tasks()).toEqual([])
})
