import type { QueuedOperation } from '@/app/offline/queuedOperation'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import { media } from '@/modules/abnormal-ticket/service/media'
import { sendPictures } from './sendPictures'

const picture = { uri: 'file:///a.jpg', filename: 'a.jpg' }
const row = { new_content: JSON.stringify({ pictures: [picture] }) } as QueuedOperation

const upload = jest
  .spyOn(media, 'upload')
  .mockImplementation(async waiting => ({ ...waiting, key: 'k' }))
const keep = jest.spyOn(ticketCacheAsync, 'updateImageUpload').mockResolvedValue()

test('a picture that an earlier version has left in a log keeps its name', async () => {
  expect(await sendPictures([row])).toBe(true)
  expect(upload).toHaveBeenCalledWith({ uri: 'file:///a.jpg', name: 'a.jpg' })
  expect(keep).toHaveBeenCalledWith(row, '{"pictures":[{"key":"k","name":"a.jpg"}]}')
})

test('a full phone says so, and sends a picture once for all its tries', async () => {
  upload.mockClear()
  keep.mockRejectedValueOnce(new Error('database or disk is full'))
  expect(await sendPictures([row])).toMatchObject({ reason: expect.stringContaining('free some') })
  expect(await sendPictures([row])).toBe(true)
  expect(upload).toHaveBeenCalledTimes(1)
})
