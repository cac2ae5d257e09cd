/*
 * Checks `barOf` with a table of figures and `unitCode` with known, unknown and missing ids. A
 * table row names only the fields that matter to its case.
 */
import { barOf, unitCode, type YearFigures } from './indicatorRules'

const GREEN = '#3DCD58'
const RED = '#FF3E24'

type Bar = [value: number, ground: number, color: string, face: string | undefined]

// For 120 against 100 the scale is 120 / 0.8 = 150, so the value lies at 120 / 150 = 0.8 and the
// target at 100 / 150 = 0.667. The face follows the status and not the colour, which is why a red
// bar can come with a smile.
test.each<[string, Partial<YearFigures>, Bar]>([
  ['over its target', { realValue: 120, targetValue: 100 }, [0.8, 0.667, RED, 'smile']],
  [
    'over it, where more is better',
    { realValue: 120, targetValue: 100, evaluation: 2 },
    [0.8, 0.667, GREEN, 'smile'],
  ],
  [
    'under its target',
    { realValue: 80, targetValue: 100, status: 'RED' },
    [0.64, 0.8, GREEN, 'cry'],
  ],
  ['nothing reached yet', { realValue: 0, targetValue: 100 }, [0, 0.8, GREEN, 'smile']],
  ['no target', { realValue: 50 }, [0.8, 1, GREEN, undefined]],
  ['no value', { targetValue: 50 }, [0, 0.8, GREEN, undefined]],
  ['neither', {}, [0, 1, GREEN, undefined]],
  ['both 0', { realValue: 0, targetValue: 0 }, [0, 1, GREEN, 'smile']],
])('the bar of an indicator: %s', (_, figures, expected) => {
  const bar = barOf({ realValue: null, targetValue: null, compliance: null, ...figures })
  // Three decimals are enough to compare shares such as 100 / 150, which have no exact decimal
  // form.
  const round = (share: number) => Math.round(share * 1000) / 1000
  expect([round(bar.value), round(bar.ground), bar.color, bar.face]).toEqual(expected)
})

test('a unit is found by its id as number or text; an unknown one stands for itself', () => {
  // The second commodity has no units at all and must not disturb the search.
  const commodities = [{ uoms: [{ id: 11, code: 'kWh' }] }, {}]
  expect(['11', 11, 12, null].map(id => unitCode(commodities, id))).toEqual([
    'kWh',
    'kWh',
    '12',
    '',
  ])
})
