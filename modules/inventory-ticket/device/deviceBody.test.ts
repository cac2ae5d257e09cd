import { deviceBody } from './deviceBody'
import { startValues } from './deviceValues'

const TICKET = { id: '31', objectId: '12', objectType: 2 }
const USER = { userName: 'Chen', customerId: 2001 }
const PHOTO = { key: 'k-1', name: 'plate.jpg', uri: 'file:///plate.jpg' }
const TEMPLATE = { id: 5, name: '设备', icon: 'sb.png', fields: [{ id: 501, code: 'name' }] }
const VALUES = {
  ...startValues('Hall 2'),
  name: 'Meter',
  number: 'M-1',
  deviceClass: 'Other',
  type: 'Mat',
  parameters: [
    { name: 'Extras', inputType: 1, value: ['Lamp', 'Trip'] },
    { name: 'Maker', inputType: 0, value: [] },
  ],
}

test('a found device carries all that the ledger will need of it', () => {
  const body = deviceBody({ ticket: TICKET, values: VALUES, photo: PHOTO }, TEMPLATE, USER)
  const logo = '[{"key":"k-1","name":"plate.jpg"}]'
  expect(body).toMatchObject({
    id: '31',
    assetName: 'Meter',
    code: 'M-1',
    assetType: 5,
    locationId: '12',
    locationName: 'Hall 2',
    locationType: 2,
    extensionProperties: { assetCode: 'M-1', assetLogo: logo, assetPointCheckState: 4 },
  })
  expect(body).not.toHaveProperty('assetId')
  const { assetInitData } = body.extensionProperties
  expect(assetInitData).toMatchObject({ parentId: '12', templateId: 5, tenantId: 2001 })
  expect(assetInitData.fieldGroupEntityList[0]!.fieldValueEntityList).toEqual([
    { fieldTemplateId: 501, code: 'name', value: 'Meter' },
    { fieldTemplateId: undefined, code: 'code', value: 'M-1' },
    { fieldTemplateId: undefined, code: 'logo', value: logo },
  ])
  expect(assetInitData.paramsDetail).toEqual({
    Class: 'Other',
    Type: 'Mat',
    LedgerParameters: [
      { ValueName: 'Extras', InputType: 1, ValueText: ['Lamp', 'Trip'], Unit: '' },
      { ValueName: 'Maker', InputType: 0, ValueText: [], Unit: '' },
    ],
  })
})

test('one that was recorded before keeps its id', () => {
  const found = { ticket: TICKET, device: { assetId: '77' }, values: VALUES, photo: PHOTO }
  expect(deviceBody(found, TEMPLATE, USER).assetId).toBe('77')
})
