import type { ServiceTicket } from '@/app/offline/records/logbookRecords'
import { contentOf, type QueuedOperation } from './queuedOperation'
import type { Fields } from './recordForms'
import { withSentPictures } from './upload/queuedPictures'

type Pictures = { readonly Images?: { readonly Value?: unknown } }
type TaskContent = {
  readonly ItemInfo?: {
    readonly InspectionInfoList?: readonly Pictures[]
    readonly LowVoltageConstantValueInfo?: Pictures
  }
}
type Tasks = Readonly<Record<string, TaskContent>>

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

/** The changed tasks with every picture replaced by its storage key. */
function standardImageType(content: Tasks): Tasks {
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
  return Object.fromEntries(normalised) as Tasks
}

/**
 * Changed tasks as the service takes them with a connection, their pictures sent ahead. Null when one
 * did not arrive: then nothing may be sent.
 */
export async function readyTasks(
  content: NonNullable<ServiceTicket['Content']>,
): Promise<Tasks | null> {
  const sent = await withSentPictures(content as Tasks)
  return sent && standardImageType(sent)
}

const NOT_BEGUN = 1

/**
 * The one queued row of a logbook ticket in the form in which the service takes it. It begins a ticket
 * only once: `held` is the ticket's status there.
 */
export function toLogbookEntry(row: QueuedOperation, held: number | undefined) {
  const content = contentOf(row).content as Tasks | undefined
  return {
    ticketId: row.ticket_id,
    status: row.new_status && held === NOT_BEGUN ? Number(row.new_status) : undefined,
    content: content && standardImageType(content),
  }
}

/** Whether others have changed a task since this phone got its copy, and not to what the user made of it. */
export function isChangedByOthers(held: Fields | null, now: Fields, mine: Tasks = {}): boolean {
  const before = held?.Content as Tasks | undefined
  const present = now.Content as Tasks | undefined
  const textOf = (task: unknown) => JSON.stringify(task)
  return Object.entries(mine).some(([key, task]) => {
    const text = textOf(present?.[key])
    return before !== undefined && text !== textOf(before[key]) && text !== textOf(task)
  })
}
