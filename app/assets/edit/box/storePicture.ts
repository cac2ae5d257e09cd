import { sendFile } from '@/app/media/attachments/sendFile'
import type { StorePicture } from '@/modules/ticket-kit/media/ticketMedia'
import { compressPictures } from '@/platform/compressPictures'
import { copyFile, pathIn } from '@/platform/files'

/** Stores a picture at the service, under the key that it gets here. */
async function send(uri: string, key: string): Promise<void> {
  await sendFile({
    path: '/kiba-bff/bff/zizu/rest/commonUploadFile',
    parts: [
      { name: 'deviceId', value: '' },
      { name: 'fileType', value: '0' },
      { name: 'file', file: { uri, fileName: key, type: 'image/jpg' } },
    ],
  })
  // Its key leads to it without a connection, too.
  await copyFile(uri, pathIn('media', key)).catch(() => {})
}

const storeUnder =
  (
    keyOf: () => string,
    prepare: (uri: string, filename: string) => Promise<string>,
  ): StorePicture =>
  async picture => {
    const key = `box-${Date.now()}-${keyOf()}`
    try {
      await send(await prepare(picture.uri!, picture.name ?? key), key)
      return { ...picture, key }
    } catch (error) {
      console.warn('A picture of a distribution box was not stored.', error)
      return 'failed'
    }
  }

export const storePhoto = storeUnder(
  () => 'logo',
  async uri => uri,
)

/** For the pictures of a box's place, which show how to find it: smaller ones will do. */
export function createPlaceStore(count: number): StorePicture {
  let next = count
  return storeUnder(
    () => String(next++),
    async (uri, filename) => (await compressPictures([{ uri, filename }]))[0]!.uri,
  )
}
