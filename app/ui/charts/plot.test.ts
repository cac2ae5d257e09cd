/*
 * Checks the chart layout without drawing it. Most tests build a small series, lay it out at one
 * fixed size and compare tick labels or count commands in the path strings. The last one calls the
 * thinning directly, with far more points than there are pixels across.
 */
import { layOut, type ChartContent } from './plot'
import type { Point, Series, X } from './series'
import { thinOut } from './thinOut'

const points = (...values: (number | null)[]): Point[] => values.map((y, x) => ({ x, y }))
const line = (...values: (number | null)[]): Series => ({ name: 'P', points: points(...values) })
const bar = (...values: number[]): Series => ({ ...line(...values), kind: 'bar' })
const right = (series: Series): Series => ({ ...series, axis: 'right' })

const plotOf = (content: ChartContent) => layOut(content, 360, 240)
/**
 * Without series on the right there is no right axis, and its missing ticks read as an empty list.
 */
const textsOf = (ticks: readonly { readonly text: string }[] = []) => ticks.map(({ text }) => text)

// In the case with one 0, the left axis spans -10 to 20 and the right one 0 to 50, a ratio of 20 /
// 50 = 0.4. The right bottom becomes -10 / 0.4 = -25, and 12.5 is the middle of -25 and 50.
test.each<[string, ChartContent, string[], string[]]>([
  ['round numbers from 0', { series: [line(3, 47)] }, ['0', '10', '20', '30', '40', '50'], []],
  ['thousands', { series: [line(9e3, 2e4)] }, ['0', '5000', '10K', '15K', '20K'], []],
  ['below 0', { series: [line(3e5, -1e5)] }, ['-100K', '0', '100K', '200K', '300K'], []],
  [
    'the height of stacks',
    { series: [bar(30), bar(45)], isStacked: true },
    ['0', '20', '40', '60', '80'],
    [],
  ],
  ['no value', { series: [line(null)] }, ['0', '0.2', '0.4', '0.6', '0.8', '1'], []],
  [
    'two axes',
    { series: [bar(20), right(line(50))] },
    ['0', '5', '10', '15', '20'],
    ['0', '25', '50'],
  ],
  [
    'two axes with one 0',
    { series: [bar(-10, 20), right(line(5, 50))] },
    ['-10', '-5', '0', '5', '10', '15', '20'],
    ['-25', '12.5', '50'],
  ],
  [
    'chosen ends',
    { series: [line(21, 23)], left: { domain: [20, 24] } },
    ['20', '21', '22', '23', '24'],
    [],
  ],
])('value axes: %s', (_, content, leftTexts, rightTexts) => {
  const { left, right } = plotOf(content).y
  expect(textsOf(left.ticks)).toEqual(leftTexts)
  expect(textsOf(right?.ticks)).toEqual(rightTexts)
})

const DAY = 86_400_000
/**
 * Local midnight, because labels are written in local time; a start in UTC would make the expected
 * hours depend on the time zone.
 */
const START = new Date(2025, 0, 1).getTime()
const over = (count: number, x: (index: number) => X): Series => ({
  name: 'P',
  points: Array.from({ length: count }, (_, index) => ({ x: x(index), y: 1 })),
})
const hourly = over(24, index => START + (index * DAY) / 24)

// Twelve categories give a step of ceil(12 / 5) = 3. A long name needs about 123 with its gap,
// more than a third of the plot, so every second one stays.
test.each<[string, ChartContent, string[]]>([
  [
    'at most five categories',
    { series: [over(12, i => `${i + 1}月`)] },
    ['1月', '4月', '7月', '10月'],
  ],
  ['one category', { series: [over(1, () => '1月')] }, ['1月']],
  [
    'no room for long names',
    { series: [over(4, i => `低压配电室${i + 1}号进线柜`)] },
    ['低压配电室1号进线柜', '低压配电室3号进线柜'],
  ],
  [
    'the hours of a day',
    { series: [hourly], x: { kind: 'times' } },
    ['00:00', '06:00', '12:00', '18:00'],
  ],
])('across: %s', (_, content, texts) => {
  expect(textsOf(plotOf(content).x.ticks)).toEqual(texts)
})

test('a gap breaks the line, and a value between two gaps is a dot', () => {
  // Each run of two values gives one L; the lone 4 gives none, but gets a dot.
  const [shape] = plotOf({ series: [line(1, 2, null, 4, null, 6, 7)] }).shapes
  expect(shape!.line!.match(/L/g)).toHaveLength(2)
  expect(shape!.dots!.match(/M/g)).toHaveLength(1)
})

test('10,000 points keep their extremes and gaps, and little else', () => {
  // At 0.03 per point, these 199 nulls fill whole pixel columns, and such a column keeps one gap
  // item.
  const isGap = (x: number) => x > 5000 && x < 5200
  const y = (x: number) => ({ 3001: 90, 7003: -90 })[x] ?? (isGap(x) ? null : Math.sin(x))
  const all = Array.from({ length: 10_000 }, (_, x) => ({ x, y: y(x) }))
  // Up to 4 * 300 items would come back untouched; 10,000 are cut to at most four for each of 300
  // columns.
  const kept = thinOut(all, 300, { at: ({ x }) => x * 0.03, value: point => point.y })
  expect(kept.length).toBeLessThanOrEqual(4 * 300)
  expect(kept.map(point => point.x)).toEqual(expect.arrayContaining([0, 3001, 7003, 9999]))
  expect(kept.some(point => point.y === null)).toBe(true)
})
