import type { Id } from '@/app/core/common/id'
import { event, loads, writes } from '@/app/core/common/requests'
import type {
  AlarmOfTicket,
  AssetEntry,
  AttachmentEntry,
  ChangedTicket,
  DispatchedTicket,
  EditedTicket,
  ExecutorEntry,
  NewTicket,
  PlanOfTicket,
} from '@/app/tickets/data/formRecords'
import type { ServerTicket } from '@/app/tickets/data/ticketRecords'

// Creating, editing and deleting a work order

export const createTicket = writes(
  'TICKET_CREATE',
  (body: NewTicket | ChangedTicket | DispatchedTicket, isUpdate = false) => ({
    url: `/bff/zt/rest/ticket/${isUpdate ? 'update' : 'create'}`,
    body,
  }),
)

export const deleteTicket = writes('TICKET_DELETE', (id: Id) => ({
  url: '/bff/zt/rest/ticket/delete',
  body: { id },
}))

type CurrentCustomer = { readonly Id: Id }

/** How the form begins. */
export type FormStart =
  | { readonly type: 'createNormalTicket'; readonly value: { readonly customer: CurrentCustomer } }
  | {
      readonly type: 'createAlarmTicket'
      readonly value: { readonly customer: CurrentCustomer; readonly alarm: AlarmOfTicket }
    }
  | {
      readonly type: 'createPlanTicket'
      readonly value: {
        readonly customer: CurrentCustomer
        readonly plan: PlanOfTicket
        readonly startTime: string
      }
    }
  | {
      readonly type: 'editNormalTicket'
      readonly value: {
        readonly customer: { readonly CustomerId: Id }
        readonly ticket: EditedTicket | ServerTicket
      }
    }

export const loadCreateTicketData = event<FormStart>('CREATE_TICKET_DATA_INIT')

/** While a work order is created, its start and its end push each other; in an edit they don't. */
export type FormChange =
  | {
      readonly type: 'StartTime' | 'EndTime'
      readonly value: string | number | Date
      readonly isCreate: boolean
    }
  | { readonly type: 'Title' | 'Content'; readonly value: string }
  | { readonly type: 'TicketType'; readonly value: number }
  | { readonly type: 'SysClass'; readonly value: Id }

export const ticketCreateConditionChange = event<FormChange>('TICKET_CREATE_CONDITION_CHANGED')

export type AttachmentChange =
  | {
      readonly updateType: 'add' | 'complete' | 'error' | 'delete'
      readonly data: AttachmentEntry
    }
  | {
      readonly updateType: 'progress'
      readonly data: { readonly key: string; readonly progress: string }
    }

export const updateTicketAttachment = event<AttachmentChange>('TICKET_ATTACHMENT_UPDATE')
export const resetCreateTicket = event('TICKET_CREATE_RESET')

// Its pickers

/** The users who may execute work on these assets. */
export const loadExecutors = loads('TICKET_EXECUTORS', (hierarchyIds: readonly Id[]) => {
  const ids = hierarchyIds.map(encodeURIComponent).join(',')
  return { url: `/bff/zt/rest/ticket/edit/spotExecutors?hierarchyIds=${ids}` }
})

/** What the picker shows of these users. */
export const getUsersFromAssets = loads(
  'ASSETS_USERS',
  (body: { readonly userIds: readonly Id[] }) => ({
    url: '/bff/zt/rest/ticket/executorDetailList',
    body,
  }),
)

export const getUsersFromCustomer = loads('CUSTOMER_USERS', (...values: readonly [Id, Id, Id]) => ({
  url: `/qoxapi/api/tickets/users/${values.map(encodeURIComponent).join('/')}`,
}))

/** Everything below a node, down to any depth. */
export const getAssetChildren = loads('TICKET_GET_ASSET_CHILDREN', (id: Id) => ({
  url: '/bff/zt/rest/ticket/getChildrenByHierarchyId',
  body: { id, isDeep: true },
}))

/** "init" fills the picker, "select" ticks or unticks in it, "save" gives the form its choice. */
export type UserSelectChange =
  | { readonly type: 'init' | 'save'; readonly value: readonly ExecutorEntry[] }
  | { readonly type: 'select'; readonly value: ExecutorEntry }

export const updateUserSelectInfo = event<UserSelectChange>('USER_SELECT_CHANGED')

/** "save" brings the chosen assets to the form; the others work in the tree of buildings. */
export type AssetSelectChange =
  | { readonly type: 'save' | 'assetInit'; readonly value: readonly AssetEntry[] }
  | { readonly type: 'assetRange'; readonly value: { readonly Id: Id } }
  | {
      readonly type: 'assetSelect'
      readonly value: {
        readonly rowData: { readonly Id: Id; readonly Name?: string }
        readonly sectionId: number
        readonly rowId: number
      }
    }

export const updateAssetsSelectInfo = event<AssetSelectChange>('ASSET_SELECT_CHANGED')
