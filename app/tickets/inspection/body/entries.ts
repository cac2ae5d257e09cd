import { TICKET_STATUS, type ServerTicket } from '@/app/offline/records/ticketRecords'
import type { OrderRights } from '@/app/tickets/detail/body/nextButtons'
import { withEdits, type ItemEdits } from '@/app/tickets/inspection/items/itemEdits'

/** What the user has entered into an inspection, and the service does not have yet. */
export type Entries = {
  readonly items: ItemEdits
  readonly summary?: string
  /** Of whoever approves it; it goes to the service with the approval. */
  readonly conclusion?: string
  /** The status of the inspection when the user began to enter something. */
  readonly begunAt?: number
}

export const NO_ENTRIES: Entries = { items: {} }

const { notStarted, executing, rejected, submitted, closed } = TICKET_STATUS

export const isUnderWay = ({ Status }: ServerTicket): boolean =>
  Status === executing || Status === rejected

/** Others read the same form. One that has not begun asks to begin when a field is tapped. */
export const mayFillIn = (order: ServerTicket, { mayExecute }: OrderRights): boolean =>
  mayExecute && (order.Status === notStarted || isUnderWay(order))

const areChecks = ({ items, summary }: Entries): boolean =>
  summary !== undefined || Object.keys(items).length > 0

export const hasUnsaved = (order: ServerTicket, entries: Entries): boolean =>
  isUnderWay(order) && areChecks(entries)

/** Somebody else has handed the inspection in without these entries. It may have come back since. */
export const isLeftOut = ({ Status }: ServerTicket, entries: Entries): boolean =>
  areChecks(entries) &&
  (Status === submitted ||
    Status === closed ||
    (Status === rejected && entries.begunAt === executing))

/** Lays the entries over the order as it was loaded last. */
export function withEntries(order: ServerTicket, entries: Entries): ServerTicket {
  const { items, summary = order.Summary, conclusion } = entries
  if (hasUnsaved(order, entries))
    return {
      ...order,
      Summary: summary,
      InspectionContent: withEdits(order.InspectionContent, items),
    }
  return order.Status === submitted && conclusion !== undefined
    ? { ...order, ChiefOperatorConductResult: conclusion }
    : order
}
