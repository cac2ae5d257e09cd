import type { PhotoPreviewType, PhotoRecord } from './photos'

/** What the viewer reads of the store. The slice is empty until its feature has been opened. */
export type DraftState = {
  readonly feedBack?: { readonly Pictures?: readonly PhotoRecord[] | null } | null
}

const NONE: readonly PhotoRecord[] = []

/** The pictures of the draft that is being edited; null when the type doesn't name one. */
export const selectDraftPhotos = ({ feedBack }: DraftState, type?: PhotoPreviewType) =>
  type === 'feedbackLogPhoto' ? (feedBack?.Pictures ?? NONE) : null
