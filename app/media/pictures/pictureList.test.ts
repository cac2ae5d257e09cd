/*
 * Drives the picture list with fake stores, some answered by hand, to check the order of the
 * uploads, the states of the entries and the copies kept on the phone.
 */
import { createPictureList } from './pictureList'
import type { StorePicture } from './ticketPicture'

type Outcome = Awaited<ReturnType<StorePicture>>

/**
 * A timer fires after the promise callbacks that are due, so the list has by then taken the answer
 * in and asked for the next picture.
 */
const settle = () => new Promise(resolve => setTimeout(resolve))
const photo = (name: string) => ({ uri: `file:///${name}`, name })

test('pictures are stored one after the other, past failures, and those removed are left out', async () => {
  const asked: string[] = []
  // Holds the resolver of the latest request; one is enough, since one picture is stored at a
  // time.
  let answer = (_outcome: Outcome) => {}
  const list = createPictureList([{ key: 'old', name: 'old' }], picture => {
    asked.push(picture.name!)
    return new Promise(resolve => (answer = resolve))
  })
  const idOf = (name: string) => list.entries.get().find(({ picture }) => picture.name === name)!.id
  const shown = () => list.entries.get().map(({ picture, status }) => `${picture.name} ${status}`)
  const finish = async (outcome: Outcome) => {
    answer(outcome)
    await settle()
  }

  list.add([photo('a'), photo('b')])
  list.add([photo('c'), photo('d')])
  expect(asked).toEqual(['a'])
  await finish('gone')
  list.remove(idOf('c'))
  // Removed on its way, it does not come back with the answer.
  list.remove(idOf('b'))
  // The answer for 'b' finds no entry to change, and 'c' was removed before its turn, so 'd' is
  // asked for next.
  await finish({ key: 'k-b', name: 'b' })
  expect(shown()).toEqual(['old ready', 'a failed', 'd waiting'])

  // 'd' is still under way, so 'a' only goes back to waiting, and the running loop takes it up
  // afterwards.
  list.retry(idOf('a'))
  await finish({ key: 'k-d', name: 'd' })
  await finish({ key: 'k-a', name: 'a' })
  expect(asked).toEqual(['a', 'b', 'd', 'a'])
  expect(shown()).toEqual(['old ready', 'a ready', 'd ready'])

  // The loop ended when nothing was waiting; adding starts it again.
  list.add([photo('e')])
  expect(asked.at(-1)).toBe('e')
})

test('all that is added lies on this phone before the first is sent', async () => {
  const asked: unknown[] = []
  const store: StorePicture = picture => {
    asked.push(picture.uri)
    // Never answers, so the queue stays at the first picture and the entries show what `keep`
    // alone has done.
    return new Promise(() => {})
  }
  const keep: StorePicture = async ({ name }) => ({ name, uri: `kept ${name}` })
  const list = createPictureList([], store, keep)
  list.add([photo('a'), photo('b')])
  await settle()
  expect(asked).toEqual(['kept a'])
  expect(list.entries.get()).toMatchObject([
    { picture: { uri: 'kept a' }, isKept: true },
    { picture: { uri: 'kept b' }, isKept: true },
  ])
})

test('a photo that a draft has kept goes on from its copy on this phone', async () => {
  const kept = photo('kept')
  const asked: unknown[] = []
  const list = createPictureList([{ key: 'old' }, kept], async picture => {
    asked.push(picture)
    return 'failed'
  })
  list.resume()
  await settle()
  // 'old' has a storage key and is not sent again.
  expect(asked).toEqual([kept])
  expect(list.entries.get()).toMatchObject([
    { status: 'ready' },
    { picture: kept, status: 'failed', isKept: true },
  ])
})
