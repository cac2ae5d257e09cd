import type { Id } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'
import type { Show } from '@/app/core/common/useAnswer'
import { inTime } from '@/app/core/net/inTime'
import { isConnected } from '@/app/core/session/reachability'
import { ticketCache } from '@/app/offline/ticketCache'
import { PATIENCE, PAUSE } from '@/app/offline/upload/keepAndSend'
import { needsUser } from '@/app/offline/upload/ticketSync'
import { workOrderSync } from '@/app/offline/workOrderSync'

/** Orders whose last question got no answer in time, though there is a connection. */
const unanswered = new Set<string>()

/** The service itself has said nothing; a gateway may have given up. */
const isUnanswered = (failure: unknown): boolean =>
  failure instanceof Error || (isRecord(failure) && Number(failure.httpStatus) > 500)

/** The network is there, and carries no answer. Work that waits for the user has got one since. */
export function isSilent(id: Id): boolean {
  const task = workOrderSync.state.get().tasks.get(String(id))
  return unanswered.has(String(id)) && !(task && needsUser(task))
}

/** Work on the order waits here: the service could not show it yet, nor take more before that. */
export const isQueued = (id: Id): Promise<boolean> => ticketCache.isTicketUpdatedInCache(id)

/**
 * Whether what is done to the order now is kept on this phone until the service can take it: the same
 * as its screen shows.
 */
export async function worksOffline(id: Id): Promise<boolean> {
  if (!(await ticketCache.isTicketInCache(id))) return false
  return !isConnected() || isSilent(id) || isQueued(id)
}

type Question<T> = {
  /** Of the order that it is about. */
  readonly id: string
  readonly ask: () => Promise<T>
  /** The answer as this phone has it; null where it has none. */
  readonly readHeld: () => Promise<T | null>
  /** Of the screen that waits, if one does. */
  readonly show?: Show<T>
}

/**
 * What the service has on an order or, where it gives no answer in time, this phone. A screen shows
 * that meanwhile, and the service is asked on until it answers.
 */
export async function newestOrHeld<T>({ id, ask, readHeld, show }: Question<T>): Promise<T> {
  if (!isConnected() || (await isQueued(id))) {
    const held = await readHeld()
    if (held) return held
  }
  for (;;) {
    const asked = ask().then(answer => {
      unanswered.delete(id)
      return answer
    })
    try {
      return await inTime(asked, PATIENCE)
    } catch (failure) {
      if (!isUnanswered(failure)) throw failure
    }
    const held = await readHeld()
    if (!held) return asked
    unanswered.add(id)
    if (!show?.(() => held, 'ready')) return held
    try {
      return await asked
    } catch (failure) {
      if (!isUnanswered(failure)) throw failure
    }
    await new Promise(resolve => setTimeout(resolve, PAUSE))
    // Whoever has left the screen asks no more.
    if (!show(shown => shown, 'ready')) return held
  }
}
