import { parseJson } from '@/app/core/common/json'
import { readSecret, removeSecret, writeSecret } from '@/platform/secureStore'

const queues = new Map<string, Promise<void>>()

/** Steps on one key happen in the order of the calls: a removal wins over a write before it. */
function inTurn<T>(key: string, step: () => Promise<T>): Promise<T> {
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

/** Null when the key holds nothing or can't be read. */
export const getItem = (key: string): Promise<string | null> =>
  inTurn(key, () => readSecret(key)).catch(error => {
    if (__DEV__) console.warn(`Could not read "${key}" from the secure store.`, error)
    return null
  })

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
