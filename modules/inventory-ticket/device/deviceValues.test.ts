import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import {
  changesIn,
  isComplete,
  startValues,
  withClass,
  withModel,
  withParameter,
  withType,
  type DeviceValues,
} from './deviceValues'
import { choicesFor, type ParameterTree } from './parameterTree'

const values = (ValueName: string, ...ValueText: string[]) => [
  { ValueName, InputType: 2, ValueText },
]
const TREE: ParameterTree = [
  {
    Class: 'Breaker',
    Children: [
      {
        Type: 'Air',
        Children: [
          { Specification: 'A1', Values: values('Current', '63A', '100A') },
          { Specification: 'A2' },
        ],
      },
    ],
  },
  {
    Class: 'Other',
    Children: [
      { Type: 'Meter', Children: [{ Specification: '', Values: values('Address') }] },
      { Type: 'Mat' },
      { Type: 'Sensor', Children: [{ Specification: 'S1', Values: values('Maker') }] },
    ],
  },
]
const NAMED = { ...startValues('Hall 2'), name: 'Found', number: 'F-1' }
const kindOf = (deviceClass: string, type = '', model = '') => {
  const typed = type
    ? withType(TREE, withClass(NAMED, deviceClass), type)
    : withClass(NAMED, deviceClass)
  return model ? withModel(TREE, typed, model) : typed
}

test.each<[string, DeviceValues, string, boolean, boolean]>([
  ['a class', kindOf('Breaker'), '', true, false],
  ['a type with models', kindOf('Breaker', 'Air'), '', true, false],
  ['a model', kindOf('Breaker', 'Air', 'A1'), 'Current', true, true],
  ['another class after it', withClass(kindOf('Breaker', 'Air', 'A1'), 'Other'), '', true, false],
  [
    'a model without parameters after it',
    withModel(TREE, kindOf('Breaker', 'Air', 'A1'), 'A2'),
    '',
    true,
    true,
  ],
  ['one model without a name', kindOf('Other', 'Meter'), 'Address', false, true],
  ['no models after it', withType(TREE, kindOf('Other', 'Meter'), 'Mat'), '', false, true],
  ['one model with a name', kindOf('Other', 'Sensor'), '', true, false],
  ['a type that is gone', kindOf('Other', 'Lamp'), '', false, true],
])('%s', (_, chosen, parameters, needsModel, canBeSaved) => {
  const names = chosen.parameters.map(({ name }) => name)
  expect([names.join(), chosen.needsModel, isComplete(chosen)]).toEqual([
    parameters,
    needsModel,
    canBeSaved,
  ])
})

test('a recorded device opens as it was saved, also without what the ledger wants', () => {
  const assetInitData = {
    name: 'Spare',
    code: 'S-1',
    paramsDetail: {
      Class: 'Breaker',
      Type: 'Air',
      Specification: 'A1',
      LedgerParameters: [{ ValueName: 'Extras', InputType: 1, ValueText: ['Trip', 'Lamp'] }],
    },
  }
  const device: InventoryAsset = { assetId: '7', extensionProperties: { assetInitData } }
  const opened = startValues('Hall 2', { ...device, locationName: 'Roof' })
  expect(opened).toMatchObject({ name: 'Spare', number: 'S-1', place: 'Roof', model: 'A1' })
  expect(opened.parameters[0]!.value).toEqual(['Trip', 'Lamp'])
  expect(withParameter(opened, 'Extras', []).parameters[0]!.value).toEqual([])
  expect(choicesFor(TREE, opened, 'Current')).toEqual(['63A', '100A'])
  expect(choicesFor([], opened, 'Current')).toEqual([])

  const bare = { assetId: '8', assetName: 'Old', extensionProperties: { assetCode: 'O-1' } }
  expect(startValues('Hall 2', bare)).toMatchObject({ name: 'Old', number: 'O-1', place: 'Hall 2' })
})

test('only what was entered goes over what others have written, and a kind as one', () => {
  const start = kindOf('Breaker', 'Air', 'A1')
  expect(changesIn(start, { ...start, name: 'Spare' })).toEqual({ name: 'Spare' })
  const { needsModel, parameters } = start
  const kind = { deviceClass: 'Breaker', type: 'Air', model: 'A2', needsModel, parameters }
  expect(changesIn(start, { ...start, model: 'A2' })).toEqual(kind)
})
