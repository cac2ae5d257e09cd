import type { Id } from '@/app/core/common/id'

/** Where the file can be loaded from. */
export const fileAddress = (host: string, id: Id): string =>
  `${host}/kiba-bff/bff/ledger/rest/downloadFile?id=${encodeURIComponent(id)}`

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
