import { findAddress } from '@/app/ui/map/mapAddress'
import { queuedAddress } from './queuedAddress'
import { TICKET_LOG_ADD, type QueuedOperation } from './queuedOperation'

const POINT = { latitude: '31.2', longitude: '121.5' }
jest.mock('@/app/ui/map/mapAddress')
jest.mock('@/app/ui/map/mapRoute', () => ({ convertPoint: async () => POINT }))

const log = (fields: object) =>
  ({ operation_type: TICKET_LOG_ADD, new_content: JSON.stringify(fields) }) as QueuedOperation

test('a log that knows its place gets an address, and goes without where there is none', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const gps = { latitude: 31, longitude: 121 }
  jest.mocked(findAddress).mockResolvedValueOnce({ address: 'Gate 4', lat: 0, lon: 0 })
  const { new_content } = await queuedAddress(log({ gps }))
  const amap = { Location: 'Gate 4', Lat: '31.2', Lng: '121.5' }
  expect(JSON.parse(new_content!)).toEqual({ gps, amap })

  jest.mocked(findAddress).mockRejectedValueOnce('获取地址信息失败')
  for (const row of [log({ gps }), log({ gps, amap }), log({})])
    expect(await queuedAddress(row)).toBe(row)
})
