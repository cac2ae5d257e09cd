import { sendFile } from '@/app/media/attachments/sendFile'
import type { StorePicture } from '@/app/media/pictures/ticketPicture'
import { compressPictures } from '@/platform/compressPictures'
import { copyPicture } from '@/platform/copyPicture'
import { fileExists, pathIn } from '@/platform/files'

/**
 * Stores a picture at the service, under the key that it got here. Before that it lies on this phone,
 * where the key leads to it: the app may end while the picture is on its way.
 */
const storeAs =
  (prepare: (uri: string, filename: string) => Promise<string>): StorePicture =>
  async ({ key = '', uri, name }) => {
    const path = pathIn('media', key)
    try {
      if (uri && !(await fileExists(path))) await copyPicture(await prepare(uri, name ?? key), path)
      await sendFile({
        path: '/kiba-bff/bff/zizu/rest/commonUploadFile',
        parts: [
          { name: 'deviceId', value: '' },
          { name: 'fileType', value: '0' },
          { name: 'file', file: { uri: path, fileName: key, type: 'image/jpg' } },
        ],
      })
      return { key, name }
    } catch (error) {
      console.warn('A picture of a distribution box was not stored.', error)
      return 'failed'
    }
  }

export const storePhoto = storeAs(async uri => uri)

/** For the pictures of a box's place, which show how to find it: smaller ones will do. */
export const storePlace = storeAs(
  async (uri, filename) => (await compressPictures([{ uri, filename }]))[0]!.uri,
)
