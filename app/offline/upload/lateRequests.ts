import { LONGEST } from '@/app/core/net/earlierRun'

/** How long a request can be on its way after its connection broke (ms). */
export const LATE = 30_000

/** Requests that broke off can reach the service all the same. */
export function createLateRequests() {
  const started = performance.now()
  /** How many changes of a ticket, each sent by itself, have not ended. */
  const underWay = new Map<string, number>()
  /** When a ticket's last request broke off; -Infinity once one was answered. */
  const brokeOff = new Map<string, number>()
  /** How often something of a ticket has left or been answered. */
  const turns = new Map<string, number>()
  const count = (counts: Map<string, number>, ticketId: string, more: number) =>
    counts.set(ticketId, (counts.get(ticketId) ?? 0) + more)

  function noteEnd(ticketId: string, isAnswered: boolean): void {
    count(turns, ticketId, 1)
    brokeOff.set(ticketId, isAnswered ? -Infinity : performance.now())
  }
  return {
    /** `isUnsure`: something of the ticket was sent, be it in an earlier run of the app. */
    mayArrive(ticketId: string, isUnsure: boolean): boolean {
      if (underWay.get(ticketId)) return true
      const time = brokeOff.get(ticketId)
      if (time !== undefined) return performance.now() - time < LATE
      return isUnsure && performance.now() - started < LONGEST
    },
    noteEnd,
    /** A change is sent by itself. None other goes before the answered function was told of its end. */
    noteDeparture(ticketId: string): (isAnswered: boolean) => void {
      count(turns, ticketId, 1)
      count(underWay, ticketId, 1)
      return isAnswered => {
        count(underWay, ticketId, -1)
        noteEnd(ticketId, isAnswered)
      }
    },
    /** The ticket is asked for. Answers whether nothing of it was sent since: else the answer is old. */
    noteQuestion(ticketId: string): () => boolean {
      const turn = turns.get(ticketId)
      return () => turns.get(ticketId) === turn
    },
  }
}
