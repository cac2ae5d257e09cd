import { recordsIn } from '@/app/core/common/actions'
import { isRecord, parseJson } from '@/app/core/common/json'
import {
  TICKET_TYPE,
  type InspectionContent,
  type InspectionSubItem,
  type ServerTicket,
  type TicketLog,
} from '@/app/offline/records/ticketRecords'

/** A check without a list of pictures stays so: it goes back to the service as it came. */
const toCheck = (check: InspectionSubItem): InspectionSubItem =>
  check.Pictures ? { ...check, Pictures: recordsIn(check, 'Pictures') } : check

/** The form of an inspection comes parsed, or as the text of `Content` alone. */
function formOf({ Content, InspectionContent }: ServerTicket): InspectionContent {
  const form: unknown = InspectionContent ?? parseJson(Content ?? '')
  const parts: InspectionContent = Array.isArray(form) ? form.filter(isRecord) : []
  return parts.map(part => ({
    ...part,
    MainItems: recordsIn(part, 'MainItems').map(item => ({
      ...item,
      SubItems: recordsIn(item, 'SubItems').map(toCheck),
    })),
  }))
}

/** A log or a message as the screens read it. */
export const toLog = (log: TicketLog): TicketLog => ({
  ...log,
  Pictures: recordsIn(log, 'Pictures'),
})

/** Services send `null` among the records of a list: one would blank the whole page. */
function withoutGaps(order: ServerTicket): ServerTicket {
  const { Logs, ExecutorNames, BuildingNames } = order
  return {
    ...order,
    Assets: recordsIn(order, 'Assets'),
    Executors: recordsIn(order, 'Executors'),
    Documents: recordsIn(order, 'Documents').filter(({ DocumentName }) => DocumentName),
    // Without a list, they are still to be asked for.
    Logs: Logs && recordsIn(order, 'Logs').map(toLog),
    ExecutorNames: ExecutorNames?.filter(Boolean),
    BuildingNames: BuildingNames?.filter(Boolean),
  }
}

/** A work order as the service or this phone holds it, as the screens read it. */
export function toOrder(record: ServerTicket): ServerTicket {
  const order = withoutGaps(record)
  return order.TicketType === TICKET_TYPE.inspection
    ? { ...order, InspectionContent: formOf(order) }
    : order
}

/** Links from outside name an order: what is no number must not become a part of a path. */
export const isOrderId = (ticketId: string, fromHex = false): boolean =>
  (fromHex ? /^[\da-f]+$/i : /^\d+$/).test(ticketId)

/** The id by which this phone keeps the order. Some have more digits than a number holds. */
export const keptId = (ticketId: string, fromHex = false): string =>
  fromHex ? BigInt(`0x${ticketId}`).toString() : ticketId
