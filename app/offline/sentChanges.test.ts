import type { QueuedOperation } from './queuedOperation'
import { WORK_ORDER_CHANGES } from './sentChanges'
import { workOrderChanges } from './ticketChanges'
import { requestOf } from './workOrderEntries'

test('a change that has no way to the service does not go there as another one', () => {
  const arrival = { operation_type: 3, new_status: 2, new_content: '{}' } as QueuedOperation
  expect(() => requestOf('7', [arrival])).toThrow('type 3 and status 2')
})

test('each kind of change has a way to the service, save an arrival', () => {
  const sent = Object.keys(WORK_ORDER_CHANGES).map(name => name.split(' ')[0])
  expect(Object.keys(workOrderChanges).filter(type => !sent.includes(type))).toEqual(['3'])
})
