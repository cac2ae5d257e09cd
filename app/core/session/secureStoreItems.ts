import { parseJson } from '@/app/core/common/json'
import { readSecret, removeSecret, writeSecret } from '@/platform/secureStore'

const queues = new Map<string, Promise<void>>()

/** Keys with the queue of another one: the phone must never hold a session without its user. */
const FOLLOWS: Readonly<Record<string, string>> = { TOKENKEY: 'USERINFO' }

/** Steps on one key happen in the order of the calls: a removal wins over a write before it. */
function inTurn<T>(item: string, step: () => Promise<T>): Promise<T> {
  const key = FOLLOWS[item] ?? item
  const done = (queues.get(key) ?? Promise.resolve()).then(step)
  const settled = done.then(
    () => {},
    () => {},
  )
  queues.set(key, settled)
  void settled.then(() => {
    if (queues.get(key) === settled) queues.delete(key)
  })
  return done
}

const FIRST_PAUSE = 100
const LONGEST_PAUSE = 5000

/**
 * Null when the key holds nothing. A store that can't be read is asked again until it answers:
 * taken for an empty one, it would log the user out, or send their session to another host.
 */
export async function getItem(key: string): Promise<string | null> {
  for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    try {
      return await inTurn(key, () => readSecret(key))
    } catch (error) {
      console.warn(`Could not read "${key}" from the secure store.`, error)
      await new Promise(resolve => setTimeout(resolve, pause))
    }
  }
}

export const setItem = (key: string, value: string): Promise<void> =>
  inTurn(key, () => writeSecret(key, value))

export const removeItem = (key: string): Promise<void> => inTurn(key, () => removeSecret(key))

/** What is no JSON text counts as nothing stored. */
export function parseRecord<T>(text: string): T | null {
  const value = parseJson(text)
  return typeof value === 'object' ? (value as T | null) : null
}

/** A stored value that stays in memory once it is known. */
export function heldItem<T>(key: string, parse: (text: string) => T | null) {
  let held: T | null = null
  let changes = 0

  async function read(): Promise<T | null> {
    if (held !== null) return held
    const asked = changes
    const text = await getItem(key)
    // Set or removed while the store was answering: its answer is out of date.
    if (asked !== changes) return read()
    held ??= text === null ? null : parse(text)
    return held
  }

  return {
    /** What memory holds, without asking the store. */
    peek: () => held,
    read,
    write(value: T | null, text: string): Promise<void> {
      changes += 1
      held = value
      return setItem(key, text)
    },
    remove(): Promise<void> {
      changes += 1
      held = null
      return removeItem(key)
    },
  }
}
