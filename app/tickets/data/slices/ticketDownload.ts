import { listOf, payloadOf, type AppAction } from '@/app/core/common/actions'
import { isRecord } from '@/app/core/common/json'
import type { FieldsOf } from '@/app/core/common/requests'
import { localFormatStr } from '@/app/core/texts/localization'
import type { downloadTickets } from '@/app/tickets/data/actions/dayListActions'
import type { ServiceTask, ServiceTicket } from '@/app/offline/records/logbookRecords'
import { ticketCache } from '@/app/offline/ticketCache'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { toast } from '@/app/ui/dialogs/toast'

const NOTICE_SECONDS = 4

type Download = AppAction & FieldsOf<typeof downloadTickets.answered>

/** A work order with all that belongs to it, or a logbook ticket. */
type DownloadedTicket = ServerTicket | ServiceTicket

/** Logbook tickets come with the places that they belong to beside them. */
type ServiceDownload = {
  readonly TicketInfo: ServiceTicket
  readonly HierarchyList?: ServiceTicket['HierarchyList']
}

const workOrdersOf = (action: AppAction): readonly ServerTicket[] =>
  payloadOf<{ readonly Items?: readonly ServerTicket[] } | null>(action)?.Items ?? []

const serviceTicketsOf = (action: AppAction): readonly ServiceTicket[] =>
  listOf<ServiceDownload>(action).map(({ TicketInfo, HierarchyList }) => ({
    ...TicketInfo,
    HierarchyList,
  }))

export const downloadedTickets = (action: Download): readonly DownloadedTicket[] =>
  action.isService ? serviceTicketsOf(action) : workOrdersOf(action)

/** Puts a downloaded day into the offline store, which goes on working by itself. */
export async function storeDownload(action: Download): Promise<void> {
  const { SearchDate: day = '' } = action.body
  const isKept = action.isService
    ? await ticketCache.cacheDownloadServiceTickets(day, serviceTicketsOf(action), action.began)
    : await ticketCache.cacheDownloadTickets(day, workOrdersOf(action), action.began)
  // Whoever relies on it would find out in the basement.
  if (!isKept) toast.showError(localFormatStr('app_day_not_kept', day), undefined, NOTICE_SECONDS)
}

export type PictureToFetch = {
  /** The storage key. */
  readonly pid: string
  readonly isLogImage?: boolean
  readonly isSign?: boolean
}

type Pictured = {
  readonly Images?: { readonly Value?: Readonly<Record<string, unknown>> | null } | null
}

function isServiceTicket(ticket: DownloadedTicket): ticket is ServiceTicket {
  const { TicketType, ReportId, Content } = ticket as ServerTicket & ServiceTicket
  return !TicketType && Boolean(ReportId) && isRecord(Content)
}

const isKey = (value: unknown): value is string => typeof value === 'string' && value !== ''

const keysIn = (log: Pictured | null | undefined) =>
  Object.values(log?.Images?.Value ?? {}).filter(isKey)

function taskKeys({ ItemInfo }: ServiceTask): string[] {
  const logs = (ItemInfo?.InspectionInfoList ?? []) as readonly Pictured[]
  const settings = ItemInfo?.LowVoltageConstantValueInfo as Pictured | null | undefined
  return [...logs, settings].flatMap(keysIn)
}

function serviceTicketKeys({ ExecuteUsers, Content }: ServiceTicket): string[] {
  const photos = (ExecuteUsers ?? []).map(user => user.Photo).filter(isKey)
  return [...photos, ...Object.values(Content ?? {}).flatMap(taskKeys)]
}

function picturesOf(ticket: DownloadedTicket): PictureToFetch[] {
  const { InspectionContent, Logs, SignFilePath } = ticket as ServerTicket
  const remarks = (InspectionContent?.[0]?.MainItems ?? [])
    .flatMap(item => item.SubItems ?? [])
    .flatMap(item => item.Pictures ?? [])
  const logPictures = (Logs ?? []).flatMap(log => log.Pictures ?? [])
  return [
    ...remarks.map(picture => ({ pid: picture.PictureId })),
    ...logPictures.map(picture => ({ pid: picture.PictureId, isLogImage: true })),
    ...(SignFilePath ? [{ pid: SignFilePath, isSign: true }] : []),
    ...(isServiceTicket(ticket) ? serviceTicketKeys(ticket).map(pid => ({ pid })) : []),
  ]
}

/** What else must be on the phone to work on these tickets without a connection. */
export const fetchListsOf = (tickets: readonly DownloadedTicket[]) => ({
  pictures: tickets.flatMap(picturesOf),
  documents: tickets.flatMap(ticket => (ticket as ServerTicket).Documents ?? []),
})
