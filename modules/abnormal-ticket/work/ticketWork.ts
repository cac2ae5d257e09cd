import { isConnected } from '@/app/core/session/reachability'
import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import type { AbnormalTicket, AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import { ticketSync, type createSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { createOfflineWork } from './offlineWork'
import { createOnlineWork } from './onlineWork'

/** A log as its editor hands it over. */
export type LogDraft = {
  readonly ticketId: string
  /** The log that was edited; absent for a new one. */
  readonly log?: AbnormalTicketLog
  readonly content: string
  readonly pictures: readonly TicketPicture[]
  /** Told as soon as this phone has the log: the draft of it ends there. */
  readonly noteQueued?: () => void
}

/** `isKept`: this phone has the work, and nobody knows yet whether the service has it. */
export type WorkResult = ApiResult & { readonly isKept?: boolean }

/**
 * What a screen does with a ticket: the same calls with and without a connection. Each comes to a
 * result, of which the code "0" is success, and `msg` says why not; none rejects.
 */
export type TicketWork = {
  /** What is done stays on this phone until the service can take it. */
  readonly isOffline: boolean
  /** `show` gets the phone's copy when the service takes too long; if it answers false, the wait ends. */
  readonly load: (
    ticketId: string,
    show?: (held: AbnormalTicket) => boolean,
  ) => Promise<ApiResult<AbnormalTicket>>
  readonly start: (ticketId: string) => Promise<WorkResult>
  readonly submit: (ticketId: string) => Promise<WorkResult>
  readonly approve: (ticketId: string) => Promise<WorkResult>
  readonly ignore: (ticketId: string) => Promise<WorkResult>
  /** If the ticket is not downloaded, its pictures have to be uploaded before. */
  readonly saveLog: (draft: LogDraft) => Promise<WorkResult>
  readonly deleteLog: (log: AbnormalTicketLog) => Promise<WorkResult>
}

/**
 * How to work on a ticket from now on. One that has unsent changes is worked on offline also with a
 * connection: the service would show it without them, and the user would do everything again.
 */
export function createTicketWork(sync: ReturnType<typeof createSync>) {
  const offlineWork = createOfflineWork(() => void sync.start())
  const onlineWork = createOnlineWork(offlineWork, sync)

  return async function workOn(ticketId: string): Promise<TicketWork> {
    const { isTicketInCache, isTicketUpdatedInCache } = ticketCacheAsync
    try {
      if (!(await isTicketInCache(ticketId))) return onlineWork
      return isConnected() && !(await isTicketUpdatedInCache(ticketId)) ? onlineWork : offlineWork
    } catch {
      // Without its store, which has said so, the phone can still work online.
      return onlineWork
    }
  }
}

export const workOn = createTicketWork(ticketSync)
