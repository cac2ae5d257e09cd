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

test('a found device is added once, whatever is entered between lost answers', async () => {
  connect()
  session.change({ host: 'https://cloud.example', userId: 7 })
  const assets: InventoryAsset[] = []
  let lost: readonly string[] = []
  jest.mocked(http).mockImplementation(async ({ url, body }) => {
    const path = url.split('/').at(-1)!
    const device = JSON.parse(String(body)) as FoundDevice
    if (path === 'addDeviceInitData') assets.push({ assetId: '9', ...device })
    if (path === 'editDeviceInitData' && !lost.includes(path)) assets[0] = device as InventoryAsset
    if (lost.includes(path)) throw new Error('lost')
    return testReply({ code: '0', data: path === 'detail' ? { id: '31', assets } : true })
  })
  const save = (device: FoundDevice, photos: readonly string[], isResumed: boolean) =>
    ticketChanges.saveFound(device, { work: isResumed ? 'after' : 'before', photos, isResumed })

  lost = ['addDeviceInitData', 'detail']
  expect((await save(found('Spare', 'a'), ['a'], false)).code).not.toBe('0')
  lost = ['editDeviceInitData']
  expect((await save(found('Spare 2', 'a'), ['a', 'a'], false)).code).not.toBe('0')
  // After an end of the app, and with another photo.
  lost = []
  expect((await save(found('Spare 3', 'b'), ['a', 'b'], true)).code).toBe('0')
  expect(assets.map(({ extensionProperties }) => extensionProperties?.assetInitData)).toEqual([
    { name: 'Spare 3' },
  ])
})
