/*
 * Plays the ticket service in memory. Single calls become batches of one entry, so that all of a
 * user's changes go through sync and obey the same rules. A broken rule throws, and answer turns
 * that into an error code. Accepted changes leave an operate log, and steps are also listed in
 * taken, from which judge can tell lost work from doubled.
 */
import { SYNC_OPERATION } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import type { toSyncOperation } from '@/modules/abnormal-ticket/sync/syncOperations'
import { STATE } from '@/modules/ticket-kit/records/codes'
import type { OperateLog } from '@/modules/ticket-kit/records/records'

type Operation = ReturnType<typeof toSyncOperation>
type Log = NonNullable<AbnormalTicket['ticketLogs']>[number]
/** A ticket as the stand-in for the service keeps it. */
export type CloudTicket = Omit<AbnormalTicket, 'ticketLogs' | 'ticketOperateLogs'> & {
  ticketState: number
  ticketLogs: Log[]
  ticketOperateLogs: OperateLog[]
  /** How often each change of state was taken. */
  taken: number[]
}

export const ME = { userId: 7, userName: 'Li' }
export const COLLEAGUE = { userId: 8, userName: 'Wu' }
/** Logs with this in their text are never taken. */
export const UNWANTED = 'unwanted'

/**
 * A step is refused unless the ticket is in one of the states on the left. A start that is sent
 * twice therefore fails the second time, as the ticket is already in progress. No step leads to
 * rejected: only interfere does.
 */
const STEPS: Readonly<Record<number, readonly [from: readonly number[], to: number]>> = {
  [SYNC_OPERATION.start]: [[STATE.toDo], STATE.inProgress],
  [SYNC_OPERATION.submit]: [[STATE.inProgress, STATE.rejected], STATE.submitted],
  [SYNC_OPERATION.approve]: [[STATE.submitted], STATE.completed],
  [SYNC_OPERATION.ignore]: [[STATE.toDo], STATE.ignored],
}

function need(holds: unknown, why: string): asserts holds {
  if (!holds) throw new Error(why)
}

/** The service of the ticket tab, as strict as the real one. `timeText` is its own clock. */
export function createCloud(timeText: () => string, isPartial: boolean) {
  const tickets = new Map<string, CloudTicket>()
  let fileCount = 0
  // The first new log gets 100000000000001. Numbers of this size are still exact, so each id is a
  // different text.
  let lastId = 100_000_000_000_000

  function note(ticket: CloudTicket, user: typeof ME, operationType: number) {
    ticket.ticketOperateLogs.unshift({ ...user, operationType, createTime: timeText() })
  }

  // Type 1 adds a log, 3 removes it, and any other replaces the fields that were sent. The text is
  // checked first, so a refused log has changed nothing.
  function takeLog(ticket: CloudTicket, log: NonNullable<Operation['ticketLog']>) {
    const { operationType, ...content } = log
    need(!content.content?.includes(UNWANTED), 'This text is not allowed.')
    const place = ticket.ticketLogs.findIndex(held => held.id === content.id)
    if (operationType === 1) {
      lastId += 1
      const createTime = timeText()
      // User, id and time come after the sent content and override it. The same log added twice
      // thus becomes two logs with different ids, which judge can count as doubled.
      ticket.ticketLogs.unshift({ ...content, ...ME, id: String(lastId), createTime } as Log)
    } else {
      // Editing or removing needs a log that is still held, so removing the same one twice is
      // refused.
      need(place >= 0, 'There is no such log.')
      if (operationType === 3) ticket.ticketLogs.splice(place, 1)
      else ticket.ticketLogs[place] = { ...ticket.ticketLogs[place]!, ...content } as Log
    }
    note(ticket, ME, 20)
  }

  function takeStep(ticket: CloudTicket, step: number) {
    const [from, to] = STEPS[step]!
    need(from.includes(ticket.ticketState), 'The state of the ticket does not allow it.')
    ticket.ticketState = to
    ticket.taken.push(to)
    note(ticket, ME, to + 2)
  }

  // The whole batch goes to the ticket of its first entry; the ticket ids of the others are not
  // looked at.
  function sync(operations: readonly Operation[]) {
    const held = tickets.get(operations[0]!.ticketId)!
    // Some services keep what came before the entry that they refuse.
    const ticket = isPartial ? held : structuredClone(held)
    // Entries build on each other: start and then submit passes for a ticket that is to do, the
    // reverse fails. If a start is followed by a refused log, a partial service leaves the ticket
    // in progress, while the other still holds it as to do.
    for (const { operationType, ticketLog } of operations) {
      // An entry with a log counts as a log change, whatever its own operationType says; the log
      // carries a type of its own.
      if (ticketLog) takeLog(ticket, ticketLog)
      else takeStep(ticket, operationType!)
    }
    // Reached only when no entry was refused. Until then a service that is not partial has changed
    // just its copy.
    tickets.set(ticket.id, ticket)
  }

  function take(path: string, body: Readonly<Record<string, never>>): unknown {
    const { id: ticketId, logId, content, pictures } = body
    const log = { id: logId, ticketId, content, pictures }
    const takeOne = (operation: object) => sync([{ ticketId, ...operation } as never])
    switch (path) {
      case 'ticket/detail':
        return tickets.get(ticketId!)
      case 'ticket/syncTicket':
        return sync(body as never)
      case 'ticket/start':
        return takeOne({ operationType: SYNC_OPERATION.start })
      case 'ticket/submit':
        return takeOne({ operationType: SYNC_OPERATION.submit })
      case 'ticket/addLog':
        return takeOne({ ticketLog: { ...log, operationType: 1 } })
      case 'ticket/editLog':
        return takeOne({ ticketLog: { ...log, operationType: 2 } })
      case 'ticket/removeLog':
        return takeOne({ ticketLog: { ...log, operationType: 3 } })
      // Any other path is answered like an upload, with a new key each time: key-0, key-1 and so
      // on.
      default: {
        const key = `key-${fileCount}`
        fileCount += 1
        return { key }
      }
    }
  }

  return {
    tickets,
    /** A colleague sends a submitted ticket back, or changes something about another. */
    interfere(ticketId: string) {
      const ticket = tickets.get(ticketId)!
      // Read before the state changes, because the note below depends on what it was. The
      // rejection is not added to taken, which is compared with the user's own steps.
      const isSubmitted = ticket.ticketState === STATE.submitted
      if (isSubmitted) ticket.ticketState = STATE.rejected
      note(ticket, COLLEAGUE, isSubmitted ? 34 : 11)
    },
    answer(path: string, body: Readonly<Record<string, never>>): object {
      try {
        return { code: '0', data: take(path, body) }
      } catch (error) {
        return { code: 'E0001', msg: (error as Error).message }
      }
    },
  }
}
