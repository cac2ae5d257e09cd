import { AdvanceType1Setting, AdvanceType2Setting, AdvanceType3Setting } from './comparisons'

const none = { status: false, value: '-%', dataValue: '-' }
const badges = (Value: number | null, LastYearValue?: number | null, area?: number) =>
  AdvanceType1Setting({ Value, LastYearValue }, { Yoy: 1 }, 'EUI', area)?.[0]

test('a value against last year, then against the last period', () => {
  const record = { Value: 120, LastPeriodValue: 100, LastYearValue: 150 }
  expect(AdvanceType1Setting(record, { Yoy: true }, 'Energy')).toEqual([
    { status: false, value: '-20%', dataValue: -30 },
    { status: true, value: '+20%', dataValue: '+20' },
  ])
  expect(AdvanceType1Setting(record, { Yoy: 0 }, 'Energy')).toBeUndefined()
  expect(AdvanceType1Setting(record, { Yoy: 1 }, 'EUI', 10)?.[1]?.dataValue).toBe('+2')
  expect(record.Value).toBe(120)
})

test.each([
  ['nothing now', badges(null, 100, 10), none],
  ['nothing then', badges(5), none],
  ['null then', badges(5, null), { ...none, status: true }],
  ['a rise from below zero', badges(10, -20), { status: true, value: '+150%', dataValue: '+30' }],
])('%s', (_, badge, expected) => {
  expect(badge).toEqual(expected)
})

test.each<[number | string | null, number | string | null, string, object]>([
  [80, '100', '2', { colorStatus: false, widthStatus: 200, diffNumber: '-20%' }],
  [130, '100', '1', { colorStatus: true, widthStatus: 325, diffNumber: '+30' }],
  [99, 100, '1', { moreThan100Color: false }],
  [101, 100, '1', { moreThan100Color: true }],
  [0.3, 0.1, '1', { diffNumber: '+0.2' }],
  [107, 100, '2', { diffNumber: '+7%' }],
  [400, 300, '2', { diffNumber: '+33.33%' }],
  [3000, '1,000', '1', { diffNumber: '+2,000' }],
  [-5, 100, '3', { widthStatus: 0, diffNumber: null }],
  [0, 0, '2', { widthStatus: 0, diffNumber: '-', moreThan100Color: false }],
  [null, 100, '1', { colorStatus: null, widthStatus: 0, diffNumber: '-' }],
  [100, null, '1', { colorStatus: null, widthStatus: 0, diffNumber: '-' }],
])('%p against the target %p, shown as %s', (value, Value, Show, bar) => {
  expect(AdvanceType2Setting(value, { Value, Show }, 300, 'Energy')).toMatchObject(bar)
})

test.each([
  [50, [true, false, false]],
  [60, [false, true, false]],
  [79.9, [false, true, false]],
  [80, [false, false, true]],
  [null, [false, false, false]],
])('%p lies in one of three bands', (value, bands) => {
  const flags = AdvanceType3Setting(value, { Value1: '60', Value2: '80' }, 'Energy')
  expect(Object.values(flags ?? {})).toEqual(bands)
})
