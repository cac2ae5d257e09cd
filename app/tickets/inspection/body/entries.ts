import { TICKET_STATUS, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { withEdits, type ItemEdits } from '@/app/tickets/inspection/items/itemEdits'

/** What the user has entered into an inspection, and the service does not have yet. */
export type Entries = {
  readonly items: ItemEdits
  readonly summary?: string
  /** Of whoever approves it; it goes to the service with the approval. */
  readonly conclusion?: string
}

export const NO_ENTRIES: Entries = { items: {} }

const { executing, rejected, submitted } = TICKET_STATUS

export const isUnderWay = ({ Status }: ServerTicket): boolean =>
  Status === executing || Status === rejected

/** Somebody may have handed the inspection in meanwhile: then nothing is left to save. */
export const hasUnsaved = (order: ServerTicket, { items, summary }: Entries): boolean =>
  isUnderWay(order) && (summary !== undefined || Object.keys(items).length > 0)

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
