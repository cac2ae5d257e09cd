import type { QueuedOperation } from './queuedOperation'
import { requestOf } from './workOrderEntries'

test('a change that has no way to the service does not go there as another one', () => {
  const arrival = { operation_type: 3, new_status: 2, new_content: '{}' } as QueuedOperation
  expect(() => requestOf('7', [arrival])).toThrow('type 3 and status 2')
})
