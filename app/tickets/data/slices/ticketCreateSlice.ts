import { listOf } from '@/app/core/common/actions'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import { alertOf } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import {
  changeTicketForm,
  createTicket,
  deleteTicket,
  fillTicketForm,
  getAssetChildren,
  getUsersFromAssets,
  resetCreateTicket,
  updateTicketAttachment,
  type AttachmentChange,
} from '@/app/tickets/data/actions/formActions'
import type { AttachmentEntry, TicketForm } from '@/app/tickets/data/formRecords'
import { stillOffered } from './ticketUsersSlice'

type TicketCreateState = TicketForm & { readonly asked?: Asked }

const EMPTY: TicketCreateState = {
  customerId: 0,
  ticketType: 0,
  title: '',
  content: '',
  startTime: '',
  sysClass: 1,
  assets: [],
  executors: [],
  ownerId: '',
}

function changeAttachments(
  attachments: TicketForm['attachments'],
  { updateType, data }: AttachmentChange,
): TicketForm['attachments'] {
  const update = (fields: Partial<AttachmentEntry>) =>
    attachments?.map(entry => (entry.key === data.key ? { ...entry, ...fields } : entry))
  switch (updateType) {
    case 'add':
      return [...(attachments ?? []), data]
    case 'delete':
      return attachments?.filter(({ key }) => key !== data.key)
    case 'progress':
      return update({ progress: data.progress, error: null })
    case 'complete':
      return update({ done: true, progress: null, error: null })
    case 'error':
      return update({ error: true })
  }
}

const reducer = reducerOf(EMPTY, on => [
  on(fillTicketForm, (_, { data }) => ({ ...EMPTY, ...data })),
  on(changeTicketForm, (state, { data }) => ({ ...state, ...data })),
  on(updateTicketAttachment, (state, { data }) => ({
    ...state,
    attachments: changeAttachments(state.attachments, data),
  })),
  on(getUsersFromAssets.answered, (state, action) => ({
    ...state,
    executors: stillOffered(state.executors, action),
  })),
  on(getAssetChildren.answered, (state, action) => ({ ...state, belowSite: listOf(action) })),
  on(resetCreateTicket, () => EMPTY),
])

/** What belongs to assets that were chosen earlier may come after what belongs to the new ones. */
const ASKED_AGAIN = [getUsersFromAssets, getAssetChildren]

/**
 * The form of a work order; the picker of its executors is a slice of its own. What was entered outlives
 * an ended session, and goes with the screen.
 */
export const ticketCreateSlice: Slice<TicketCreateState> = {
  reducer: lastAnswerOnly(ASKED_AGAIN, reducer),
  // The form stays open, and the user has to know why: also where the alert would not speak.
  restateError: action =>
    isKind(action, createTicket.failed, deleteTicket.failed) && !alertOf(action)
      ? localStr('app_save_failed')
      : action.error,
}
