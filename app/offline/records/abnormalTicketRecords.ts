import { isRecord } from '@/app/core/common/json'
import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import type { TicketRecord } from '@/modules/ticket-kit/records/records'
import type { JobFlow, SignInfo } from './jobRecords'

export type AbnormalTicketLog = {
  readonly id: string
  readonly ticketId: string
  readonly userId?: number
  readonly userName?: string
  readonly content?: string
  /** "YYYY-MM-DD HH:mm:ss", like all times here unless they say otherwise. */
  readonly createTime?: string
  readonly pictures?: readonly TicketPicture[] | null
  /** Written without a connection; the service does not know its id. */
  readonly localCreate?: boolean
}

export type TicketAsset = {
  readonly assetId: number | string
  readonly assetType?: number
  readonly assetName?: string
  readonly locationId?: number | string
  readonly locationType?: number
  readonly locationName?: string
}

/** A ticket as the service sends it. It has further fields, which a copy has to keep. */
export type AbnormalTicket = TicketRecord & {
  readonly content?: string
  readonly assets?: readonly TicketAsset[] | null
  readonly extensionProperties?: {
    readonly attachments?: readonly { readonly key: string; readonly name: string }[] | null
    /** Unit "1" is hours, "2" days. */
    readonly duration?: { readonly unit: string; readonly value: number | string } | null
    readonly jobFlow?: JobFlow | null
    readonly signInfo?: SignInfo | null
  } | null
  readonly ticketLogs?: readonly AbnormalTicketLog[] | null
  /** When this phone's copy was taken. */
  readonly DownloadTime?: string
}

/** The lists of a ticket that are read here, with the lists in their entries. */
type Lists = { readonly [field: string]: Lists }
const WITH_PICTURES: Lists = { pictures: {} }
const LISTS: Lists = {
  assets: {},
  executors: {},
  ticketOperateLogs: {},
  ticketLogs: WITH_PICTURES,
  extensionProperties: {
    attachments: {},
    jobFlow: { mainItems: { subItems: WITH_PICTURES } },
  },
}

/**
 * A ticket, or a list of them, without what is no record among the entries of its lists: one `null`
 * there would blank a whole page. All else stays as it came.
 */
export function withoutGaps<T>(value: T, lists = LISTS): T {
  if (Array.isArray(value))
    return value.filter(isRecord).map(entry => withoutGaps(entry, lists)) as T
  if (!isRecord(value)) return value
  const known = Object.entries(lists).filter(([field]) => value[field])
  const read = known.map(([field, inner]) => [field, withoutGaps(value[field], inner)])
  return { ...value, ...Object.fromEntries(read) }
}
