import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { alertOf } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import type { AlbumRecord } from '@/app/media/picker/albums'
import {
  addFeedbackPictures,
  cacheAlbum,
  changeFeedback,
  cleanFeedbackLog,
  feedbackPictureSent,
  refreshAlbum,
  removeFeedbackPicture,
  saveFeedback,
  type FeedbackPicture,
} from './feedbackActions'

type FeedbackState = {
  readonly Content: string
  readonly ContactInfo: string
  readonly Pictures: readonly FeedbackPicture[]
  /** As they were read last, so that the photo picker shows them at once. */
  readonly Albums: readonly AlbumRecord[]
  /** The albums are out of date. */
  readonly refreshAlbum: boolean
}

const EMPTY: FeedbackState = {
  Content: '',
  ContactInfo: '',
  Pictures: [],
  Albums: [],
  refreshAlbum: false,
}

const reducer = reducerOf(EMPTY, on => [
  on(changeFeedback, (state, { data }) => ({ ...state, ...data })),
  on(addFeedbackPictures, (state, { userId, images, time }) => {
    const { length } = state.Pictures
    const added = images.map(({ uri }, index) => ({
      // The service numbers no feedback before it has it: 0.
      PictureId: `image-feedback-log-0-${userId}-${time}-${length + index}`,
      uri,
    }))
    return { ...state, Pictures: [...state.Pictures, ...added] }
  }),
  on(feedbackPictureSent, (state, { data: { PictureId } }) => ({
    ...state,
    Pictures: state.Pictures.map(picture =>
      picture.PictureId === PictureId ? { ...picture, loaded: true } : picture,
    ),
  })),
  on(removeFeedbackPicture, (state, { data: { PictureId } }) => ({
    ...state,
    Pictures: state.Pictures.filter(picture => picture.PictureId !== PictureId),
  })),
  on(cacheAlbum, (state, { data }) => ({ ...state, Albums: data, refreshAlbum: false })),
  on(refreshAlbum, state => ({ ...state, refreshAlbum: true })),
  on(cleanFeedbackLog, () => EMPTY),
  // What was written outlives an ended session, and goes with its screen.
  on({ type: 'LOGOUT_SUCCESS' }, state => ({ ...state, Albums: [], refreshAlbum: false })),
])

/** What a user writes to the service provider, and the albums of the photo picker. */
export const feedbackSlice: Slice<FeedbackState> = {
  reducer,
  restateError: action =>
    isKind(action, saveFeedback.failed)
      ? (alertOf(action) ?? localStr('app_save_failed'))
      : action.error,
}

export const selectFeedback = joinStore('feedBack', feedbackSlice)
