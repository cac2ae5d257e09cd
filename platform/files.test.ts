import { createDownloadResumable } from 'expo-file-system/legacy'
import { downloadFile, localAddress, pathIn } from './files'

jest.unmock('./files')
jest.mock('expo-file-system/legacy', () => ({
  documentDirectory: 'file:///var/new/Documents/',
  cacheDirectory: 'file:///var/new/Library/Caches/',
  FileSystemSessionType: { FOREGROUND: 1 },
  makeDirectoryAsync: async () => {},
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
