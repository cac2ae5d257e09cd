import { isRecord } from '@/app/core/common/json'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { localStr } from '@/app/core/texts/localization'

/** Answers what the service holds of a piece of work; undefined where it has nothing of it. */
export type Find<T = unknown> = () => Promise<T | undefined>

type Write<T> = {
  /** The same at each try of the same work. */
  readonly key: string
  readonly send: () => Promise<T>
  readonly find: Find<T>
}

/** Pieces of work that the service may have done, with the session they were sent in. */
const unsure = new Map<string, number>()

const GATEWAY_GAVE_UP = [502, 504]

/** The request may have reached the service all the same. */
const isUnanswered = (error: unknown): boolean =>
  error instanceof Error || (isRecord(error) && GATEWAY_GAVE_UP.includes(Number(error.httpStatus)))

/**
 * Sends a write. Where no answer comes, it looks at what the service holds before the user hears
 * anything: what is there counts as done. Without an answer to that either, the next try looks first.
 */
export async function sureWrite<T>({ key, send, find }: Write<T>): Promise<T> {
  const look = async () => {
    const found = await find().catch(error => {
      unsure.set(key, sessionEpoch())
      // Such as an ended session, which has its own way.
      if (!isUnanswered(error)) throw error
      console.warn('Nobody knows whether a change was made.', error)
      throw { message: localStr('app_maybe_done') }
    })
    unsure.delete(key)
    return found
  }

  if (unsure.get(key) === sessionEpoch()) {
    const found = await look()
    if (found !== undefined) return found
  }
  try {
    return await send()
  } catch (error) {
    if (!isUnanswered(error)) throw error
    const found = await look()
    if (found === undefined) throw error
    return found
  }
}
