/*
 * Checks ticking with one-letter uris, where the order of the letters is the order of the ticks,
 * and the text for a video's length, which drops fractions of a second.
 */
import { toggle, type PickedImage } from './pickedImages'
import { videoLength } from './videoLength'

const images = (uris: string): readonly PickedImage[] =>
  [...uris].map(uri => ({ uri, filename: `${uri}.jpg` }))

test.each([
  ['ticks in the order of the taps', 'ba', 'c', 'bac'],
  ['takes a tick away', 'bac', 'a', 'bc'],
  ['ticks no more than allowed', 'bac', 'd', 'bac'],
])('%s', (_, before, tapped, after) => {
  expect(toggle(images(before), images(tapped)[0]!, 3)).toEqual(images(after))
})

test.each([
  [65, '1:05'],
  [10.9, '0:10'],
  [754, '12:34'],
])('a video of %d seconds says %s', (seconds, text) => {
  expect(videoLength(seconds)).toBe(text)
})
