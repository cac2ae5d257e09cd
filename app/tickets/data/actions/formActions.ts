import { load, write } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { local, triple } from './actionKinds'
import type {
  AssetEntry,
  AssetSelectChange,
  AttachmentChange,
  AttachmentEntry,
  ExecutorEntry,
  FormChange,
  FormStart,
  TimeEstimate,
  UserSelectChange,
} from './payloads'

type ExtensionProperties = {
  readonly duration: TimeEstimate
  readonly attachments?: readonly Pick<AttachmentEntry, 'key' | 'name'>[]
  readonly [field: string]: unknown
}

/** Times are "YYYY-MM-DD HH:mm:ss". */
export type NewTicket = {
  readonly ticketType: number
  readonly title: string
  readonly content: string
  readonly startTime: string
  readonly endTime: string
  readonly sysClass: string
  readonly assets: readonly AssetEntry[]
  readonly executors: readonly ExecutorEntry[]
  /** The site. */
  readonly objectId?: Id
  readonly objectType?: Id
  /** The alarm that it is made for, or "". */
  readonly ownerId: Id
  readonly ownerType: number
  readonly customerId: Id
  readonly extensionProperties: ExtensionProperties
}

/** What an edit may change depends on the type of the work order and on how far it is. */
export type ChangedTicket = Pick<NewTicket, 'endTime' | 'executors' | 'extensionProperties'> &
  Partial<Pick<NewTicket, 'title' | 'content' | 'startTime' | 'assets'>> & { readonly id: Id }

/** A work order that gets other executors, or another time. */
export type DispatchedTicket = {
  readonly Id: Id
  readonly Executors: readonly { readonly UserId: Id }[]
  readonly Assets: readonly { readonly HierarchyId: Id }[]
  readonly StartTime?: string
  readonly EndTime?: string
  readonly Content?: string
  readonly Title?: string
  readonly TicketType?: number
  readonly CustomerId?: Id
  readonly SysClass?: Id
}

// Creating, editing and deleting a work order

export const createTicket = (
  body: NewTicket | ChangedTicket | DispatchedTicket,
  isUpdate = false,
) =>
  write({
    types: triple('TICKET_CREATE'),
    url: `/bff/zt/rest/ticket/${isUpdate ? 'update' : 'create'}`,
    body,
  })

export const deleteTicket = (id: Id) =>
  write({ types: triple('TICKET_DELETE'), url: '/bff/zt/rest/ticket/delete', body: { id } })

export const loadCreateTicketData = local<FormStart>('CREATE_TICKET_DATA_INIT')
export const ticketCreateConditionChange = local<FormChange>('TICKET_CREATE_CONDITION_CHANGED')
export const updateTicketAttachment = local<AttachmentChange>('TICKET_ATTACHMENT_UPDATE')
export const resetCreateTicket = local('TICKET_CREATE_RESET')

// Its pickers

/** The users who may execute work on these assets. */
export function loadExecutors(hierarchyIds: readonly Id[]) {
  const ids = hierarchyIds.map(encodeURIComponent).join(',')
  return load({
    types: triple('TICKET_EXECUTORS'),
    url: `/bff/zt/rest/ticket/edit/spotExecutors?hierarchyIds=${ids}`,
  })
}

/** What the picker shows of these users. */
export const getUsersFromAssets = (body: { readonly userIds: readonly Id[] }) =>
  load({ types: triple('ASSETS_USERS'), url: '/bff/zt/rest/ticket/executorDetailList', body })

export const getUsersFromCustomer = (...values: readonly [Id, Id, Id]) =>
  load({
    types: triple('CUSTOMER_USERS'),
    url: `/qoxapi/api/tickets/users/${values.map(encodeURIComponent).join('/')}`,
  })

/** Everything below a node, down to any depth. */
export const getAssetChildren = (id: Id) =>
  load({
    types: triple('TICKET_GET_ASSET_CHILDREN'),
    url: '/bff/zt/rest/ticket/getChildrenByHierarchyId',
    body: { id, isDeep: true },
  })

export const updateUserSelectInfo = local<UserSelectChange>('USER_SELECT_CHANGED')
export const updateAssetsSelectInfo = local<AssetSelectChange>('ASSET_SELECT_CHANGED')
