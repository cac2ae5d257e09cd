import { NO_RIGHT } from '@/app/offline/ticketFailures'
import type { TicketLog } from '@/app/offline/records/ticketRecords'

/** The work logs of an order, and its messages, are alike but for their names. */
export const LOGS = {
  author: 'CreateUserName',
  time: 'UpdateTime',
  title: '全部日志',
  none: '暂无日志',
  notNow: '仅执行中的工单可以编辑这一日志',
  notYours: '仅创建者可以删除这一日志',
  deleteQuestion: '删除这条日志吗？',
} as const
export const MESSAGES = {
  author: 'UserName',
  time: 'CreateTime',
  title: '全部留言',
  none: '暂无留言',
  notNow: '仅执行中的工单可以编辑这一留言',
  notYours: '仅创建者可以删除这一留言',
  deleteQuestion: '删除这条留言吗？',
} as const
export type ThreadKind = typeof LOGS | typeof MESSAGES

export const EDIT_NOT_YOURS = '仅创建者可以编辑这一日志'
const WRITTEN_BY_SYSTEM = 2

export type Rights = {
  /** By which the entries name their authors. */
  readonly userName?: string
  /** The user may carry out work orders. */
  readonly mayExecute: boolean
  /** The order is being worked on. */
  readonly canEdit: boolean
}

export const isAuthor = (kind: ThreadKind, entry: TicketLog, { userName }: Rights): boolean =>
  entry[kind.author] === userName

/** Why nothing may be written now, as the user reads it. */
export function objectionToWriting(kind: ThreadKind, rights: Rights): string | undefined {
  if (!rights.mayExecute) return NO_RIGHT.text
  return rights.canEdit ? undefined : kind.notNow
}

export const objectionToDeleting = (
  kind: ThreadKind,
  entry: TicketLog,
  rights: Rights,
): string | undefined =>
  isAuthor(kind, entry, rights) ? objectionToWriting(kind, rights) : kind.notYours

/** Whether a row can be swiped open to its button. */
export const showsDelete = (kind: ThreadKind, entry: TicketLog, rights: Rights): boolean =>
  isAuthor(kind, entry, rights) && (kind === MESSAGES || !objectionToWriting(kind, rights))

/** Whether a long press on a log in the order offers anything. */
export const hasMenu = ({ LogType }: TicketLog, { canEdit }: Pick<Rights, 'canEdit'>): boolean =>
  canEdit && LogType !== WRITTEN_BY_SYSTEM

/**
 * Why the editor only shows a log. An empty text: without the right, there is nothing that the user
 * could do about it.
 */
export function lockOf(log: TicketLog | undefined, rights: Rights): string | undefined {
  if (!rights.canEdit) return LOGS.notNow
  if (log && !isAuthor(LOGS, log, rights)) return EDIT_NOT_YOURS
  return rights.mayExecute ? undefined : ''
}
