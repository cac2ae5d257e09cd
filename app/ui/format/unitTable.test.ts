/*
 * Guards the unit table against lost, doubled or misplaced records, and checks the two lookups by
 * id.
 */
import { getUnit, Units } from './unitTable'
import { getUomById } from './valueTexts'

test('the table is whole and in order, odd characters included', () => {
  expect(Units).toHaveLength(119)
  const ids = Units.map(unit => unit.Id)
  // A Set drops repeated ids before the sort, so the comparison fails on a duplicate as well as on
  // a wrong order.
  expect(ids).toEqual([...new Set(ids)].sort((a, b) => a - b))
  expect([17, 37, 119, 133, 147, 174].map(getUnit)).toEqual([
    '\u00b0C',
    '\u00b5g/m\u00b3',
    '\u2109',
    '\u03bcF',
    '\u03bc\u03a9',
    '10\u2074Nm\u00b3',
  ])
})

test('a unit is found by its id, and "no unit" shows nothing', () => {
  // getUnit gives an empty text for both 32 and 22; getUomById tells them apart, with a record for
  // "no unit" and null for an unknown id.
  expect([4, 32, 22].map(getUnit)).toEqual(['kW', '', ''])
  expect(getUomById('4')).toMatchObject({ Id: 4, Code: 'kW', Comment: '千瓦' })
  expect(getUomById(32)).toEqual({ Code: '', Comment: 'None' })
  expect(getUomById(22)).toBeNull()
})
