/*
 * Turns a plan, a day and an assignment into a finished ticket. makeTicket first builds the plain
 * record, then extrasOf adds a job sheet or a duration and attachments, and last tellHistory
 * writes the steps that led to the ticket's state. Both helpers read the record, so it has to
 * exist before they run. The assignment needs at least one executor, because the first one signs,
 * uploads and does the work.
 */
import dayjs from 'dayjs'
import type { HierarchyNode } from '../hierarchy'
import type { User } from '../users'
import { timeText } from '../workOrder'
import { INSPECTION_FORM, MAINTENANCE_FORM, makeJob } from './jobFlow'
import { asPerson, isoTime, note, toTicketAsset, type Ticket } from './ticket'
import { EVENT, isJob, STATE, TYPE } from './ticketCodes'
import type { TicketPlan } from './ticketRows'

/** Who and what a ticket is about. */
export type Assignment = {
  readonly id: string
  readonly logId: string
  readonly customerId: number
  readonly place: HierarchyNode
  readonly site: HierarchyNode
  readonly executors: readonly User[]
  readonly creator: User
}

const HOUR = 3_600_000

/** How a ticket came into its state. */
const PATHS = {
  [STATE.toDo]: [],
  [STATE.inProgress]: ['started'],
  [STATE.submitted]: ['started', 'submitted'],
  [STATE.rejected]: ['started', 'submitted', 'rejected'],
  [STATE.completed]: ['started', 'submitted', 'accepted'],
  [STATE.ignored]: ['ignored'],
} as const

const ATTACHMENTS = [
  { key: 'guide-transformer.pdf', name: '检修指导书.pdf' },
  { key: 'photo-breaker.png', name: '现场照片.png' },
  { key: 'checklist-transformer.txt', name: '停电检查表.txt' },
  { key: 'film-breaker.mp4', name: '跳闸录像.mp4' },
]

function extrasOf(ticket: Ticket, plan: TicketPlan, executor: User) {
  const { filled = 0, duration, hasAttachments } = plan
  // Tickets without a job carry only what their plan names, and null if it names neither; a
  // duration of 0 counts as not named.
  if (!isJob(ticket.ticketType)) {
    if (!duration && !hasAttachments) return null
    return {
      ...(duration && { duration: { unit: '1', value: duration } as const }),
      ...(hasAttachments && { attachments: ATTACHMENTS }),
    }
  }
  const { id: ticketId, ticketType, ticketState, startTime } = ticket
  const form = ticketType === TYPE.inspection ? INSPECTION_FORM : MAINTENANCE_FORM
  // The seed is the number in the last four digits of the id, so an id ending in 0042 gives 42 and
  // tickets differ in their readings.
  const jobFlow = makeJob(form, filled, Number(ticketId.slice(-4)), {
    pictureId: 'photo-panel.png',
    fileName: '现场.png',
    uploadUser: executor.name,
    uploadTime: startTime,
  })
  const signInfo = {
    ticketId,
    signFilePath: 'signature.png',
    signTime: startTime,
    signUserId: executor.id,
    signUserName: executor.name,
  }
  // A rejected job has no signature, although its history contains a submission.
  const isSigned = ticketState === STATE.submitted || ticketState === STATE.completed
  return { jobFlow, ...(isSigned && { signInfo }) }
}

/** Writes what has happened so far; none of it lies in the future, whatever time of day it is. */
function tellHistory(ticket: Ticket, plan: TicketPlan, assignment: Assignment) {
  const { log: content, photo, reason } = plan
  const { creator, executors, logId } = assignment
  const executor = executors[0]!
  // The longest path has three steps an hour apart, so starting at least three hours back keeps
  // the last one an hour behind the clock. At 09:00, a ticket planned for 08:00 starts at 06:00,
  // is submitted at 07:00 and accepted at 08:00.
  const begun = Math.min(dayjs(ticket.startTime).valueOf(), Date.now() - 3 * HOUR)
  note(ticket, creator, EVENT.created, null, ticket.createTime)
  PATHS[ticket.ticketState].forEach((event, index) => {
    const time = begun + index * HOUR
    // The creator rejects and accepts, the executor does the rest. A plan without a reason passes
    // undefined here, which `note` turns into null.
    if (event === 'rejected') note(ticket, creator, EVENT.rejected, reason, time)
    else note(ticket, event === 'accepted' ? creator : executor, EVENT[event], null, time)
    // Only a start brings a log, so a plan that is still to do or was ignored gets none, even if
    // it has a text for one. Noting it here, half an hour after the start and before the next
    // step, keeps the history in order of time.
    if (event !== 'started' || !content) return
    const createTime = timeText(time + HOUR / 2)
    const pictures = photo ? [{ key: photo, name: photo }] : []
    const log = { id: logId, ticketId: ticket.id, content, pictures, createTime }
    ticket.ticketLogs = [{ ...asPerson(executor), ...log }]
    note(ticket, executor, EVENT.logAdded, null, createTime)
  })
}

/** `day` is midnight of the day on which it begins. */
export function makeTicket(plan: TicketPlan, day: dayjs.Dayjs, assignment: Assignment): Ticket {
  const { ticketType, ticketState, title, content } = plan
  const { id, customerId, place, site, executors, creator } = assignment
  // Gives local time as text with the seconds at zero; `days` moves the date, so '17:00' with 1 is
  // five in the afternoon of the day after.
  const at = (time: string, days = 0) => `${day.add(days, 'day').format('YYYY-MM-DD')} ${time}:00`
  const ticket: Ticket = {
    id,
    ticketCode: `GD${day.format('YYMMDD')}${id.slice(-4)}`,
    customerId,
    ticketType,
    ticketState,
    title,
    content,
    sysClass: '6',
    ownerId: ticketType === TYPE.alarm ? `AL${id}` : '',
    objectId: String(site.id),
    objectType: site.templateId,
    startTime: at(plan.from),
    endTime: at(plan.to, plan.days),
    assets: [toTicketAsset(place, site)],
    executors: executors.map(asPerson),
    extensionProperties: null,
    createUser: creator.id,
    createUserName: creator.realName,
    createTime: isoTime(day.subtract(8, 'hour')),
    ticketLogs: [],
    ticketOperateLogs: [],
  }
  ticket.extensionProperties = extrasOf(ticket, plan, executors[0]!)
  tellHistory(ticket, plan, assignment)
  return ticket
}
