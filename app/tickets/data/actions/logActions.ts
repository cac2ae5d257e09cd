import type { Id } from '@/app/core/common/id'
import { event, loadsFresh, writes } from '@/app/core/common/requests'
import type { PictureEntry } from '@/app/media/pictures/ticketPicture'

// The logs of a work order

/** What the editors send: a new log or message, or the changed record of one. */
export type LogDraft = {
  readonly Id?: Id
  readonly TicketId: Id
  readonly Content?: string
  readonly Pictures?: readonly PictureEntry[]
}

export const loadTicketLogs = loadsFresh('TICKET_LOGS', (ticketId: Id) => ({
  url: `/qoxapi/api/tickets/${encodeURIComponent(ticketId)}/logs`,
  ticketId,
}))

/** The logs that this phone holds are to be read again. No slice listens to it. */
export const reloadCacheTicketLog = event('TICKET_LOG_CACHE_RELOAD')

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
