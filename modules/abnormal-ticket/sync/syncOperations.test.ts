import type { QueuedOperation } from '@/app/offline/queuedOperation'
import { toSyncOperation } from './syncOperations'

const AT = '2027-01-01 08:00:00'
const log = {
  id: '17',
  ticketId: '7',
  content: 'Dry',
  createTime: AT,
  pictures: [{ key: 'k', name: 'a.jpg', uri: 'file:///a' }],
}
const sent = { ...log, pictures: [{ key: 'k', name: 'a.jpg' }] }

test.each<[string, Partial<QueuedOperation>, object]>([
  ['a start', { operation_type: 3, new_status: 20 }, { operationType: 1 }],
  ['a submission', { operation_type: 1, new_status: 30 }, { operationType: 2 }],
  ['an approval', { operation_type: 1, new_status: '50' }, { operationType: 4 }],
  ['an ignored ticket', { operation_type: 1, new_status: 60 }, { operationType: 6 }],
  [
    'a new log',
    { operation_type: 4, new_content: JSON.stringify({ ...log, localCreate: true }) },
    { operationType: 5, ticketLog: { ...sent, id: undefined, operationType: 1 } },
  ],
  [
    'an edited log',
    { operation_type: 5, new_content: JSON.stringify(log) },
    { operationType: 5, ticketLog: { ...sent, operationType: 2 } },
  ],
  [
    'a deleted log',
    { operation_type: 6, new_content: JSON.stringify(log) },
    { operationType: 5, ticketLog: { ...sent, operationType: 3 } },
  ],
])('%s as the service takes it', (_, fields, expected) => {
  const row = { ticket_id: '7', operation_time: AT, new_status: '', ...fields } as QueuedOperation
  const operation = toSyncOperation(row, { userId: 1, userName: 'Li' })
  const always = { userId: 1, userName: 'Li', ticketId: '7', operationTime: AT }
  expect(operation).toEqual({ ...always, ...expected })
})
