import { boxPictures } from './boxPictures'

const BOX = { LogoKey: 'old', LocationImages: ['a', 'b'] }
const entry = (key: string | undefined, status: 'ready' | 'waiting' | 'failed' = 'ready') => ({
  picture: { key },
  status,
})

test('a picture that did not arrive is left out, and a photo stays until the next one is stored', () => {
  const places = [entry('a'), entry(undefined, 'failed'), entry('c')]
  const { saved, isSettled, hasFailed } = boxPictures(BOX, entry(undefined, 'failed'), places)
  expect(saved).toEqual({ LocationImages: ['a', 'c'], LogoKey: 'old' })
  expect([isSettled, hasFailed]).toEqual([true, true])

  expect(boxPictures(BOX, entry('new'), [])).toMatchObject({
    saved: { LocationImages: [], LogoKey: 'new' },
    isChanged: true,
  })
  expect(boxPictures(BOX, entry(undefined, 'waiting'), []).isSettled).toBe(false)
})

test('what is as it was stored needs no question', () => {
  expect(boxPictures(BOX, entry('old'), [entry('a'), entry('b')]).isChanged).toBe(false)
  expect(boxPictures({ LogoKey: '', LocationImages: null }, undefined, []).isChanged).toBe(false)
})
