import { setImageOssPath } from '@/app/core/common/helpers'
import { toast } from '@/app/ui/dialogs/toast'
import { testNavigation } from '@/app/ui/scene/testScene'
import { downloadFile, pathIn, writeText } from '@/platform/files'
import { openFile } from '@/platform/openFile'
import { openAttachment, type AttachmentItem } from './openAttachment'

jest.mock('@/platform/openFile', () => ({ openFile: jest.fn() }))

const say = jest.spyOn(toast, 'showError').mockImplementation()
const sayToWait = jest.spyOn(toast, 'showInfo').mockImplementation()
beforeAll(() => setImageOssPath('/files/'))
beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'warn').mockImplementation()
})

const settle = () => new Promise(resolve => setTimeout(resolve))

/** What the user gets to see: a screen and its inputs, or the type that another app is told. */
async function open(item: AttachmentItem, list = [item]) {
  const navigation = testNavigation()
  openAttachment(item, list, { navigation })
  await settle()
  const scene = navigation.push.mock.calls[0]?.[1]
  return scene ?? jest.mocked(openFile).mock.calls.at(-1)?.[1]
}

test.each([
  ['door.JPG', { id: 'ticket_attachments_preview' }],
  ['door.webp', { id: 'ticket_attachments_preview' }],
  ['trip.MOV', { id: 'play_attachment_video' }],
  ['plan.PDF', 'application/pdf'],
  ['list.xlsx', 'application/vnd.ms-excel'],
  ['moving.gif', 'image/gif'],
  ['settings.cfg', 'cfg'],
  ['constructor', 'constructor'],
])('%s goes its way', async (name, expected) => {
  const shown = await open({ key: name, name })
  if (typeof expected === 'string') expect(shown).toBe(expected)
  else expect(shown).toMatchObject(expected)
})

test('a photo opens among those of its list, a video of this phone from its file', async () => {
  const [first, plan, second]: AttachmentItem[] = [
    { key: 'k1', name: 'a.png' },
    { key: 'k2', name: 'plan.pdf' },
    { key: 'k3', name: 'b.jpeg', uri: 'file:///picked.jpeg' },
  ]
  expect((await open(second!, [first!, plan!, second!])).passProps).toMatchObject({
    index: 1,
    arrPhotos: [{ PictureId: 'k1' }, { PictureId: 'k3', uri: 'file:///picked.jpeg' }],
  })
  const video = { key: 'k4', name: 'trip.mp4', uri: 'file:///trip.mp4' }
  expect((await open(video)).passProps).toMatchObject({ urlVideo: 'file:///trip.mp4' })
})

test('a document is loaded once, and opened once for two hasty taps', async () => {
  const item = { key: 'guide', name: 'guide.pdf' }
  await Promise.all([open(item), open(item)])
  expect(openFile).toHaveBeenCalledTimes(1)
  expect(sayToWait).toHaveBeenCalledTimes(1)
  await open(item)
  expect(openFile).toHaveBeenCalledTimes(2)
  expect(openFile).toHaveBeenCalledWith(pathIn('documents', 'guide'), 'application/pdf', 'pdf')
  expect(downloadFile).toHaveBeenCalledTimes(1)
})

test('a slow document shows that it is on its way, for as long as it is', async () => {
  const endNotice = jest.fn()
  const showLoading = jest.spyOn(toast, 'showLoading').mockReturnValue(endNotice)
  let answer = (_status: number) => {}
  jest.mocked(downloadFile).mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
  await open({ key: 'slow', name: 'slow.pdf' })
  expect(showLoading).not.toHaveBeenCalled()
  await new Promise(resolve => setTimeout(resolve, 600))
  expect(showLoading).toHaveBeenCalledTimes(1)
  expect(endNotice).not.toHaveBeenCalled()
  answer(404)
  await settle()
  expect(endNotice).toHaveBeenCalledTimes(1)
})

test('the user is told when a document does not load, and when no app opens it', async () => {
  jest.mocked(downloadFile).mockResolvedValueOnce(404)
  await open({ key: 'lost', name: 'lost.pdf' })
  expect(openFile).not.toHaveBeenCalled()
  expect(say).toHaveBeenLastCalledWith('Could not load', undefined, 2)

  await writeText(pathIn('documents', 'drawing'), 'a drawing')
  jest.mocked(openFile).mockRejectedValueOnce(new Error('No app takes it.'))
  await open({ key: 'drawing', name: 'drawing.dwg' })
  expect(say).toHaveBeenLastCalledWith('无法打开此文件', undefined, 5)
})
