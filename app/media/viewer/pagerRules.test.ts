/*
 * Checks which page follows a release, and that page names are stable and unique. A row gives only
 * what matters to it: `moved` defaults to `away`, and the speed to 0.
 */
import { pageAfter, pageKeys } from './pagerRules'

// On the second of three pages. A finger that moves to the left goes on to the next page.
test.each<[string, { away: number; moved?: number; speed?: number; page?: number }, number]>([
  ['a slow drag over less than half', { away: -190 }, 1],
  ['a slow drag over more than half', { away: -210 }, 2],
  ['a flick', { away: -30, speed: -1 }, 2],
  ['a flick back after a long drag', { away: -300, speed: 1 }, 1],
  ['a second flick, while the page is still arriving', { away: 120, moved: -60, speed: -1 }, 2],
  ['beyond the last page', { page: 2, away: -80, speed: -1 }, 2],
  ['before the first page', { page: 0, away: 80, speed: 1 }, 0],
])('%s', (_, { page = 1, away, moved = away, speed = 0 }, next) => {
  // With a width of 400 a slow drag must pass 200. In the second flick, -1 times -60 is positive,
  // so the page turns although `away` is still 120.
  expect(pageAfter(page, 3, { away, moved, speed, width: 400 })).toBe(next)
})

test('the pages that stay keep their names, also where a picture is there twice', () => {
  expect(pageKeys(['a', 'b', 'a']).slice(1)).toEqual(['b#0', 'a#1'])
  // Even empty addresses need different names, as they become React keys.
  expect(new Set(pageKeys(['', '', ''])).size).toBe(3)
})
