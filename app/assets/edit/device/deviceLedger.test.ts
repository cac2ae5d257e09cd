/*
 * Checks the way from a stored device to the form and back: `startValues` reads the ledger,
 * `ratingFields` finds the rated values that the catalogue has for the model, and `deviceRecord`
 * writes the parameters. The small catalogue has a type with two models and a type with a single,
 * nameless one, because the two are treated differently.
 */
import type { DeviceModels } from '@/app/assets/data/deviceModels'
import type { DeviceReply } from '@/app/assets/data/slices/deviceRecord'
import { deviceRecord, isComplete, ratingFields, startValues, withType } from './deviceLedger'

const AIR_BREAKER = '框架断路器及负荷开关'
const CURRENT = { Name: '额定电流', Values: ['1250A', '1600A'], Unit: 'A' }
const VOLTAGE = { Name: ' 额定电压 ', Values: ['400V'] }

const MODELS: DeviceModels = {
  DeviceClassDtos: [
    {
      Name: AIR_BREAKER,
      DeviceTypes: [
        {
          Name: '框架断路器',
          Specifications: [
            { Name: 'TW2-1600', Properties: [VOLTAGE, CURRENT] },
            { Name: 'TW2-2500' },
          ],
        },
      ],
    },
    {
      Name: '变压器',
      DeviceTypes: [
        {
          Name: '干式变压器',
          Specifications: [{ Name: null, Properties: [{ Name: '额定容量', Values: [''] }] }],
        },
      ],
    },
  ],
}

const DEVICE: DeviceReply = {
  Factory: '塔沃电气',
  Class: AIR_BREAKER,
  DeviceType: '框架断路器',
  Specification: 'TW2-1600',
  LedgerParameters: [
    { Name: '生产日期', Values: ['2024-03-05T00:00:00'] },
    { Name: '额定电流', Values: ['1250A'] },
    { Name: '辅助触点', Values: ['2常开'] },
  ],
}

const start = (device: Partial<DeviceReply> = {}) =>
  startValues('1号进线', { ...DEVICE, ...device })
/** "name: value" of each parameter that is saved. */
const saved = (values: ReturnType<typeof start>, device: Partial<DeviceReply> = {}) =>
  deviceRecord(MODELS, values, { ...DEVICE, ...device }).LedgerParameters.map(
    ({ Name, Values }) => `${Name}: ${Values?.join()}`,
  )

test('a breaker shows its rated values, and saves those that were chosen', () => {
  const values = start()
  // The current comes first although the model lists the voltage first: the order is that of the
  // ratings sought for the class.
  expect(ratingFields(MODELS, values).map(({ rating }) => rating)).toEqual(['额定电流', '额定电压'])
  // The time is cut off the day. The voltage has a single offered value, '400V', but nobody chose
  // it, so it is left out.
  expect(saved(values)).toEqual(['生产日期: 2024-03-05', '额定电流: 1250A'])
  const [, current] = deviceRecord(MODELS, values, DEVICE).LedgerParameters
  // The unit comes from the catalogue; the device's own parameter has none.
  expect(current).toEqual({ Name: '额定电流', Values: ['1250A'], Unit: 'A' })
})

test('a model that the catalogue does not know keeps its rated values until another is chosen', () => {
  const old = {
    Specification: 'TW1-1000',
    LedgerParameters: [{ Name: '壳架电流(A)', Values: ['1000'] }],
  }
  const values = start(old)
  // '壳架电流(A)' is recognised by its beginning, and the form holds it under the short name.
  expect(values.壳架电流).toBe('1000')
  // Class, type and model are still those of the device, so its own parameter goes back unchanged,
  // with the '(A)' in its name.
  expect(saved(values, old)).toEqual(['生产日期: ', '壳架电流(A): 1000'])
  // This model is unknown too, but it is not the device's, so the old 1000 must not pass to it.
  expect(saved({ ...values, model: 'TW1-2000' }, old)).toEqual(['生产日期: '])
})

test('the only model of a type comes with it, also without a name', () => {
  const transformer = { ...start(), general: '变压器' }
  const values = { ...transformer, ...withType(MODELS, transformer, '干式变压器') }
  // The catalogue's null name becomes '', which counts as chosen. The 1250A of the breaker is
  // emptied with the change of type.
  expect(values).toMatchObject({ model: '', 额定电流: null })
  expect(isComplete(values)).toBe(true)
  // The form's '' does not equal the catalogue's null, yet the capacity is found: a single model
  // is taken without comparing names.
  expect(saved({ ...values, 额定电容: '1250kVA' })).toEqual([
    '生产日期: 2024-03-05',
    '额定电容: 1250kVA',
  ])
  // This type has two models, so none is chosen for the user.
  expect(withType(MODELS, start(), '框架断路器').model).toBeNull()
})

test.each([
  ['all of it', {}, true],
  ['a name of blanks', { name: '  ' }, false],
  ['no day', { createDate: null }, false],
  ['no model', { model: null }, false],
])('a form with %s', (_, news, expected) => {
  expect(isComplete({ ...start(), ...news })).toBe(expected)
})
