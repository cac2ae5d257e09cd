import { loadFresh, write, type AppAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { TicketLog } from '@/app/tickets/data/ticketRecords'
import { local, localEdit, triple } from './actionKinds'
import type { DraftChange, LogDraft } from './payloads'

// The logs of a work order

export const loadTicketLogs = (ticketId: Id) =>
  loadFresh({
    types: triple('TICKET_LOGS'),
    url: `/qoxapi/api/tickets/${encodeURIComponent(ticketId)}/logs`,
    ticketId,
  })

/** `opt` tells the slices that an older log was changed. */
export const saveLog = (body: LogDraft, isCreate = false) =>
  write({
    types: triple('TICKET_LOG_SAVE'),
    url: `/qoxapi/api/tickets/ticketlogs/${isCreate ? 'create' : 'update'}`,
    body,
    opt: !isCreate,
  })

export const deleteLog = (ticketId: Id, ticketLogId: Id) =>
  write({
    types: triple('TICKET_LOG_DELETE'),
    url: `/qoxapi/api/tickets/ticketlogs/delete/${encodeURIComponent(ticketLogId)}`,
    body: { ticketId, ticketLogId },
  })

/** Deletes pictures of logs, messages and remarks. */
export const deleteLogImage = (pictureIds: readonly string[]) =>
  write({
    types: triple('TICKET_DELETE_IMAGE'),
    url: '/qoxapi/api/images/delete',
    body: pictureIds,
  })

export const loadTicketLogsFromCache = (ticketId: Id, logs: readonly TicketLog[]): AppAction => ({
  type: 'TICKET_LOG_CACHE_LOAD',
  ticketId,
  logs,
})
export const reloadCacheTicketLog = local('TICKET_LOG_CACHE_RELOAD')
export const logInfoChanged = localEdit<DraftChange>('TICKET_LOGINFO_CHANGED')
export const cleanTicketLog = local('TICKET_LOG_CLEAN')

// Its messages

export const loadTicketMsgs = (ticketId: Id) =>
  loadFresh({
    types: triple('TICKET_MESSAGES'),
    url: `/qoxapi/api/tickets/discuss/${encodeURIComponent(ticketId)}`,
    ticketId,
  })

export const saveMessage = (body: LogDraft) =>
  write({
    types: triple('TICKET_MESSAGE_SAVE'),
    url: '/qoxapi/api/tickets/creatediscuss',
    body,
  })

/** The service takes this and the next one as a GET, though both change something. */
export const deleteMessage = (ticketId: Id, ticketLogId: Id) =>
  write({
    types: triple('TICKET_MESSAGE_DELETE'),
    url: `/qoxapi/api/tickets/deletediscuss/${encodeURIComponent(ticketLogId)}`,
    data: { ticketId, ticketLogId },
  })

export const setMessageToRead = (ticketId: Id) =>
  write({
    types: triple('TICKET_MESSAGE_READED'),
    url: `/qoxapi/api/tickets/readdiscuss/${encodeURIComponent(ticketId)}`,
    data: { ticketId },
  })

export const setTicketMsgsCount = (count: number): AppAction => ({
  type: 'TICKET_MESSAGES_COUNT',
  count,
})
export const messageInfoChanged = localEdit<DraftChange>('TICKET_MESSAGEINFO_CHANGED')
export const cleanTicketMessage = local('TICKET_MESSAGE_CLEAN')
