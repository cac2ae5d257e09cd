import type { AppAction } from '@/app/core/common/actions'
import type { Slice } from '@/app/core/common/slices'
import { triple } from '@/app/tickets/data/actions/actionKinds'
import type { DraftChange, LogDraft } from '@/app/tickets/data/actions/payloads'
import { changePictures, LOG_PICTURES } from './pictureEntries'

/** The request that saves the draft. The draft is that request's body, and JSON skips a symbol. */
const SAVE = Symbol('save')

/** What the editor of a log or a message holds; null while none is open. */
export type DraftState = (LogDraft & { readonly [SAVE]?: unknown }) | null

function changeDraft(draft: DraftState, { data, time }: AppAction): DraftState {
  const change = data as DraftChange
  if (change.type === 'init') {
    const { old, ticketId } = change
    return old ?? { TicketId: ticketId, Content: '', isPosting: 1, Pictures: [] }
  }
  if (!draft) return null
  if (change.type === 'content') return { ...draft, Content: change.value }
  const pictures = changePictures(LOG_PICTURES, draft.Pictures ?? [], change, time as number)
  return { ...draft, Pictures: pictures }
}

function draftSlice(edit: string, save: string, clean: string): Slice<DraftState> {
  const [asked, saved, failed] = triple(save)

  /** An editor opened since must not close over its text when an earlier save succeeds. */
  const settle = (draft: DraftState, action: AppAction, isPosting: 2 | 3): DraftState =>
    draft && draft[SAVE] === action.requestId ? { ...draft, isPosting } : draft

  return {
    reducer(draft = null, action) {
      switch (action.type) {
        case edit:
          return changeDraft(draft, action)
        case asked:
          return draft && { ...draft, isPosting: 1, [SAVE]: action.requestId }
        case saved:
          return settle(draft, action, 2)
        case failed:
          return settle(draft, action, 3)
        case clean:
        case 'LOGOUT_SUCCESS':
          return null
        default:
          return draft
      }
    },
  }
}

export const ticketLogSlice = draftSlice(
  'TICKET_LOGINFO_CHANGED',
  'TICKET_LOG_SAVE',
  'TICKET_LOG_CLEAN',
)
export const ticketMsgSlice = draftSlice(
  'TICKET_MESSAGEINFO_CHANGED',
  'TICKET_MESSAGE_SAVE',
  'TICKET_MESSAGE_CLEAN',
)
