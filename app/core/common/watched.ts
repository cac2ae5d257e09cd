import { useSyncExternalStore } from 'react'

/** A value outside the tree of components, which is drawn again when it is replaced. */
type Watched<T> = {
  readonly get: () => T
  readonly set: (value: T) => void
  readonly subscribe: (listener: () => void) => () => void
}

export function watched<T>(value: T): Watched<T> {
  const listeners = new Set<() => void>()
  return {
    get: () => value,
    set: next => {
      value = next
      listeners.forEach(listener => listener())
    },
    subscribe: listener => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
}

export const useWatched = <T>({ subscribe, get }: Watched<T>): T =>
  useSyncExternalStore(subscribe, get, get)
