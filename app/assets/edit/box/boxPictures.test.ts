/*
 * Checks the merge of edited box pictures with the service's newest ones: `boxPictures` gets the
 * box as it was opened, `savedIn` the box as it is at saving, and what the user changed between
 * the two decides what is added and removed.
 */
import { boxPictures } from './boxPictures'

const BOX = { LogoKey: 'old', LocationImages: ['a', 'b'] }
const entry = (key: string | undefined, status: 'ready' | 'waiting' | 'failed' = 'ready') => ({
  picture: { key },
  status,
})

test('a picture that did not arrive is left out, and a photo stays until the next one is stored', () => {
  const places = [entry('a'), entry(undefined, 'failed'), entry('c')]
  const { savedIn, isSettled, hasFailed } = boxPictures(BOX, entry(undefined, 'failed'), places)
  expect(savedIn(BOX)).toEqual({ LocationImages: ['a', 'c'], LogoKey: 'old' })
  expect([isSettled, hasFailed]).toEqual([true, true])

  const replaced = boxPictures(BOX, entry('new'), [])
  expect(replaced.savedIn(BOX)).toEqual({ LocationImages: [], LogoKey: 'new' })
  expect(boxPictures(BOX, entry(undefined, 'waiting'), []).isSettled).toBe(false)
})

test('what others have added, removed and photographed meanwhile stays', () => {
  // 'a' is no longer among the places, so it counts as removed; 'c' is new. Of the newest ['a',
  // 'd'] only 'd' stays, and 'c' follows it. 'b' was there before, so it is not added again after
  // others removed it.
  const { savedIn } = boxPictures(BOX, undefined, [entry('b'), entry('c')])
  const newest = { LogoKey: 'theirs', LocationImages: ['a', 'd'] }
  expect(savedIn(newest)).toEqual({ LocationImages: ['d', 'c'], LogoKey: 'theirs' })
  // An earlier try was saved, and its answer got lost.
  expect(savedIn({ LocationImages: ['b', 'c'] }).LocationImages).toEqual(['b', 'c'])
})

test('what is as it was stored needs no question', () => {
  expect(boxPictures(BOX, undefined, [entry('a'), entry('b')]).isChanged).toBe(false)
  expect(boxPictures({ LogoKey: '', LocationImages: null }, undefined, []).isChanged).toBe(false)
  expect(boxPictures(BOX, entry('new'), [entry('a'), entry('b')]).isChanged).toBe(true)
})
