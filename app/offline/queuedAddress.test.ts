import { findAddress } from '@/app/ui/map/mapAddress'
import { queuedAddress } from './queuedAddress'
import { TICKET_LOG_ADD, TICKET_STATUS_WITH_DATA, type QueuedOperation } from './queuedOperation'

const POINT = { latitude: '31.2', longitude: '121.5' }
jest.mock('@/app/ui/map/mapAddress')
jest.mock('@/app/ui/map/mapRoute', () => ({ convertPoint: async () => POINT }))

test.each([
  ['log', TICKET_LOG_ADD],
  ['status', TICKET_STATUS_WITH_DATA],
])('a %s that knows its place gets an address, if there is one', async (_, operation_type) => {
  const change = (fields: object) =>
    ({ operation_type, new_content: JSON.stringify(fields) }) as QueuedOperation
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const gps = { latitude: 31, longitude: 121 }
  jest.mocked(findAddress).mockResolvedValueOnce({ address: 'Gate 4', lat: 0, lon: 0 })
  const { new_content } = await queuedAddress(change({ gps }))
  const amap = { Location: 'Gate 4', Lat: '31.2', Lng: '121.5' }
  expect(JSON.parse(new_content!)).toEqual({ gps, amap })

  jest.mocked(findAddress).mockRejectedValueOnce('获取地址信息失败')
  for (const row of [change({ gps }), change({ gps, amap }), change({})])
    expect(await queuedAddress(row)).toBe(row)
})
