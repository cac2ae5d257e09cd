import { useSyncExternalStore } from 'react'
import type { TabHold } from './onlyTab'

const NAME = 'app-storage'

let hold: TabHold = 'asking'
const listeners = new Set<() => void>()

function setHold(next: TabHold) {
  hold = next
  listeners.forEach(listener => listener())
}

/** The lock is held until the tab closes, or until another tab takes it. */
function ask(options: LockOptions) {
  const forever = (lock: Lock | null) => {
    setHold(lock ? 'here' : 'elsewhere')
    return lock ? new Promise(() => {}) : undefined
  }
  // Loading the page again lets go of the storage; it then finds the other tab holding it.
  navigator.locks.request(NAME, options, forever).catch(() => location.reload())
}

function subscribe(listener: () => void) {
  if (listeners.size === 0 && hold === 'asking') ask({ ifAvailable: true })
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const useOnlyTab = (): TabHold => useSyncExternalStore(subscribe, () => hold)

export const goOnHere = (): void => ask({ steal: true })
