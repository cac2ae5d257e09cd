/*
 * Checks how the device list grows page by page and takes in the states, and how file sizes are
 * written.
 */
import { testRun } from '@/app/core/testing/testRun'
import { loadDeviceList, loadDeviceStatus } from './deviceListRequests'
import { sizeText } from './deviceRows'
import { deviceListSlice } from './deviceListSlice'

const row = (id: number) => ({ id, deviceName: `Meter ${id}` })
const ask = (pageIndex: number) => loadDeviceList({ pageIndex, pageSize: 100 })

test('pages follow one another, and a repeated one doubles nothing', () => {
  const run = testRun(deviceListSlice)
  run.ask(ask(1)).answer({ pageIndex: 1, list: [row(1), row(2)] })
  const second = run.ask(ask(2))
  second.answer({ pageIndex: 2, list: [row(3)] })
  second.answer({ pageIndex: 2, list: [row(3)] })
  // The list still counts as fetching after its pages have come; only the answer with the states
  // ends that.
  expect(run.state()).toMatchObject({ isFetching: true, page: 2 })

  run.ask(loadDeviceStatus({})).answer([
    { deviceId: '1', deviceStatus: 5 },
    { deviceId: 3, deviceStatus: 4 },
  ])
  const [{ data }] = run.state().data as [{ data: { id: number }[] }]
  // Device 1 is gone after its state 5, though its id came as text. Device 2 got no state and
  // stays.
  expect(data).toMatchObject([{ id: 2 }, { id: 3, deviceStatus: 4 }])
  expect(run.state().isFetching).toBe(false)
})

test.each([
  [1023, '1023B'],
  [1024, '1.0KB'],
  [1572864, '1.5MB'],
])('%i bytes', (bytes, text) => expect(sizeText(bytes)).toBe(text))
