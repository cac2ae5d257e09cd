import type { FieldLog } from '@/app/assets/data/slices/fieldLogSlice'
import { NO_RIGHT } from '@/app/offline/ticketFailures'

export type LogRights = {
  /** By which the logs name their authors. */
  readonly userName?: string
  /** The user may add logs, and delete own ones. */
  readonly hasFullLog: boolean
  readonly mayEditAssets: boolean
}

const isAuthor = ({ CreateUserName }: FieldLog, { userName }: LogRights): boolean =>
  CreateUserName === userName

/** Why the log can't be deleted, as the user reads it. */
export function objectionToDeleting(log: FieldLog, rights: LogRights): string | undefined {
  if (!isAuthor(log, rights)) return '仅创建者可以删除这一日志'
  return rights.mayEditAssets ? undefined : NO_RIGHT.text
}

/**
 * Why the editor only shows a log. An empty text: without the right, there is nothing that the user
 * could do about it.
 */
export function lockOf(log: FieldLog | undefined, rights: LogRights): string | undefined {
  if (!rights.mayEditAssets) return ''
  return log && !isAuthor(log, rights) ? '仅创建者可以编辑这一日志' : undefined
}
