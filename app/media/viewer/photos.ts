import { checkFileNameIsImage } from '@/app/media/attachments/fileTypes'

/** A photo as the lists and drafts of the screens hold it. */
export type PhotoRecord = {
  /** The number that its list gives it. */
  readonly id?: number
  /** The storage key. */
  readonly PictureId?: string
  /** The file on this phone, which is shown in place of the key. */
  readonly uri?: string | null
  readonly FileName?: string | null
  /** The caption. */
  readonly Content?: string | null
  /** Attachments have their file name here; it is the caption where there is no other. */
  readonly name?: string | null
  /** Key and caption of the type "singlePhoto". */
  readonly ImageId?: string
  readonly Description?: string | null
}

/** Where the viewer's photos come from: a draft in the store, or the screen that opens it. */
export type PhotoPreviewType =
  'assetLogPhoto' | 'feedbackLogPhoto' | 'ticketDetailPhoto' | 'servicePhoto' | 'singlePhoto'

/** Documents stand in the same lists. The records stay those of the list: their owner knows them. */
export const photosAmong = (records: readonly PhotoRecord[]): readonly PhotoRecord[] =>
  records.filter(({ FileName }) => checkFileNameIsImage(FileName))

export function addressOf(photo: PhotoRecord, type?: PhotoPreviewType): string {
  return photo.uri || (type === 'singlePhoto' ? photo.ImageId : photo.PictureId) || ''
}

export function captionOf(photo: PhotoRecord, type?: PhotoPreviewType): string {
  return (type === 'singlePhoto' ? photo.Description : photo.Content) || photo.name || ''
}

/** The privilege that deleting needs; null where nothing can be deleted. */
export function deletePrivilege(type: PhotoPreviewType | undefined, canEdit: boolean) {
  if (!canEdit || type === 'singlePhoto') return null
  if (type === 'assetLogPhoto') return 'AssetEditPrivilegeCode'
  return type === 'feedbackLogPhoto' ? 'FeedbackPrivilegeCode' : 'TicketExecutePrivilegeCode'
}
