import type { Id } from '@/app/core/common/id'
import { fileAddress } from '@/app/media/attachments/fileAddress'

export type FileRecord = { readonly id: Id; readonly filename?: string }

/** A picture of a form. */
export type PictureItem = {
  id?: Id
  readonly uri: string
  readonly name?: string
  canRemove: boolean
  /** False once the service has it. */
  needUpload: boolean
}

export const pictureItem = (host: string, { id, filename }: FileRecord): PictureItem => ({
  id,
  uri: fileAddress(host, id),
  name: filename,
  canRemove: true,
  needUpload: false,
})
