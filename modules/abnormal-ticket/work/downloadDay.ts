import { inTime } from '@/app/core/net/inTime'
import { storeEpoch } from '@/app/offline/offlineWork'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import { isJobTicket } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { media } from '@/modules/abnormal-ticket/service/media'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { freeSpace } from '@/platform/freeSpace'

/** In bytes. */
const NEEDED = 2_000_000_000

const failure = (text: 'lang_offline_disk_not_enough' | 'lang_offline_download_ticket_error') => ({
  code: -1,
  msg: localStr(text),
})

/** The storage keys of a ticket's attachments, and of the pictures of its logs. */
const filesOf = ({ extensionProperties, ticketLogs }: AbnormalTicket): string[] =>
  [
    ...(extensionProperties?.attachments ?? []),
    ...(ticketLogs ?? []).flatMap(log => log.pictures ?? []),
  ].flatMap(({ key }) => key ?? [])

export type Downloaded = {
  /** Jobs that can only be done with a connection. */
  readonly leftOut: number
  /** The number of files that have not arrived. */
  readonly missing: number
}

/**
 * Takes the tickets of a day ("YYYY-MM-DD") to this phone with their files, for work without a
 * connection. Jobs are left out: they are filled in with a connection only. `onSlow` is called when the
 * tickets take long, so that the user can go on.
 */
export async function downloadDay(
  day: string,
  locationOf: (ticket: AbnormalTicket) => string | undefined,
  onSlow: () => void = () => {},
): Promise<ApiResult<Downloaded>> {
  const began = storeEpoch()
  try {
    if ((await freeSpace()) < NEEDED) return failure('lang_offline_disk_not_enough')
    const asked = ticketService.download(day)
    inTime(asked).catch(onSlow)
    const { data, ...result } = await asked
    if (result.code !== '0') return result
    const all = data ?? []
    const tickets = all
      .filter(ticket => !isJobTicket(ticket))
      .map(ticket => ({ ...ticket, locationInfo: locationOf(ticket) }))
    await ticketCacheAsync.cacheDownloadTickets(day, tickets, began)
    // Files come last: on a weak connection, none may arrive.
    const missing = await media.download(tickets.flatMap(filesOf))
    return { ...result, data: { leftOut: all.length - tickets.length, missing } }
  } catch (error) {
    console.warn('A day was not downloaded.', day, error)
    return failure('lang_offline_download_ticket_error')
  }
}
