/*
 * Pins the exact path text for a line with one corner and for a tap, including the final 0.1 that
 * `pathOf` adds.
 */
import { begin, extend, pathOf } from './strokes'

test('a line turns softly between the reports of the finger, and ends under it', () => {
  const corner = [
    { x: 10, y: 0 },
    { x: 10, y: 10 },
  ].reduce(extend, begin({ x: 0, y: 0 }))
  expect(pathOf(corner)).toBe('M0.0 0.0Q0.0 0.0 5.0 0.0Q10.0 0.0 10.0 5.0L10.1 10.0')
})

test('a tap leaves a dot', () => {
  expect(pathOf(begin({ x: 3, y: 4 }))).toBe('M3.0 4.0L3.1 4.0')
})
