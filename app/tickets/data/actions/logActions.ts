import type { Id } from '@/app/core/common/id'
import { event, loadsFresh, writes } from '@/app/core/common/requests'
import type { PictureEntry, TicketLog } from '@/app/tickets/data/ticketRecords'

export type PickedPicture = { readonly uri: string; readonly filename?: string }

/**
 * New pictures get ids made of the ticket, the user and the action's `time`; a held one is found by
 * its `PictureId`.
 */
export type PictureChange =
  | {
      readonly type: 'image'
      readonly action: 'add'
      readonly ticketId: Id
      readonly userId: Id
      readonly value: readonly PickedPicture[]
    }
  | {
      readonly type: 'image'
      readonly action: 'uploaded' | 'delete'
      readonly value: PictureEntry
    }

/** An edit in the editor of a log or a message; "init" opens it, with `old` on what stands. */
export type DraftChange =
  | { readonly type: 'init'; readonly ticketId: Id; readonly old?: TicketLog | null }
  | { readonly type: 'content'; readonly value: string }
  | PictureChange

/** An edit that may add pictures carries its time: their storage keys are made of it. */
export const timedEdit = <D>(type: string) => event(type, (data: D) => ({ data, time: Date.now() }))

// The logs of a work order

/** What the editors send: a new log or message, or the changed record of one. */
export type LogDraft = {
  readonly Id?: Id
  readonly TicketId: Id
  readonly Content?: string
  readonly Pictures?: readonly PictureEntry[]
  /** 1 new or being saved, 2 saved, 3 failed. */
  readonly isPosting?: 1 | 2 | 3
  readonly [field: string]: unknown
}

export const loadTicketLogs = loadsFresh('TICKET_LOGS', (ticketId: Id) => ({
  url: `/qoxapi/api/tickets/${encodeURIComponent(ticketId)}/logs`,
  ticketId,
}))

/** `opt` tells the slices that an older log was changed. */
export const saveLog = writes('TICKET_LOG_SAVE', (body: LogDraft, isCreate = false) => ({
  url: `/qoxapi/api/tickets/ticketlogs/${isCreate ? 'create' : 'update'}`,
  body,
  opt: !isCreate,
}))

export const deleteLog = writes('TICKET_LOG_DELETE', (ticketId: Id, ticketLogId: Id) => ({
  url: `/qoxapi/api/tickets/ticketlogs/delete/${encodeURIComponent(ticketLogId)}`,
  body: { ticketId, ticketLogId },
}))

/** Deletes pictures of logs, messages and remarks. */
export const deleteLogImage = writes('TICKET_DELETE_IMAGE', (pictureIds: readonly string[]) => ({
  url: '/qoxapi/api/images/delete',
  body: pictureIds,
}))

export const loadTicketLogsFromCache = event(
  'TICKET_LOG_CACHE_LOAD',
  (ticketId: Id, logs: readonly TicketLog[]) => ({ ticketId, logs }),
)
export const reloadCacheTicketLog = event('TICKET_LOG_CACHE_RELOAD')
export const logInfoChanged = timedEdit<DraftChange>('TICKET_LOGINFO_CHANGED')
export const cleanTicketLog = event('TICKET_LOG_CLEAN')

// Its messages

export const loadTicketMsgs = loadsFresh('TICKET_MESSAGES', (ticketId: Id) => ({
  url: `/qoxapi/api/tickets/discuss/${encodeURIComponent(ticketId)}`,
  ticketId,
}))

export const saveMessage = writes('TICKET_MESSAGE_SAVE', (body: LogDraft) => ({
  url: '/qoxapi/api/tickets/creatediscuss',
  body,
}))

/** The service takes this and the next one as a GET, though both change something. */
export const deleteMessage = writes('TICKET_MESSAGE_DELETE', (ticketId: Id, ticketLogId: Id) => ({
  url: `/qoxapi/api/tickets/deletediscuss/${encodeURIComponent(ticketLogId)}`,
  data: { ticketId, ticketLogId },
}))

export const setMessageToRead = writes('TICKET_MESSAGE_READED', (ticketId: Id) => ({
  url: `/qoxapi/api/tickets/readdiscuss/${encodeURIComponent(ticketId)}`,
  data: { ticketId },
}))

export const setTicketMsgsCount = event('TICKET_MESSAGES_COUNT', (count: number) => ({ count }))
export const messageInfoChanged = timedEdit<DraftChange>('TICKET_MESSAGEINFO_CHANGED')
export const cleanTicketMessage = event('TICKET_MESSAGE_CLEAN')
