import type { Id } from '@/app/core/common/id'
import { isRecord, parseJson } from '@/app/core/common/json'
import { secureStore } from '@/app/core/session/secureStore'
import type { CurrentCustomer } from '@/app/core/session/secureStoreCustomer'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { userIdOf } from '@/app/core/session/userRecord'
import { keepSame } from '@/app/core/common/keepSame'
import type { ApiRequest } from './networkClient'
import { md5Hex } from './signature'

/** The last answers, by request, user and customer. They end with the session they were for. */
let answers = new Map<string, unknown>()
let session = sessionEpoch()

function presentAnswers(): Map<string, unknown> {
  if (session !== sessionEpoch()) {
    answers = new Map()
    session = sessionEpoch()
  }
  return answers
}

/** What the store holds from earlier starts counts no more than memory once that was forgotten. */
let readsStore = true

/** After an answer that could not be drawn: the next requests show nothing but fresh ones. */
export function forgetAnswers(): void {
  answers = new Map()
  readsStore = false
}

/** Their answers outlive the process, so that a screen has something to show offline. */
const STORED_FAMILIES = ['/getDashboardDesignList', '/common/']

type Asker = { readonly userId?: Id; readonly customerId?: Id }

const byName = ([a]: [string, unknown], [b]: [string, unknown]) => (a < b ? -1 : 1)

/** Two bodies that differ only in the order of their fields ask for the same. */
const sortFields = (_name: string, value: unknown) =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).sort(byName)) : value

export function cacheKey({ url, verb, body }: ApiRequest, asker: Asker): string {
  const currentuserid = String(asker.userId ?? 'none')
  const record = { currentuserid, customerId: asker.customerId, ...(body as object | undefined) }
  return md5Hex(url + verb + JSON.stringify(record, sortFields))
}

async function readStored(key: string): Promise<unknown> {
  const text = await secureStore.getItem(key)
  return text === null ? undefined : guard(parseJson(text))
}

/**
 * An answer is handed out again and again, so nobody may write into it. Freezing it in development
 * finds a writer at once and costs the user nothing; a copy for every replay would draw a list of
 * thousands anew although nothing has changed.
 */
export function guard<T>(answer: T): T {
  if (__DEV__ && typeof answer === 'object' && answer !== null && !Object.isFrozen(answer)) {
    Object.freeze(answer)
    Object.values(answer).forEach(guard)
  }
  return answer
}

/** More than anybody comes back to. */
const MOST = 500

/** The newest stand last, and the oldest make room. */
function putLast(remembered: Map<string, unknown>, key: string, answer: unknown): void {
  remembered.delete(key)
  remembered.set(key, answer)
  if (remembered.size > MOST) remembered.delete(remembered.keys().next().value!)
}

const isOfStoredFamily = ({ url }: ApiRequest) =>
  STORED_FAMILIES.some(family => url.includes(family))

/** What is remembered of earlier answers to one request of the present user. */
export function answerMemory(
  request: ApiRequest,
  customer: CurrentCustomer | null,
  isStored = isOfStoredFamily(request),
) {
  const userId = userIdOf(secureStore.getUser())
  const key = cacheKey(request, { userId, customerId: customer?.Id })
  const remembered = presentAnswers()

  return {
    /** Hands over the last answer: at once from memory, a moment later from the store, or never. */
    recall(onAnswer: (answer: unknown) => void): void {
      if (remembered.has(key)) return onAnswer(remembered.get(key))
      if (!isStored || !readsStore) return
      void readStored(key).then(stored => {
        if (stored === undefined) return
        // The same request, sent twice, may have been answered meanwhile.
        if (!remembered.has(key)) remembered.set(key, stored)
        onAnswer(remembered.get(key))
      })
    },
    remember(answer: unknown): void {
      const before = remembered.get(key)
      const next = isStored ? keepSame(before, answer) : answer
      putLast(remembered, key, next)
      // The tree of a large customer has megabytes, and seldom changes.
      if (isStored && next !== before) void secureStore.setItem(key, JSON.stringify(next ?? null))
    },
  }
}
