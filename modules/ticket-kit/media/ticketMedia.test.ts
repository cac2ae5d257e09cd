/*
 * Tests how ticket pictures are uploaded and how files are fetched for offline work. One `media`
 * object, with a signed-in session and a mocked `upload`, serves all cases. The first test runs
 * through the outcomes of an upload, the second through a download of mixed keys.
 */
import { setImageOssPath } from '@/app/core/common/helpers'
import { getBaseUri } from '@/app/core/common/hosts'
import { createModuleSession } from '@/modules/ticket-kit/service/moduleSession'
import { downloadFile, fileExists, pathIn, writeText } from '@/platform/files'
import { readPicture } from '@/platform/pictureContent'
import { createTicketMedia } from './ticketMedia'

jest.mock('@/platform/pictureContent', () => ({ readPicture: jest.fn() }))

const session = createModuleSession()
session.change({ cookie: 'dssession=7;', userName: 'Chen' })
const send = jest.fn()
const media = createTicketMedia({ session, upload: send })

// `clearAllMocks` forgets calls, but not replies queued with `Once`. The two cases that never
// reach `send` therefore come last in the table, where their unused reply can't reach another
// case.
beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'warn').mockImplementation()
})

const PHOTO = { uri: 'ph://7', name: 'door.jpg' }

test.each([
  ['stored', async () => 'QUJD', { code: '0', data: { key: 'k-7' } }, { ...PHOTO, key: 'k-7' }],
  ['refused', async () => 'QUJD', { code: 'E0001', data: null }, 'refused'],
  ['not answered', async () => 'QUJD', { code: -1 }, 'failed'],
  ['not to be read now', () => Promise.reject(new Error('No access.')), null, 'failed'],
  ['no longer there', async () => null, null, 'gone'],
])('a picture that is %s', async (_, read, reply, expected) => {
  jest.mocked(readPicture).mockImplementationOnce(read)
  send.mockResolvedValueOnce(reply)
  const outcome = await media.upload(PHOTO)
  if (typeof expected === 'string') return expect(outcome).toBe(expected)
  // `uploadTime` is not compared, as it comes from the clock.
  expect(outcome).toMatchObject({ ...expected, uploadUser: 'Chen' })
  expect(send).toHaveBeenCalledWith('QUJD', 'door.jpg')
})

test('files come for work without a connection, each once, and a lost one holds up no other', async () => {
  setImageOssPath('/files/')
  await writeText(pathIn('media', 'held'), 'here already')
  // Taken before the mock is replaced below; fetched afterwards, it would be the new function,
  // calling itself without end.
  const write = jest.mocked(downloadFile).getMockImplementation()!
  jest.mocked(downloadFile).mockImplementation(async download => {
    if (download.url.endsWith('lost')) throw new Error('The connection was lost.')
    await write({ ...download, url: 'x'.repeat(download.url.endsWith('short') ? 512 : 513) })
    return 200
  })
  // Four different file names count: `held` is there, `new` arrives, and `short`, at 512, is
  // dropped as a refusal without counting as missing. That leaves `lost`.
  expect(await media.download(['held', 'lost', 'short', 'new', 'new', '../session'])).toBe(1)
  const there = await Promise.all(
    ['lost', 'short', 'new'].map(key => fileExists(pathIn('media', key))),
  )
  expect(there).toEqual([false, false, true])
  const asked = jest.mocked(downloadFile).mock.calls.map(([{ url, headers }]) => [url, headers])
  // Sorted, because downloads may start in any order. `held` is absent as it was never requested,
  // and `new` appears once although it was asked for twice.
  expect(asked.sort()).toEqual(
    ['lost', 'new', 'short'].map(key => [
      `${getBaseUri()}/files/${key}`,
      { cookie: 'dssession=7;' },
    ]),
  )
})
