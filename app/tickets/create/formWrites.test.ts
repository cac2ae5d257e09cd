import { defaultFetch } from '@/app/core/net/networkClient'
import type { Find } from '@/app/core/net/sureWrite'
import type { NewTicket } from '@/app/tickets/data/formRecords'
import { createOrder } from './formWrites'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const orderFor = (...userIds: readonly number[]): NewTicket => ({
  customerId: 7,
  ticketType: 4,
  title: 'Fan',
  content: 'It runs hot.',
  startTime: '2026-03-06 08:00:00',
  endTime: '2026-03-06 09:00:00',
  sysClass: '1',
  assets: [{ assetId: 31 }],
  executors: userIds.map(userId => ({ userId })),
  ownerId: '',
  ownerType: 4,
  extensionProperties: { duration: { unit: '1', value: 1 } },
})

test('an order with the people of an earlier try alone is not done', async () => {
  const [body, earlier] = [orderFor(5, 6), orderFor(5)]
  const tries = { work: '1', before: [earlier], sentThen: [] }
  const order = createOrder({ ...tries, body, changeOf: () => body, onDoubt: () => {} })
  const findIn = (held: NewTicket) => {
    jest.mocked(defaultFetch).mockResolvedValue({ list: [held] })
    return (order.find as Find)()
  }
  expect(await findIn(earlier)).toBeUndefined()
  expect(await findIn(body)).toBe(body)
})
