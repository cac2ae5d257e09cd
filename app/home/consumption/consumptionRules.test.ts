/*
 * Checks how the months of an answer become yearly shares and monthly bars.
 */
import { monthSeries, yearShares, type ConsumptionMonth } from './consumptionRules'

/**
 * Holds a number written as text with a comma, a month without a list and a null value.
 */
const ANSWER: readonly ConsumptionMonth[] = [
  {
    month: 1,
    consumptions: [
      { type: '照明', value: 1.2 },
      { type: 'AC', value: '1,000.456' },
    ],
  },
  { month: 2, consumptions: null },
  {
    month: 3,
    consumptions: [
      { type: '照明', value: 2.3 },
      { type: 'AC', value: null },
    ],
  },
]

// 1.2 + 2.3 gives 3.5, and 1000.456 is rounded to 1000.46.
test('the shares of a year add up its months', () => {
  expect(yearShares(ANSWER)).toEqual([
    { name: '照明', value: 3.5, unit: 'kWh' },
    { name: 'AC', value: 1000.46, unit: 'kWh' },
  ])
})

// AC is 2 wide and 照明 counts as 4, so AC moves ahead but keeps the colour of its second place.
test('each purpose has twelve months, with gaps, and the shortest name goes first', () => {
  const [cooling, lighting] = monthSeries(ANSWER)
  expect([cooling!.name, cooling!.color]).toEqual(['AC', '#3ba1ff'])
  expect(lighting!.points).toHaveLength(12)
  expect(lighting!.points.slice(0, 3).map(({ y }) => y)).toEqual([1.2, null, 2.3])
})
