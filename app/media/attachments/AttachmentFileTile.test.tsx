/*
 * Taps file tiles and checks what gets downloaded, opened and kept. Files are told apart by their
 * text: the test reads the path given to the mocked openFile and compares the last part of what is
 * stored there. Downloads normally finish at once, while holdDownload leaves the next one pending,
 * so that a test can tap other tiles, stop it or unmount before it ends. Each tap goes through
 * settle, so its promises have run before anything is checked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { toast } from '@/app/ui/dialogs/toast'
import { downloadFile, fileExists, pathIn, readText, writeText } from '@/platform/files'
import { openFile } from '@/platform/openFile'
import { AttachmentFileTile } from './AttachmentFileTile'
import { progressText, stopDownloadTest } from './useFileRow'

jest.mock('@/platform/openFile', () => ({ openFile: jest.fn() }))

const say = jest.spyOn(toast, 'showInfo').mockImplementation()
beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'warn').mockImplementation()
})

/**
 * A timer fires only after the promise steps already queued, and act applies the state updates
 * they cause.
 */
const settle = () => act(() => new Promise(resolve => setTimeout(resolve)))

async function tap(key: string) {
  fireEvent.press(screen.getByTestId(`attachments.file.${key}`))
  await settle()
}

/** The next download ends when the test says so. */
function holdDownload() {
  // It does nothing until the mocked download has written its file and put the real resolver here,
  // so the tap must have settled before the returned function is called.
  let release = (_status: number) => {}
  // The file is written before the wait, so a failed download leaves something on disk that has to
  // be removed. Only one call is held; the next uses the usual mock again.
  jest.mocked(downloadFile).mockImplementationOnce(async ({ path }) => {
    await writeText(path, 'a file')
    return new Promise(resolve => (release = resolve))
  })
  return (status = 200) => {
    release(status)
    return settle()
  }
}

// A total of -1 or 0 gives no percentage, so the size is shown instead: 524,288 / 1,048,576 =
// 0.50. In floating point 29 / 100 * 100 is slightly below 29, so cutting off the decimals there
// would show 28%.
test.each([
  [1, 3, '33%'],
  [29, 100, '29%'],
  [524_288, -1, '0.50Mb'],
  [1_310_720, 0, '1.25Mb'],
])('%i of %i bytes read as %s', (written, total, text) => {
  expect(progressText(written, total)).toBe(text)
})

test('two attachments of one name open their own files', async () => {
  const FileName = 'Protocol.pdf'
  render(
    <>
      <AttachmentFileTile item={{ FileName, PictureId: 'march' }} />
      <AttachmentFileTile item={{ FileName, PictureId: 'april/2' }} />
    </>,
  )
  const opened: (string | undefined)[] = []
  jest.mocked(openFile).mockImplementation(async path => {
    opened.push((await readText(path))?.split('/').at(-1))
  })
  // Both tiles share the path of Protocol.pdf. The second tap on april/2 reuses its file, but
  // march has to be loaded again after april/2 replaced it: four taps, three downloads.
  for (const key of ['march', 'april/2', 'april/2', 'march']) await tap(key)
  expect(opened).toEqual(['march', 'april%2F2', 'april%2F2', 'march'])
  expect(downloadFile).toHaveBeenCalledTimes(3)

  // With this write failing, the tap on april/2 must open nothing rather than the other
  // attachment's text, and march must still open afterwards.
  jest.mocked(writeText).mockRejectedValueOnce(new Error('The disk is full.'))
  for (const key of ['april/2', 'march']) await tap(key)
  expect(opened.slice(4)).toEqual(['march'])
})

test('one file loads at a time, others open meanwhile, and a failure is tried again', async () => {
  await writeText(pathIn('attachments', 'here.txt'), 'here')
  render(
    <>
      <AttachmentFileTile item={{ FileName: 'first.pdf', PictureId: 'first' }} />
      <AttachmentFileTile item={{ FileName: 'second.pdf', PictureId: 'second' }} />
      <AttachmentFileTile item={{ FileName: 'here.txt', PictureId: 'here' }} />
    </>,
  )
  const end = holdDownload()
  await tap('first')
  // The held download reports no progress, so this is the text a tile starts with.
  expect(screen.getByTestId('attachments.file.first')).toHaveAccessibilityValue({ text: '1%' })
  await tap('second')
  expect(say).toHaveBeenCalledWith('Another file is still loading.', undefined, 2)
  await tap('here')
  expect(openFile).toHaveBeenCalledTimes(1)

  await end(500)
  screen.getByText('Could not load')
  expect(await fileExists(pathIn('attachments', 'first.pdf'))).toBe(false)
  await tap('first')
  expect(screen.queryByText('Could not load')).toBeNull()
  expect(openFile).toHaveBeenLastCalledWith(
    pathIn('attachments', 'first.pdf'),
    'application/pdf',
    'pdf',
  )
})

test('a download that is ended makes room for the next', async () => {
  render(
    <>
      <AttachmentFileTile item={{ FileName: 'endless.pdf', PictureId: 'endless' }} />
      <AttachmentFileTile item={{ FileName: 'next.pdf', PictureId: 'next' }} />
    </>,
  )
  // The function that would release it is dropped, so only stopDownloadTest can end this download.
  holdDownload()
  await tap('endless')
  stopDownloadTest()
  await settle()
  screen.getByText('Could not load')
  await tap('next')
  expect(openFile).toHaveBeenCalledTimes(1)
})

test.each(['stopped', 'left'])('a file that comes after its reader has %s is kept', async how => {
  const item = { FileName: `${how}.pdf`, PictureId: how }
  render(<AttachmentFileTile item={item} />)
  const end = holdDownload()
  await tap(how)
  if (how === 'left') screen.unmount()
  else screen.rerender(<AttachmentFileTile item={item} forceStoped />)
  await end()
  expect(openFile).not.toHaveBeenCalled()
  expect(await fileExists(pathIn('attachments', item.FileName))).toBe(true)
})

test('a name that leads out of the folder touches no file', async () => {
  render(<AttachmentFileTile item={{ FileName: '../../session.pdf', PictureId: 'key' }} />)
  await tap('key')
  expect(fileExists).not.toHaveBeenCalled()
})
