/*
 * Runs the page reader against a fake library made of strings: each string is a page and each
 * letter a photo. The cursors are page numbers written as text, so what the listing holds can be
 * compared as one short string.
 */
import type { LibraryPhoto, PhotoPage } from '@/platform/photos'
import { createPhotoPages } from './photoPages'

jest.spyOn(console, 'warn').mockImplementation(() => {})

const photo = (uri: string): LibraryPhoto => ({ uri, filename: uri, type: 'photo' })

/** A library whose pages hold these photos; null stands for a page that can't be read once. */
function reader(...pages: (string | null)[]) {
  const load = jest.fn(async ({ after = '0' }): Promise<PhotoPage> => {
    const page = Number(after)
    const photos = pages[page]
    if (photos === null) {
      // The unreadable page is dropped before the throw, so asking again with the same cursor
      // finds the page behind it: with 'ab', null, 'c', cursor 1 fails once and then yields 'c'.
      pages.splice(page, 1)
      throw new Error('The library is busy.')
    }
    const hasNextPage = page + 1 < pages.length
    return { photos: [...photos!].map(photo), endCursor: String(page + 1), hasNextPage }
  })
  const { listing, next } = createPhotoPages(load, { kinds: 'Photos' })
  const shown = () =>
    listing
      .get()
      .photos.map(({ uri }) => uri)
      .join('')
  return { load, next, shown, status: () => listing.get().status }
}

test('each photo shows once, whatever comes again, and the end is not asked for twice', async () => {
  const library = reader('abb', 'bc', 'abc', 'd')
  // The second call finds the status at `loading` and returns, so one page is read, and its double
  // 'b' counts once.
  await Promise.all([library.next(), library.next()])
  expect([library.shown(), library.status()]).toEqual(['ab', 'idle'])
  await library.next()
  expect(library.shown()).toBe('abc')
  // The third page has nothing new: the fourth follows at once.
  await library.next()
  expect([library.shown(), library.status()]).toEqual(['abcd', 'complete'])
  await library.next()
  expect(library.load).toHaveBeenCalledTimes(4)
})

test('a page that fails leaves the photos, and is asked for again', async () => {
  const library = reader('ab', null, 'c')
  await library.next()
  await library.next()
  expect([library.shown(), library.status()]).toEqual(['ab', 'failed'])
  await library.next()
  expect([library.shown(), library.status()]).toEqual(['abc', 'complete'])
})
