/*
 * Checks which changes a number card shows and how they are judged, and the level that a value
 * reaches between two limits.
 */
import { changesOf, gradeOf } from './widgetRules'

/**
 * A year change of +12.34 % and a period change of -5 %; advanceColor '1' turns the judgement
 * round.
 */
const card = (advanceType: string, advanceColor = '0') => ({
  cardInfo: { dataConfig: { advanceType, advanceColor } },
  basisData: 0.1234,
  relativeData: -0.05,
})

test.each([
  [
    'both',
    card('1'),
    [
      ['同比', '12.34 %', true],
      ['环比', '-5.00 %', false],
    ],
  ],
  ['on the year only', card('3'), [['同比', '12.34 %', true]]],
  ['less is better', card('2', '1'), [['环比', '-5.00 %', true]]],
  ['none', card(''), []],
  ['no change', { ...card('2'), relativeData: 0 }, [['环比', '-', false]]],
])('changes of a number card: %s', (_, analysis, badges) => {
  expect(changesOf(analysis).map(({ key, text, isGood }) => [key, text, isGood])).toEqual(badges)
})

// Both limits belong to the outer levels, and numbers given as texts count too.
test.each([
  [60, 0],
  [60.1, 1],
  ['85', 2],
  [null, undefined],
])('a value of %p is at level %p', (value, level) => {
  expect(gradeOf(value, 60, '85')).toBe(level)
})
