import type { Id } from '@/app/core/common/id'
import { event, writes } from '@/app/core/common/requests'
import type { AlbumRecord } from '@/app/media/picker/albums'

export type FeedbackPicture = {
  /** The storage key. */
  readonly PictureId: string
  /** The file on this phone. */
  readonly uri: string
  /** It has been uploaded. */
  readonly loaded?: boolean
}

type FeedbackBody = {
  /** Phone or e-mail, or "". */
  readonly ContactInfo: string
  readonly Content: string
  readonly PictureURLs: readonly string[]
}

export const saveFeedback = writes('FEEDBACK_LOG_SAVE', (body: FeedbackBody) => ({
  url: '/qoxapi/api/common/feedback',
  body,
}))

export const changeFeedback = event<Partial<Pick<FeedbackBody, 'Content' | 'ContactInfo'>>>(
  'FEEDBACK_LOGINFO_CHANGED',
)

type Picked = readonly { readonly uri: string }[]

/** The storage keys are made of the user and the time. */
export const addFeedbackPictures = event(
  'FEEDBACK_PICTURES_ADDED',
  (userId: Id, images: Picked) => ({ userId, images, time: Date.now() }),
)
export const feedbackPictureSent = event<FeedbackPicture>('FEEDBACK_PICTURE_SENT')
export const removeFeedbackPicture = event<{ readonly PictureId?: string }>(
  'FEEDBACK_PICTURE_REMOVED',
)

export const cleanFeedbackLog = event('FEEDBACK_LOG_CLEAN')

/** The albums of the phone's photo library. */
export const cacheAlbum = event<readonly AlbumRecord[]>('CACHE_ALBUM_DATA')
/** Marks the albums that are held as out of date. */
export const refreshAlbum = event('REFRESH_ALBUM_DATA')
