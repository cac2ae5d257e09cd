import { LONGEST } from '@/app/core/net/earlierRun'

/** How long a request can be on its way after its connection broke (ms). */
export const LATE = 30_000

/** Requests that broke off can reach the service all the same. */
export function createLateRequests() {
  const started = performance.now()
  /** When a ticket's last request broke off; -Infinity once one was answered. */
  const brokeOff = new Map<string, number>()
  /** How often something of a ticket has left or been answered. */
  const turns = new Map<string, number>()
  const note = (ticketId: string, time: number) => {
    brokeOff.set(ticketId, time)
    turns.set(ticketId, (turns.get(ticketId) ?? 0) + 1)
  }
  return {
    /** `isUnsure`: something of the ticket was sent, be it in an earlier run of the app. */
    mayArrive(ticketId: string, isUnsure: boolean): boolean {
      const time = brokeOff.get(ticketId)
      if (time !== undefined) return performance.now() - time < LATE
      return isUnsure && performance.now() - started < LONGEST
    },
    noteEnd: (ticketId: string, isAnswered: boolean) =>
      note(ticketId, isAnswered ? -Infinity : performance.now()),
    /** None other goes before this one has ended. */
    noteDeparture: (ticketId: string) => note(ticketId, Infinity),
    /** The ticket is asked for. Answers whether nothing of it was sent since: else the answer is old. */
    noteQuestion(ticketId: string): () => boolean {
      const turn = turns.get(ticketId)
      return () => turns.get(ticketId) === turn
    },
  }
}
