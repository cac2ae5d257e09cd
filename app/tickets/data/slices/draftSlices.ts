import type { AppAction } from '@/app/core/common/actions'
import { reducerOf } from '@/app/core/common/reducerOf'
import type { Kind, Request } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import {
  cleanTicketLog,
  cleanTicketMessage,
  logInfoChanged,
  messageInfoChanged,
  saveLog,
  saveMessage,
  type DraftChange,
  type LogDraft,
} from '@/app/tickets/data/actions/logActions'
import { changePictures, LOG_PICTURES } from './pictureEntries'

/** The request that saves the draft. The draft is that request's body, and JSON skips a symbol. */
const SAVE = Symbol('save')

/** What the editor of a log or a message holds; null while none is open. */
export type DraftState = (LogDraft & { readonly [SAVE]?: unknown }) | null

function changeDraft(
  draft: DraftState,
  { data: change, time }: { readonly data: DraftChange; readonly time: number },
): DraftState {
  if (change.type === 'init') {
    const { old, ticketId } = change
    return old ?? { TicketId: ticketId, Content: '', isPosting: 1, Pictures: [] }
  }
  if (!draft) return null
  if (change.type === 'content') return { ...draft, Content: change.value }
  const pictures = changePictures(LOG_PICTURES, draft.Pictures ?? [], change, time)
  return { ...draft, Pictures: pictures }
}

type Editor = {
  readonly edited: Kind<{ readonly data: DraftChange; readonly time: number }>
  readonly save: Request
  readonly closed: Kind
}

function draftSlice({ edited, save, closed }: Editor): Slice<DraftState> {
  /** An editor opened since must not close over its text when an earlier save succeeds. */
  const settle = (draft: DraftState, action: AppAction, isPosting: 2 | 3): DraftState =>
    draft && draft[SAVE] === action.requestId ? { ...draft, isPosting } : draft

  const reducer = reducerOf<DraftState>(null, on => [
    on(edited, changeDraft),
    on(
      save.asked,
      (draft, { requestId }) => draft && { ...draft, isPosting: 1, [SAVE]: requestId },
    ),
    on(save.answered, (draft, action) => settle(draft, action, 2)),
    on(save.failed, (draft, action) => settle(draft, action, 3)),
    on(closed, () => null),
  ])
  return { reducer: commonReducer(reducer, null) }
}

export const ticketLogSlice = draftSlice({
  edited: logInfoChanged,
  save: saveLog,
  closed: cleanTicketLog,
})
export const ticketMsgSlice = draftSlice({
  edited: messageInfoChanged,
  save: saveMessage,
  closed: cleanTicketMessage,
})
