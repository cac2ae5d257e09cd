import { testReply } from '@/app/core/net/testReply'
import { connect } from '@/app/core/testing/connect'
import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import { http } from '@/platform/http'
import type { FoundDevice } from './inventoryService'
import { session } from './session'
import { ticketChanges } from './ticketChanges'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/app/core/net/earlierRun', () => ({ mayStillArrive: () => false }))

const found = (name: string, assetLogo: string): FoundDevice => ({
  id: '31',
  extensionProperties: { assetLogo, assetInitData: { name } },
})

let assets: InventoryAsset[]
/** Calls whose answers get lost; changes of the device don't arrive either. */
let lost: readonly string[]
/** For how long the next change of the device is on its way. */
let delay: Promise<void> | undefined
beforeEach(() => {
  connect()
  session.change({ host: 'https://cloud.example', userId: 7 })
  assets = []
  lost = []
  delay = undefined
  jest.mocked(http).mockImplementation(async ({ url, body }) => {
    const path = url.split('/').at(-1)!
    const device = JSON.parse(String(body)) as FoundDevice
    if (path === 'addDeviceInitData') assets.push({ assetId: '9', ...device })
    if (path === 'editDeviceInitData') {
      const ended = delay
      delay = undefined
      await ended
      if (!lost.includes(path)) assets[0] = device as InventoryAsset
    }
    if (lost.includes(path)) throw new Error('lost')
    return testReply({ code: '0', data: path === 'detail' ? { id: '31', assets } : true })
  })
})
const names = () => assets.map(({ extensionProperties }) => extensionProperties?.assetInitData)

test('a found device is added once, whatever is entered between lost answers', async () => {
  const save = (device: FoundDevice, photos: readonly string[], isResumed: boolean) =>
    ticketChanges.saveFound(device, { work: isResumed ? 'after' : 'before', photos, isResumed })

  lost = ['addDeviceInitData', 'detail']
  expect((await save(found('Spare', 'a'), ['a'], false)).code).not.toBe('0')
  lost = ['editDeviceInitData']
  expect((await save(found('Spare 2', 'a'), ['a', 'a'], false)).code).not.toBe('0')
  // After an end of the app, and with another photo.
  lost = []
  expect((await save(found('Spare 3', 'b'), ['a', 'b'], true)).code).toBe('0')
  expect(names()).toEqual([{ name: 'Spare 3' }])
})

test('another place of a found device is not called saved when it has not arrived', async () => {
  const device = { ...found('Spare', 'a'), assetId: '9', locationName: 'Hall 1' }
  assets = [device]
  lost = ['editDeviceInitData']
  const tries = { work: 'place', photos: ['a'], isResumed: false }
  const result = await ticketChanges.saveFound({ ...device, locationName: 'Hall 2' }, tries)
  expect(result.code).not.toBe('0')
})

test('what was entered first does not arrive behind what was entered last', async () => {
  jest.useFakeTimers()
  const save = (name: string) =>
    ticketChanges.saveFound(found(name, 'a'), { work: 'slow', photos: ['a'], isResumed: false })
  lost = ['addDeviceInitData', 'detail']
  await save('Spare')
  lost = []
  let arrive = () => {}
  delay = new Promise(resolve => (arrive = resolve))
  const second = save('Spare 2')
  await jest.advanceTimersByTimeAsync(10_000)
  expect((await second).code).not.toBe('0')

  const third = save('Spare 3')
  await jest.advanceTimersByTimeAsync(1000)
  arrive()
  await jest.advanceTimersByTimeAsync(0)
  expect((await third).code).toBe('0')
  expect(names()).toEqual([{ name: 'Spare 3' }])
})

test('a look that was given up brings no old words back', async () => {
  jest.useFakeTimers()
  const save = (name: string) =>
    ticketChanges.saveFound(found(name, 'a'), { work: 'look', photos: ['a'], isResumed: false })
  lost = ['addDeviceInitData', 'detail']
  await save('Spare')
  lost = []
  const serve = jest.mocked(http).getMockImplementation()!
  let answer = () => {}
  jest.mocked(http).mockImplementationOnce(async look => {
    await new Promise<void>(resolve => (answer = resolve))
    return serve(look)
  })
  const second = save('Spare 2')
  await jest.advanceTimersByTimeAsync(10_000)
  expect((await second).code).not.toBe('0')

  expect((await save('Spare 3')).code).toBe('0')
  answer()
  await jest.advanceTimersByTimeAsync(0)
  expect(names()).toEqual([{ name: 'Spare 3' }])
})
