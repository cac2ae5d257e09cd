import dayjs from 'dayjs'
import { listOf, type AppAction } from '@/app/core/common/actions'
import { TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer, lastAnswerOnly, type Slice } from '@/app/core/common/slices'
import { localStr } from '@/app/core/texts/localization'
import {
  createTicket,
  getAssetChildren,
  getUsersFromAssets,
  loadCreateTicketData,
  loadExecutors,
  resetCreateTicket,
  ticketCreateConditionChange,
  updateAssetsSelectInfo,
  updateTicketAttachment,
  updateUserSelectInfo,
  type AttachmentChange,
  type FormChange,
  type FormStart,
} from '@/app/tickets/data/actions/formActions'
import type { AttachmentEntry } from '@/app/tickets/data/formRecords'
import { EMPTY_FORM, withAssets, withExecutors, type TicketForm } from './ticketForm'
import { startOfForm } from './ticketFormStart'
import { stillOffered } from './ticketUsersSlice'

/** The systems that a work order can be about, by their keys "1", "2" and so on. */
const systemClasses = () =>
  Object.fromEntries(localStr('lang_ticket_all_categories').map((name, index) => [index + 1, name]))

function begin(state: TicketForm, start: FormStart): TicketForm {
  const form = startOfForm(start)
  if (!form) return state
  return {
    ...state,
    ...form,
    allClass: systemClasses(),
    isFetching: false,
    isPosting: 1,
    saving: undefined,
  }
}

/** A form opened since must not close over what is in it when an earlier one has been saved. */
const settle = (state: TicketForm, action: AppAction, isPosting: 2 | 3): TicketForm =>
  state.saving === action.requestId ? { ...state, isPosting } : state

function edit(state: TicketForm, change: FormChange): TicketForm {
  switch (change.type) {
    case 'StartTime': {
      const StartTime = dayjs(change.value).format(TimeFormatYMDHM)
      const isPastEnd = change.isCreate && dayjs(StartTime).isAfter(state.EndTime)
      return { ...state, StartTime, EndTime: isPastEnd ? StartTime : state.EndTime }
    }
    case 'EndTime': {
      const EndTime = dayjs(change.value).format(TimeFormatYMDHM)
      const isBeforeStart = change.isCreate && dayjs(EndTime).isBefore(state.StartTime)
      return { ...state, EndTime, StartTime: isBeforeStart ? EndTime : state.StartTime }
    }
    case 'Title':
    case 'Content':
    case 'TicketType':
    case 'SysClass':
      return { ...state, [change.type]: change.value }
    default:
      return state
  }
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
    default:
      return attachments
  }
}

const reducer = reducerOf(EMPTY_FORM, on => [
  on(loadCreateTicketData, (state, { data }) => begin(state, data)),
  on(ticketCreateConditionChange, (state, { data }) => edit(state, data)),
  on(updateTicketAttachment, (state, { data }) => ({
    ...state,
    attachments: changeAttachments(state.attachments, data),
  })),
  on(updateUserSelectInfo, (state, { data }) =>
    data.type === 'save' ? { ...state, ...withExecutors(data.value) } : state,
  ),
  on(updateAssetsSelectInfo, (state, { data }) =>
    data.type === 'save' ? { ...state, ...withAssets(data.value) } : state,
  ),
  on(getUsersFromAssets.answered, (state, action) => ({
    ...state,
    ...withExecutors(stillOffered(state.selectUsers, action)),
  })),
  on(loadExecutors.answered, (state, action) => ({ ...state, TicketExecutors: listOf(action) })),
  on(getAssetChildren.answered, (state, action) => ({ ...state, assetChildren: listOf(action) })),
  on(createTicket.asked, (state, { requestId }) => ({ ...state, isPosting: 1, saving: requestId })),
  on(createTicket.answered, (state, action) => settle(state, action, 2)),
  on(createTicket.failed, (state, action) => settle(state, action, 3)),
  on(resetCreateTicket, ({ TicketType }) => ({ ...EMPTY_FORM, TicketType })),
])

/** What belongs to assets that were chosen earlier may come after what belongs to the new ones. */
const ASKED_AGAIN = [getUsersFromAssets, loadExecutors, getAssetChildren]

/** The form of a work order; the picker of its executors is a slice of its own. */
export const ticketCreateSlice: Slice<TicketForm> = {
  reducer: lastAnswerOnly(ASKED_AGAIN, commonReducer(reducer, EMPTY_FORM)),
}
