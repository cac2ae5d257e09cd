import { loadFresh, write, type AppAction, type ApiCallAction } from '@/app/core/common/actions'
import type { Thunk } from '@/app/core/common/store'
import type { OfflineSyncTask, SentChanges, SyncTarget } from './syncSlice'

/** Asks what the service holds of the ticket now, to find changes made by others meanwhile. */
export const checkTicketById =
  (ticketId: string, userName: string, isService: boolean): Thunk =>
  dispatch => {
    const data = { ticketId, userName, isService }
    if (isService) {
      dispatch({ type: 'CHECK_SERVICE_TICKET', data })
      return
    }
    const types = [
      'CHECK_TICKET_BY_ID_REQUEST',
      'CHECK_TICKET_BY_ID_SUCCESS',
      'CHECK_TICKET_BY_ID_FAILURE',
    ] as const
    // A remembered answer could hide a conflict.
    void dispatch(loadFresh({ types, url: `/qoxapi/api/tickets/${encodeURIComponent(ticketId)}`, data }))
  }

/** Sends the queued changes that `body` was made of; `rowIds` names them. */
export function syncTicketById(
  ticketId: string,
  body: OfflineSyncTask['data'],
  isService: boolean,
  rowIds: readonly number[],
): ApiCallAction {
  return write({
    types: ['SYNC_TICKET_BY_ID_REQUEST', 'SYNC_TICKET_BY_ID_SUCCESS', 'SYNC_TICKET_BY_ID_FAILURE'],
    url: isService
      ? '/qoxapi/api/LogBookTickets/UploadOfflineTicket'
      : `/qoxapi/api/tickets/submit/${encodeURIComponent(ticketId)}`,
    body,
    data: { ticketId, isService, rowIds } satisfies SentChanges,
  })
}

export const initSync = (tasks: readonly OfflineSyncTask[]): AppAction => ({
  type: 'ININT_SYNC',
  data: tasks,
})

const forTicket =
  (type: string) =>
  (ticketId: string, isService: boolean): AppAction => ({
    type,
    data: { ticketId, isService } satisfies SyncTarget,
  })

export const retrySync = forTicket('SYNC_RETRY')
/** The next upload goes over what others changed on the service. */
export const coverSync = forTicket('SYNC_COVER')
/** The ticket's offline changes are lost. */
export const giveUpSync = forTicket('SYNC_GIVE_UP')

export const syncAbort = (): AppAction => ({ type: 'SYNC_ABORT' })

export const updateImageUploadRecord = (data: {
  readonly ticketId: string
  readonly uploadedKeys: readonly string[]
  readonly failUploadKeys: readonly string[]
}): AppAction => ({ type: 'UPDATE_IMAGE_UPLOAD_RECORD', data })
