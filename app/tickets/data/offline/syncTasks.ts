import {
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_LOG_UPDATE,
  type QueuedOperation,
} from './queuedOperation'
import type { OfflineSyncTask } from './syncSlice'
import { ticketCache } from './ticketCache'

type Json = Record<string, unknown>
const parse = (row: QueuedOperation) => JSON.parse(row.new_content || '{}') as Json

const logOperation = (row: QueuedOperation, kind: 1 | 2 | 3, log: Json) => ({
  OperationType: 5,
  Payload: { OperateTime: row.operation_time, OperationType: kind, TicketLogContent: log },
})

function statusOperation({ new_status, new_content, operation_time }: QueuedOperation) {
  if (String(new_status) === '3')
    // There is no place for a conclusion: a closing that has one stays, lest the text be lost.
    return new_content ? null : { OperationType: 4, Payload: { CloseDateTime: operation_time } }
  if (String(new_status) === '4')
    return { OperationType: 2, Payload: { AuthDateTime: operation_time } }
  return null
}

function contentOperation(row: QueuedOperation) {
  // What did not change is not there; a summary that was emptied is "".
  const { update, summary } = parse(row)
  const Payload = {
    UpdateDateTime: row.operation_time,
    TicketExecutionResult: update ? JSON.stringify(update) : undefined,
    Summary: summary,
  }
  return { OperationType: 3, Payload }
}

/** The upload form of one queued change of a work order; null where the service takes none. */
export function toUploadEntry(row: QueuedOperation) {
  switch (row.operation_type) {
    case 1:
      return statusOperation(row)
    case 2:
      return contentOperation(row)
    case TICKET_LOG_ADD: {
      const { TicketId, Content, Pictures, amap } = parse(row)
      return logOperation(row, 1, { TicketId, Content, Pictures, ...(amap as Json | undefined) })
    }
    case TICKET_LOG_UPDATE:
      return logOperation(row, 2, parse(row))
    case TICKET_LOG_DELETE:
      return logOperation(row, 3, parse(row))
    default:
      return null
  }
}

type Pictures = { readonly Images?: { readonly Value?: unknown } }
type TaskContent = {
  readonly ItemInfo?: {
    readonly InspectionInfoList?: readonly Pictures[]
    readonly LowVoltageConstantValueInfo?: Pictures
  }
}

/** Uploaded pictures travel as their storage keys alone. */
const toKey = (picture: unknown) =>
  typeof picture === 'object' && picture !== null
    ? (picture as { PictureId?: string }).PictureId
    : picture

function withKeys<T extends Pictures>(part: T): T {
  const value = part.Images?.Value
  if (!value || typeof value !== 'object') return part
  const keys = Array.isArray(value)
    ? value.map(toKey)
    : Object.fromEntries(Object.entries(value).map(([name, picture]) => [name, toKey(picture)]))
  return { ...part, Images: { ...part.Images, Value: keys } }
}

/** The changed tasks of a service ticket with every picture replaced by its storage key. */
function standardImageType(content: Readonly<Record<string, TaskContent>>) {
  const normalised = Object.entries(content).map(([key, task]) => {
    const info = task?.ItemInfo
    if (!info) return [key, task]
    const { InspectionInfoList: list, LowVoltageConstantValueInfo: constants } = info
    const ItemInfo = {
      ...info,
      InspectionInfoList: list?.map(withKeys),
      LowVoltageConstantValueInfo: constants && withKeys(constants),
    }
    return [key, { ...task, ItemInfo }]
  })
  return Object.fromEntries(normalised) as Readonly<Record<string, TaskContent>>
}

/** The upload form of a service ticket's one queued change. */
export function toServiceEntry(row: QueuedOperation) {
  const content = parse(row).content as Readonly<Record<string, TaskContent>> | undefined
  return {
    ticketId: row.ticket_id,
    status: row.new_status ? Number(row.new_status) : undefined,
    content: content && standardImageType(content),
  }
}

function groupByTicket(rows: readonly QueuedOperation[]): QueuedOperation[][] {
  const groups = new Map<string, QueuedOperation[]>()
  for (const row of rows) groups.set(row.ticket_id, [...(groups.get(row.ticket_id) ?? []), row])
  return [...groups.values()]
}

/** A change that has no upload form stays queued. */
function toUpload(rows: readonly QueuedOperation[], isService: boolean) {
  try {
    const sent = rows
      .map(row => ({ id: row.id, entry: isService ? toServiceEntry(row) : toUploadEntry(row) }))
      .filter(({ entry }) => entry !== null)
    return { data: sent.map(({ entry }) => entry!), rowIds: sent.map(({ id }) => id) }
  } catch (error) {
    // This ticket waits, since its later changes may need this one; the others are not held up.
    console.warn('A queued change cannot be read.', rows[0]?.ticket_id, error)
    return { data: [], rowIds: [] }
  }
}

/** What waits for the service: a task for each work order, and one for each logbook ticket. */
export async function querySyncTask(): Promise<OfflineSyncTask[]> {
  const orders = await ticketCache.getUnSyncTickets()
  const groups = [
    ...groupByTicket(orders).map(rows => ({ rows, isService: false })),
    ...(await ticketCache.getUnSyncServiceTickets()).map(row => ({ rows: [row], isService: true })),
  ]
  const tasks = groups.map(async ({ rows, isService }) => {
    const id = rows[0]!.ticket_id
    const table = isService ? 'service_tickets' : 'tickets'
    const beginTime = await ticketCache.getDownloadTimeByTicketId(id, table)
    return { id, beginTime, isService, ...toUpload(rows, isService) }
  })
  return (await Promise.all(tasks)).filter(task => task.data.length > 0)
}
