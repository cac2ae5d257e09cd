import dayjs from 'dayjs'
import { listOf, type AppAction } from '@/app/core/common/actions'
import { TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { commonReducer, lastAnswerOnly, type Slice } from '@/app/core/common/slices'
import { localStr } from '@/app/core/texts/localization'
import type {
  AssetSelectChange,
  AttachmentChange,
  AttachmentEntry,
  FormChange,
  FormStart,
  UserSelectChange,
} from '@/app/tickets/data/actions/payloads'
import { EMPTY_FORM, withAssets, withExecutors, type TicketForm } from './ticketForm'
import { startOfForm } from './ticketFormStart'
import { stillOffered } from './ticketUsersSlice'

/** The systems that a work order can be about, by their keys "1", "2" and so on. */
const systemClasses = () =>
  Object.fromEntries(
    localStr('lang_ticket_all_categories').map((name, index) => [index + 1, name]),
  )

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

function reducer(state: TicketForm = EMPTY_FORM, action: AppAction): TicketForm {
  switch (action.type) {
    case 'CREATE_TICKET_DATA_INIT':
      return begin(state, action.data as FormStart)
    case 'TICKET_CREATE_CONDITION_CHANGED':
      return edit(state, action.data as FormChange)
    case 'TICKET_ATTACHMENT_UPDATE': {
      const change = action.data as AttachmentChange
      return { ...state, attachments: changeAttachments(state.attachments, change) }
    }
    case 'USER_SELECT_CHANGED': {
      const change = action.data as UserSelectChange
      return change.type === 'save' ? { ...state, ...withExecutors(change.value) } : state
    }
    case 'ASSET_SELECT_CHANGED': {
      const change = action.data as AssetSelectChange
      return change.type === 'save' ? { ...state, ...withAssets(change.value) } : state
    }
    case 'ASSETS_USERS_SUCCESS':
      return { ...state, ...withExecutors(stillOffered(state.selectUsers, action)) }
    case 'TICKET_EXECUTORS_SUCCESS':
      return { ...state, TicketExecutors: listOf(action) }
    case 'TICKET_GET_ASSET_CHILDREN_SUCCESS':
      return { ...state, assetChildren: listOf(action) }
    case 'TICKET_CREATE_REQUEST':
      return { ...state, isPosting: 1, saving: action.requestId }
    case 'TICKET_CREATE_SUCCESS':
      return settle(state, action, 2)
    case 'TICKET_CREATE_FAILURE':
      return settle(state, action, 3)
    case 'TICKET_CREATE_RESET':
      return { ...EMPTY_FORM, TicketType: state.TicketType }
    default:
      return state
  }
}

/** What belongs to assets that were chosen earlier may come after what belongs to the new ones. */
const ASKED_AGAIN = [
  'ASSETS_USERS_REQUEST',
  'TICKET_EXECUTORS_REQUEST',
  'TICKET_GET_ASSET_CHILDREN_REQUEST',
]

/** The form of a work order; the picker of its executors is a slice of its own. */
export const ticketCreateSlice: Slice<TicketForm> = {
  reducer: lastAnswerOnly(ASKED_AGAIN, commonReducer(reducer, EMPTY_FORM)),
}
