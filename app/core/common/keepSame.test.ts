/*
 * Checks which references come back: `toBe` and `===` prove identity where the content agrees, and
 * the table holds pairs that come close to agreeing.
 */
import { keepSame } from './keepSame'

test('what says the same stays the same record', () => {
  const before = [{ name: 'Ia', value: 3 }, { name: 'Ib', value: 4 }, { name: 'Ic' }]
  expect(keepSame(before, structuredClone(before))).toBe(before)

  const next = [{ name: 'Ia', value: 3 }, { name: 'Ib', value: 5 }, { name: 'Ic' }]
  const kept = keepSame(before, next)
  expect(kept).toEqual(next)
  expect(kept.map((row, index) => row === before[index])).toEqual([true, false, true])
})

test.each<[string, unknown, unknown]>([
  ['a shorter list', [1, 2], [1]],
  ['another field of no value', { a: undefined }, { b: undefined }],
  ['a list in place of a record', { 0: 'a' }, ['a']],
  ['null in place of a record', { a: 1 }, null],
  ['a record in place of nothing', undefined, { a: 1 }],
])('%s is new', (_, before, next) => {
  // `toEqual` would take { a: undefined } and { b: undefined } for the same, so it could not tell
  // the old record from the new.
  expect(keepSame(before, next)).toStrictEqual(next)
})
