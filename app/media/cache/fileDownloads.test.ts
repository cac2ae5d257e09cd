import { downloadFile, fileExists, type Download } from '@/platform/files'
import { fetchFile } from './fileDownloads'

const url = 'https://host.example/plan.pdf'
const path = 'file:///documents/plan.pdf'
const PICTURE = 'file:///media/picture'
const LATER = 'file:///documents/later.pdf'
const filesThere = async (file = path) => [await fileExists(file), await fileExists(`${file}.part`)]

/** A download that stays open until the test ends it, or until it is cancelled. */
function openDownload() {
  let answer: (status: number) => void = () => {}
  let started: Download | undefined
  const write = jest.mocked(downloadFile).getMockImplementation()!
  jest.mocked(downloadFile).mockImplementationOnce(async download => {
    started = download
    await write(download)
    return new Promise((resolve, reject) => {
      answer = resolve
      download.signal?.addEventListener('abort', () => reject(new Error('cancelled')))
    })
  })
  return { answer: (status: number) => answer(status), started: () => started }
}
const settle = () => new Promise(resolve => setTimeout(resolve))

afterEach(() => jest.mocked(downloadFile).mockClear())

test('who asks for the same file shares one download, which ends when the last has left', async () => {
  const download = openDownload()
  const [first, second] = [new AbortController(), new AbortController()]
  const progress = jest.fn()
  const asked = [
    fetchFile({ url, path, signal: first.signal }),
    fetchFile({ url, path, signal: second.signal, onProgress: progress }),
  ].map(fetching => fetching.catch(() => 'left'))
  await settle()
  download.started()!.onProgress!(5, 10)
  expect(progress).toHaveBeenCalledWith(5, 10)

  first.abort()
  expect(await asked[0]).toBe('left')
  expect(download.started()!.signal!.aborted).toBe(false)
  expect(await filesThere()).toEqual([false, true])

  second.abort()
  // Somebody comes while the download that was left is still being tidied up.
  expect(await fetchFile({ url, path })).toBe('kept')
  expect(await asked[1]).toBe('left')
  expect(await filesThere()).toEqual([true, false])
  expect(downloadFile).toHaveBeenCalledTimes(2)
})

test('a picture that came just now is not loaded again, since others draw it', async () => {
  await Promise.all([1, 2].map(() => fetchFile({ url, path: PICTURE, neverChanges: true })))
  await fetchFile({ url, path: PICTURE, neverChanges: true })
  expect(downloadFile).toHaveBeenCalledTimes(1)
})

test('an answer other than 200, or a file that is not worth keeping, leaves nothing behind', async () => {
  const refused = openDownload()
  const fetching = fetchFile({ url, path: LATER })
  await settle()
  refused.answer(404)
  expect(await fetching).toBe('refused')
  const isWorthKeeping = (bytes: number) => bytes > url.length
  expect(await fetchFile({ url, path: LATER, isWorthKeeping })).toBe('refused')
  expect(await filesThere(LATER)).toEqual([false, false])

  expect(await fetchFile({ url: `${url}?more`, path: LATER, isWorthKeeping })).toBe('kept')
})
