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

/** How a write is recognised at the service, where no answer to it came. */
export type Traces<T = unknown> = {
  readonly find: Find<T>
  /**
   * For something new, whose words may change between two tries: an earlier try has arrived, and this
   * gives it the present words.
   */
  readonly amend?: (found: T) => Promise<T>
  /** Taken up again after the app's end: nobody knows here any more what was sent. It looks first. */
  readonly isResumed?: boolean
  /** With `isResumed` and `amend`: looks for the words in which it may have been sent then. */
  readonly sentThen?: readonly Find<T>[]
}

type Write<T> = Traces<T> & {
  /** The same at each try of the same work, and another one for other work: no time of a tap. */
  readonly key: string
  readonly send: () => Promise<T>
}

/** What was sent and got no answer: the service may have done it, or may still do it. */
type Doubt<T> = {
  readonly request: Promise<unknown>
  isOnItsWay: boolean
  /** Each has looked for one try. */
  finds: readonly Find<T>[]
  /** How long the next look may take (ms): a slow list would never come otherwise. */
  patience: number
}

const LOOK_PATIENCE = 10_000
const GATEWAY_GAVE_UP = [502, 504]

/** What an earlier run of the app may have sent. */
const forgotten = <T>(finds: readonly Find<T>[] = []): Doubt<T> => ({
  request: Promise.resolve(),
  isOnItsWay: mayStillArrive(),
  finds,
  patience: LOOK_PATIENCE,
})

/** By user and piece of work. They end with the app: what resumes then says so by `isResumed`. */
const doubts = new Map<string, Doubt<never>>()
const doubtOf = <T>(work: string) => doubts.get(work) as Doubt<T> | undefined

let lastWork = 0
/** A number for something new that a form makes: its key, whatever its words become. */
export const newWork = (): string => `${Date.now()}-${(lastWork += 1)}`

/** The request may have reached the service all the same. */
const isUnanswered = (error: unknown): boolean =>
  error instanceof Error || (isRecord(error) && GATEWAY_GAVE_UP.includes(Number(error.httpStatus)))

const maybeDone = () => ({ message: localStr('app_maybe_done') })

/** What is asked while a try is in doubt. Without an answer the user reads that it may be done. */
const askInDoubt = <R>(answer: Promise<R>, patience?: number): Promise<R> =>
  inTime(answer, patience).catch(error => {
    // Such as an ended session, which has its own way.
    if (!isUnanswered(error)) throw error
    console.warn('Nobody knows whether a change was made.', error)
    throw maybeDone()
  })

function look<T>(doubt: Doubt<T>, find: Find<T>): Promise<T | undefined> {
  const { patience } = doubt
  doubt.patience = patience * 2
  return askInDoubt(find(), patience)
}

/** The present words are sought first: they need no change. */
async function findEarlier<T>(doubt: Doubt<T>, { find, amend }: Traces<T>) {
  const found = await look(doubt, find)
  if (found !== undefined || !amend) return found
  for (const findOlder of doubt.finds) {
    const older = await look(doubt, findOlder)
    if (older === undefined) continue
    // Should the answer to this get lost, the next try knows both.
    doubt.finds = [find, ...doubt.finds]
    return askInDoubt(amend(older))
  }
  return undefined
}

/** What is sent is in doubt from its departure on, and until its answer. */
function depart<T>(work: string, { send, find }: Write<T>, earlier?: Doubt<T>) {
  const answer = send()
  const doubt: Doubt<T> = {
    request: answer.catch(() => undefined),
    isOnItsWay: true,
    finds: [find, ...(earlier?.finds ?? [])],
    patience: earlier?.patience ?? LOOK_PATIENCE,
  }
  doubts.set(work, doubt as Doubt<never>)
  answer
    .catch(error => {
      // A late success reaches nobody, and so stays in doubt: the next try finds it.
      if (!isUnanswered(error) && doubts.get(work) === doubt) doubts.delete(work)
    })
    .finally(() => (doubt.isOnItsWay = false))
  return { answer, doubt }
}

/** On a slow line the answer may come before what is found: whichever is first. */
function answerOrFound<T>(answer: Promise<T>, found: Promise<T | undefined>) {
  const late = answer.then(
    result => ({ result }),
    error => (isUnanswered(error) ? new Promise<never>(() => {}) : Promise.reject(error)),
  )
  return Promise.race([late, found.then(result => (result === undefined ? undefined : { result }))])
}

/**
 * Sends a write. Where no answer comes, it looks at what the service holds before the user hears
 * anything: what is there counts as done. What is not there may still arrive, and stays in doubt: the
 * next try waits for the request of the last one, looks, and sends only what it does not find.
 */
export async function sureWrite<T>(write: Write<T>): Promise<T> {
  if (!isConnected()) throw new Error(NETWORK_FAILURE)
  const work = `${userIdOf(secureStore.getUser())} ${write.key}`
  const session = sessionEpoch()
  const end = (result: T) => {
    // After the session's end the screen does not hear of it: the next try has to find it.
    if (session === sessionEpoch()) doubts.delete(work)
    return result
  }

  const earlier = doubtOf<T>(work) ?? (write.isResumed ? forgotten(write.sentThen) : undefined)
  if (earlier) {
    await inTime(earlier.request).catch(() => undefined)
    const found = await findEarlier(earlier, write)
    if (found !== undefined) return end(found)
    if (earlier.isOnItsWay) throw maybeDone()
  }

  const { answer, doubt } = depart(work, write, earlier)
  try {
    return end(await inTime(answer))
  } catch (error) {
    if (!isUnanswered(error)) throw error
    const done = await answerOrFound(answer, look(doubt, write.find))
    if (done) return end(done.result)
    throw doubt.isOnItsWay ? maybeDone() : error
  }
}
