import type { PhotoPreviewType, PhotoRecord } from './photos'

type Draft = { readonly Pictures?: readonly PhotoRecord[] | null } | null | undefined

/** What the viewer reads of the store. A slice is empty until its feature has been opened. */
export type DraftState = {
  readonly asset?: { readonly assetLog?: Draft }
  readonly ticket?: { readonly ticketLog?: Draft; readonly ticket?: unknown }
  readonly feedBack?: Draft
}

/** Leads from the open work order to a sub-item of its inspection. */
export type RemarkPath = readonly (string | number)[]

const at = (holder: unknown, step: string | number): unknown =>
  (holder as Readonly<Record<string | number, unknown>> | null | undefined)?.[step]

function draftOf(root: DraftState, type?: PhotoPreviewType, path: RemarkPath = []) {
  switch (type) {
    case 'assetLogPhoto':
      return { draft: root.asset?.assetLog }
    case 'ticketLogPhoto':
      return { draft: root.ticket?.ticketLog }
    case 'feedbackLogPhoto':
      return { draft: root.feedBack }
    case 'ticketInspectionPhoto':
      return { draft: path.reduce(at, root.ticket?.ticket) as Draft }
    default:
      return null
  }
}

const NONE: readonly PhotoRecord[] = []

/** The pictures of the draft that is being edited; null when the type doesn't name one. */
export function selectDraftPhotos(root: DraftState, type?: PhotoPreviewType, path?: RemarkPath) {
  const found = draftOf(root, type, path)
  return found && (found.draft?.Pictures ?? NONE)
}
