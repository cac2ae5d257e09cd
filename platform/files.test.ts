import {
  createDownloadResumable,
  readAsStringAsync,
  writeAsStringAsync,
} from 'expo-file-system/legacy'
import { downloadFile, localAddress, pathIn, writeText } from './files'

jest.unmock('./files')
jest.mock('expo-file-system/legacy', () => ({
  documentDirectory: 'file:///var/new/Documents/',
  cacheDirectory: 'file:///var/new/Library/Caches/',
  FileSystemSessionType: { FOREGROUND: 1 },
  makeDirectoryAsync: async () => {},
  getInfoAsync: async () => ({ exists: true }),
  readAsStringAsync: jest.fn(),
  writeAsStringAsync: jest.fn(),
  createDownloadResumable: jest.fn(),
}))

test.each([
  [
    'file:///var/old/Documents/smaller-pictures/1.jpg',
    'file:///var/new/Documents/smaller-pictures/1.jpg',
  ],
  ['/var/old/Documents/1.jpg', 'file:///var/new/Documents/1.jpg'],
  ['/var/new/Library/Caches/1.jpg', 'file:///var/new/Library/Caches/1.jpg'],
  ['ph://7F/L0/001', 'ph://7F/L0/001'],
])('%s is found after an update of the app', (kept, present) => {
  expect(localAddress(kept)).toBe(present)
})

test.each([
  ['keeps a text that fits into the place of the last one', 'newer', 'newer'],
  ['goes back to the last text where the next one is too long', 'newest', 'older'],
])('a full phone %s', async (_, next, left) => {
  const path = pathIn('drafts', 'inspection')
  const disk = new Map([[path, 'older']])
  jest.mocked(readAsStringAsync).mockImplementation(async from => disk.get(from)!)
  jest.mocked(writeAsStringAsync).mockImplementation(async (to, text) => {
    disk.delete(to)
    const room = 5 - [...disk.values()].join('').length
    disk.set(to, text.slice(0, room))
    if (text.length > room) throw new Error('No space left on device')
  })
  await writeText(path, next).catch(() => {})
  expect(disk.get(path)).toBe(left)
})

type Task = { readonly downloadAsync: () => Promise<{ status: number } | undefined> }

/** The library's download; it resolves without an answer when it was cancelled. */
function prepare(downloadAsync: Task['downloadAsync']) {
  const task = { downloadAsync: jest.fn(downloadAsync), cancelAsync: jest.fn() }
  jest.mocked(createDownloadResumable).mockReturnValue(task as never)
  return task
}
const FILE = { url: 'https://a.example/file', path: pathIn('media', 'a b') }

test('a refusal is an answer, and the library stops listening', async () => {
  const task = prepare(async () => ({ status: 404 }))
  expect(await downloadFile(FILE)).toBe(404)
  expect(task.cancelAsync).toHaveBeenCalled()
})

test('a cancelled download fails, and one that is cancelled before it starts never does', async () => {
  const controller = new AbortController()
  const { signal } = controller
  const task = prepare(async () => {
    controller.abort()
    return undefined
  })
  await expect(downloadFile({ ...FILE, signal })).rejects.toThrow('cancelled')
  await expect(downloadFile({ ...FILE, signal })).rejects.toThrow('cancelled')
  expect(task.downloadAsync).toHaveBeenCalledTimes(1)
})
