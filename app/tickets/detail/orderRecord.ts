import { isRecord, parseJson } from '@/app/core/common/json'
import {
  TICKET_TYPE,
  type InspectionContent,
  type ServerTicket,
} from '@/app/offline/records/ticketRecords'

/** The form of an inspection comes parsed, or as the text of `Content` alone. */
function formOf({ Content, InspectionContent }: ServerTicket): InspectionContent {
  const form: unknown = InspectionContent ?? parseJson(Content ?? '')
  return Array.isArray(form) ? form.filter(isRecord) : []
}

/** A work order as the service or this phone holds it, as the screens read it. */
export const toOrder = (record: ServerTicket): ServerTicket =>
  record.TicketType === TICKET_TYPE.inspection
    ? { ...record, InspectionContent: formOf(record) }
    : record

/** Links from outside name an order: what is no number must not become a part of a path. */
export const isOrderId = (ticketId: string, fromHex = false): boolean =>
  (fromHex ? /^[\da-f]+$/i : /^\d+$/).test(ticketId)

/** The id by which this phone keeps the order. Some have more digits than a number holds. */
export const keptId = (ticketId: string, fromHex = false): string =>
  fromHex ? BigInt(`0x${ticketId}`).toString() : ticketId
