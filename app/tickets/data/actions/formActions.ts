import type { Id } from '@/app/core/common/id'
import { event, loads, writes } from '@/app/core/common/requests'
import type {
  AttachmentEntry,
  ChangedTicket,
  DispatchedTicket,
  ExecutorEntry,
  NewTicket,
  TicketForm,
} from '@/app/tickets/data/formRecords'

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

/** Opens the form on these values. */
export const fillTicketForm = event<Partial<TicketForm>>('CREATE_TICKET_DATA_INIT')

/** What the user writes and chooses in the form. */
export type TypedFields = Pick<
  TicketForm,
  'title' | 'content' | 'startTime' | 'sysClass' | 'assets' | 'executors' | 'attachments'
>

export const changeTicketForm = event<Partial<TypedFields>>('TICKET_CREATE_CONDITION_CHANGED')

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

/** Opens the picker with these users ticked. */
export const chooseExecutors = event<readonly ExecutorEntry[]>('USERS_CHOSEN')
/** Ticks a user, or takes the tick away. */
export const tickExecutor = event<ExecutorEntry>('USER_SELECT_CHANGED')

/** Works in the tree of buildings. */
export type AssetSelectChange =
  | { readonly type: 'assetInit'; readonly value: readonly { readonly Id: Id }[] }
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
