import { pictureOf, tagsOf, withDevices } from './assets'
import type { InventoryAsset } from './records'

const LOGO = '[{"key":"ledger.png"}]'

test('what the ledger says of a device leaves the result alone', () => {
  const check = { assetPointCheckState: 2 }
  const assets: InventoryAsset[] = [{ assetId: '7', extensionProperties: check }, { assetId: '8' }]
  const record = { deviceId: '7', logo: LOGO, extensionProperties: { room: 3 } }
  const [first, second] = withDevices(assets, [record, { deviceId: '9' }])
  expect(first).toMatchObject({ assetId: '7', logo: LOGO, extensionProperties: check })
  expect(second).toEqual({ assetId: '8' })
  expect(assets[0]).not.toHaveProperty('logo')
})

test.each<[string | undefined, string | undefined, string | undefined]>([
  ['[{"key":"photo.png","name":"x"}]', LOGO, 'photo.png'],
  [undefined, LOGO, 'ledger.png'],
  ['photo.png', LOGO, 'ledger.png'],
  ['[]', '{"key":"x"}', undefined],
  ['[{"key":7}]', 'null', undefined],
])('the picture of %s and %s', (assetLogo, logo, key) => {
  expect(pictureOf({ assetId: '7', extensionProperties: { assetLogo }, logo })?.key).toBe(key)
})

test('a tag counts in either language', () => {
  const assetTags = ['待清理资产', 'Fault', 'unknown']
  expect(tagsOf({ assetId: '7', extensionProperties: { assetTags } })).toEqual(['Fault', 'Marked'])
})
