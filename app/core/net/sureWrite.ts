import { isRecord } from '@/app/core/common/json'
import { isConnected } from '@/app/core/session/reachability'
import { secureStore } from '@/app/core/session/secureStore'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { userIdOf } from '@/app/core/session/userRecord'
import { localStr } from '@/app/core/texts/localization'
import { NETWORK_FAILURE } from '@/platform/networkFailure'
import { mayStillArrive } from './earlierRun'
import { inTime } from './inTime'

/** Answers what the service holds of a piece of work; undefined where it has nothing of it. */
export type Find<T = unknown> = () => Promise<T | undefined>

/** For a write without an answer: how to find at the service whether it was done. */
export type Traces<T = unknown> = {
  readonly find: Find<T>
  /**
   * For something new that the user may change between two tries: if an earlier try has arrived, this
   * changes `found` into what the user wants now.
   */
  readonly amend?: (found: T) => Promise<T>
  /** An earlier run of the app may have sent this already: look before sending. */
  readonly isResumed?: boolean
  /** With `isResumed` and `amend`: finds each form in which the earlier run may have sent it. */
  readonly sentThen?: readonly Find<T>[]
}

type Write<T> = Traces<T> & {
  /** Names the piece of work: the same at each try, so without the time of the tap. */
  readonly key: string
  readonly send: () => Promise<T>
}

/** What was sent and got no answer: the service may have done it, or may still do it. */
type Doubt<T> = {
  /** The last that was sent. */
  request: Promise<unknown>
  isOnItsWay: boolean
  /** An `amend` is on its way: it would change whatever is found before it arrives. */
  isChanging?: boolean
  /** One for each try. */
  finds: readonly Find<T>[]
}

const LOOK_PATIENCE = 10_000
const LONGEST_LOOK = 80_000
const GATEWAY_GAVE_UP = [502, 504]

/** Whether the service has it by now. Where nobody says so in time, it counts as missing. */
export const isFound = (find: Find, patience = LOOK_PATIENCE): Promise<boolean> =>
  inTime(find(), patience).then(
    found => found !== undefined,
    () => false,
  )

/** What an earlier run of the app may have sent. */
const forgotten = <T>(finds: readonly Find<T>[] = []): Doubt<T> => ({
  request: Promise.resolve(),
  isOnItsWay: mayStillArrive(),
  finds,
})

/** By user and piece of work. They are lost when the app ends, which is what `isResumed` is for. */
const doubts = new Map<string, Doubt<never>>()
const doubtOf = <T>(work: string) => doubts.get(work) as Doubt<T> | undefined

/**
 * By the same: how long the next look may take (ms). It grows when a look has run out of time, for slow
 * lists, also where the doubt itself is of an earlier run.
 */
const patiences = new Map<string, number>()

/** Settles when no write, of whatever screen, is on its way any more: after two minutes at most. */
export const untilRequestsEnd = (): Promise<unknown> =>
  Promise.all([...doubts.values()].map(({ request }) => request))

let lastWork = 0
/** Names something new that a form creates; it stays the same when the user changes the form. */
export const newWork = (): string => `${Date.now()}-${(lastWork += 1)}`

/** The request may have reached the service all the same. */
const isUnanswered = (error: unknown): boolean =>
  error instanceof Error || (isRecord(error) && GATEWAY_GAVE_UP.includes(Number(error.httpStatus)))

const maybeDone = () => ({ message: localStr('app_maybe_done') })

/** For requests while a write is in doubt: without an answer, the user reads that it may be done. */
const askInDoubt = <R>(answer: Promise<R>, patience?: number): Promise<R> =>
  inTime(answer, patience).catch(error => {
    // A refusal, such as an ended session, passes as it is.
    if (!isUnanswered(error)) throw error
    console.warn('Nobody knows whether a change was made.', error)
    throw maybeDone()
  })

