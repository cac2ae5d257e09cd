import { holds } from '@/app/core/net/holds'
import { TICKET_STATUS, type ServerTicket } from '@/app/offline/records/ticketRecords'
import type { OrderRights } from '@/app/tickets/detail/body/nextButtons'
import {
  dueEdits,
  holdsEdits,
  withEdits,
  type ItemEdits,
} from '@/app/tickets/inspection/items/itemEdits'

/** What the user has entered into an inspection, and the service does not have yet. */
export type Entries = {
  readonly items: ItemEdits
  readonly summary?: string
  /** Of whoever approves it; it goes to the service with the approval. */
  readonly conclusion?: string
  /** What the checks and the summary held when the user last entered something there. */
  readonly seen?: ItemEdits
  readonly seenSummary?: string
  /** The status at the last entry, or in which the user read that the inspection lacks the entries. */
  readonly knownStatus?: number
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

/** Whether the service has all that was entered. */
export const holdsEntries = (order: ServerTicket, { items, summary }: Entries): boolean =>
  holdsEdits(order.InspectionContent, items) &&
  (summary === undefined || holds(order.Summary, summary))

/**
 * The entries that still count: the same object, unless somebody else has handed the inspection in
 * without them, and the user does not know. They wait, since it may be sent back because they are
 * missing. Once it has come back, those count that fill in what nobody else has.
 */
export function dueEntries(order: ServerTicket, entries: Entries): Entries {
  const { items, summary, seen = {}, seenSummary, knownStatus } = entries
  const { Status, InspectionContent, Summary } = order
  if (!areChecks(entries) || Status === knownStatus) return entries
  if (Status === submitted)
    return holdsEntries(order, entries) ? NO_ENTRIES : { ...entries, knownStatus: submitted }
  if (Status === closed) return knownStatus === submitted ? entries : NO_ENTRIES
  if (Status !== rejected) return entries

  const due = dueEdits(InspectionContent, items, seen)
  const isSummaryDue =
    summary === undefined ||
    seenSummary === undefined ||
    holds(Summary, seenSummary) ||
    holds(Summary, summary)
  if (due === items && isSummaryDue) return entries
  return {
    ...entries,
    items: due,
    summary: isSummaryDue ? summary : undefined,
    knownStatus: rejected,
  }
}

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
