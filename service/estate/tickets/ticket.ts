/*
 * Defines the ticket record and the shapes in which it leaves the service. The record keeps codes
 * and two lists, while ticketRow works out labels, expiry, the reason of a rejection and the last
 * change each time it is asked. ticketRecord builds on ticketRow and puts back the two lists that
 * a row leaves out. Several of these values rest on the history being newest first, which `note`
 * ensures by adding at the front.
 */
import dayjs from 'dayjs'
import type { HierarchyNode } from '../hierarchy'
import type { AssetCheck } from '../stocktaking/assetCheck'
import type { User } from '../users'
import { timeText } from '../workOrder'
import type { JobFlow } from './jobFlow'
import { EVENT, STATE, STATE_LABELS, TYPE_LABELS, type Event, type State } from './ticketCodes'

export type StoredPicture = { readonly key: string; readonly name: string }
export type Person = { readonly userId: number; readonly userName: string }

/**
 * Only the text and the pictures can be edited later; the author, the time and the ticket stay as
 * first written.
 */
export type TicketLog = Person & {
  readonly id: string
  readonly ticketId: string
  readonly createTime: string
  content: string
  pictures: readonly StoredPicture[]
}

type OperateLog = Person & {
  readonly operationType: number
  readonly operationDescription: string
  readonly content: string | null
  readonly createTime: string
}

export type TicketAsset = {
  readonly assetId: string
  readonly assetType: number
  readonly assetName: string
  readonly locationId: string
  readonly locationType: number
  readonly locationName: string
  readonly code?: string
  extensionProperties?: AssetCheck
}

export type SignInfo = {
  readonly ticketId: string
  readonly signFilePath: string
  readonly signTime: string
  readonly signUserId: number
  readonly signUserName: string
}

/**
 * Which fields are set depends on the type of ticket: makeTicket gives jobs a jobFlow, with
 * signInfo once submitted or completed, and other tickets a duration or attachments.
 */
type ExtensionProperties = {
  readonly duration?: { readonly unit: '1' | '2'; readonly value: number }
  readonly attachments?: readonly StoredPicture[]
  jobFlow?: JobFlow
  signInfo?: SignInfo
  /** Of a stocktaking: the name of its site, and how devices are checked there. */
  readonly objectName?: string
  readonly mode?: readonly { readonly value: 0 | 1 }[]
}

/** A ticket of the ticket tab or a stocktaking, as the service keeps it. */
export type Ticket = {
  readonly id: string
  readonly ticketCode: string
  readonly customerId: number
  readonly ticketType: number
  ticketState: State
  title: string
  content: string
  readonly sysClass: string
  /** The site. */
  readonly objectId: string
  readonly objectType: number
  /** The alarm that it was made for, or "". */
  readonly ownerId: string
  startTime: string
  endTime: string
  assets: readonly TicketAsset[]
  executors: readonly Person[]
  extensionProperties: ExtensionProperties | null
  readonly createUser: number
  readonly createUserName: string
  readonly createTime: string
  /** Both newest first. */
  ticketLogs: readonly TicketLog[]
  ticketOperateLogs: readonly OperateLog[]
}

/**
 * Ids become text while template ids stay numbers. `code` and `extensionProperties` are left
 * unset.
 */
export const toTicketAsset = (node: HierarchyNode, site: HierarchyNode): TicketAsset => ({
  assetId: String(node.id),
  assetType: node.templateId,
  assetName: node.name,
  locationId: String(site.id),
  locationType: site.templateId,
  locationName: site.name,
})

export const asPerson = ({ id, realName }: User): Person => ({ userId: id, userName: realName })

/**
 * Has milliseconds and the offset from UTC, unlike the plain local text of startTime and endTime.
 */
export const isoTime = (time: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DDTHH:mm:ss.SSSZ')

/** The history takes the service's own time, whenever the work itself was done. */
export function note(
  ticket: Ticket,
  user: User,
  [operationType, operationDescription]: Event,
  content: string | null = null,
  time?: dayjs.ConfigType,
): void {
  const event = { operationType, operationDescription, content, createTime: timeText(time) }
  // Puts a new array in place of the old one, so a row or record handed out earlier keeps the
  // history it had. Callers that write several events must do so oldest first.
  ticket.ticketOperateLogs = [{ ...asPerson(user), ...event }, ...ticket.ticketOperateLogs]
}

/**
 * In these states work is still owed, so only these can expire; a submitted ticket does not,
 * however late it is.
 */
const OPEN: readonly number[] = [STATE.toDo, STATE.inProgress, STATE.rejected]

/** As lists show it. */
export function ticketRow({ ticketLogs: _, ticketOperateLogs: history, ...ticket }: Ticket) {
  // Finds the latest rejection, as the newest comes first. Its reason is still reported after the
  // ticket has been submitted again.
  const rejection = history.find(({ operationType }) => operationType === EVENT.rejected[0])
  const [last] = history
  // Expiry compares two texts, which works only while both are written year first with fixed
  // widths. Without a history, the last change falls back to the ticket's creation.
  return {
    ...ticket,
    ticketStateLabel: STATE_LABELS[ticket.ticketState],
    ticketTypeLabel: TYPE_LABELS[ticket.ticketType] ?? '',
    sysClassLabel: '变配电',
    isExpired: OPEN.includes(ticket.ticketState) && ticket.endTime < timeText(),
    rejectReason: rejection?.content ?? null,
    updateTime: last?.createTime ?? ticket.createTime,
    updateUser: last?.userId ?? ticket.createUser,
    updateUserName: last?.userName ?? ticket.createUserName,
  }
}

/** With its logs and its history. */
export const ticketRecord = (ticket: Ticket) => ({
  ...ticketRow(ticket),
  ticketLogs: ticket.ticketLogs,
  ticketOperateLogs: ticket.ticketOperateLogs,
})