function look<T>(work: string, find: Find<T>): Promise<T | undefined> {
  const patience = patiences.get(work) ?? LOOK_PATIENCE
  const doubt = doubts.get(work)
  const grow = () => {
    // The answer itself may have come meanwhile.
    if (doubts.get(work) === doubt) patiences.set(work, Math.min(2 * patience, LONGEST_LOOK))
  }
  const timer = setTimeout(grow, patience)
  return askInDoubt(find(), patience).finally(() => clearTimeout(timer))
}

/** First looks for what the user wants now, which needs no `amend`. */
async function findEarlier<T>(work: string, doubt: Doubt<T>, { find, amend }: Traces<T>) {
  const found = await look(work, find)
  if (found !== undefined || !amend) return found
  for (const findOlder of doubt.finds) {
    const older = await look(work, findOlder)
    if (older === undefined) continue
    const change = amend(older)
    // If its answer gets lost, the next try has to wait for it, and look for both forms.
    doubt.finds = [find, ...doubt.finds]
    doubt.request = change.catch(() => undefined).finally(() => (doubt.isChanging = false))
    doubt.isChanging = true
    doubt.isOnItsWay = false
    doubts.set(work, doubt as Doubt<never>)
    return askInDoubt(change)
  }
  return undefined
}

/** Sends the write. It is in doubt until its answer comes. */
function depart<T>(work: string, { send, find }: Write<T>, earlier?: Doubt<T>) {
  const answer = send()
  const doubt: Doubt<T> = {
    request: answer.catch(() => undefined),
    isOnItsWay: true,
    finds: [find, ...(earlier?.finds ?? [])],
  }
  doubts.set(work, doubt as Doubt<never>)
  answer
    .catch(error => {
      // After a late success the doubt stays, so that the next try looks and finds it.
      if (!isUnanswered(error) && doubts.get(work) === doubt) doubts.delete(work)
    })
    .finally(() => (doubt.isOnItsWay = false))
  return { answer, doubt }
}

/** Takes the late answer or the find, whichever comes first. */
function answerOrFound<T>(answer: Promise<T>, found: Promise<T | undefined>) {
  const late = answer.then(
    result => ({ result }),
    error => (isUnanswered(error) ? new Promise<never>(() => {}) : Promise.reject(error)),
  )
  return Promise.race([late, found.then(result => (result === undefined ? undefined : { result }))])
}

/**
 * Sends a write so that it is done once, even if its answer gets lost. Without an answer, `find` looks
 * at the service: what is found counts as done. What is not found may still arrive, so it stays in
 * doubt. The next try then waits for the earlier request, looks again, and sends only if nothing is
 * found.
 */
export async function sureWrite<T>(write: Write<T>): Promise<T> {
  if (!isConnected()) throw new Error(NETWORK_FAILURE)
  const work = `${userIdOf(secureStore.getUser())} ${write.key}`
  const session = sessionEpoch()
  const end = (result: T) => {
    // After the session's end the screen does not hear of it: the next try has to find it.
    if (session === sessionEpoch()) {
      doubts.delete(work)
      patiences.delete(work)
    }
    return result
  }

  const earlier = doubtOf<T>(work) ?? (write.isResumed ? forgotten(write.sentThen) : undefined)
  if (earlier) {
    await inTime(earlier.request).catch(() => undefined)
    if (earlier.isChanging) throw maybeDone()
    // A request that ends during the look may have arrived behind it.
    const { isOnItsWay } = earlier
    const found = await findEarlier(work, earlier, write)
    if (found !== undefined) return end(found)
    if (isOnItsWay) throw maybeDone()
  }

  const { answer, doubt } = depart(work, write, earlier)
  try {
    return end(await inTime(answer))
  } catch (error) {
    if (!isUnanswered(error)) throw error
    const done = await answerOrFound(answer, look(work, write.find))
    if (done) return end(done.result)
    throw doubt.isOnItsWay ? maybeDone() : error
  }
}
