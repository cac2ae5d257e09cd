import type { Slice } from './slices'

/**
 * The store's places for features whose code comes with their first screen. These run before the slot
 * for failures, and can restate theirs for the alert.
 */
export const BEFORE_ERROR = ['asset', 'alarm', 'notify', 'ticket', 'feedBack', 'monition'] as const
export const BEHIND_ERROR = [
  'acidBucket',
  'airBottle',
  'inspection',
  'repair',
  'maintain',
  'workbench',
  'consumables',
  'abnormal',
  'spareTools',
  'fileList',
  'spareOutStore',
  'spareRepertory',
  'callIn',
  'knowledge',
  'workBoard',
  'device',
  'alarmDetail',
  'home',
] as const
export type LateKey = (typeof BEFORE_ERROR)[number] | (typeof BEHIND_ERROR)[number]

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- slices of any state
const joined = new Map<LateKey, Slice<any>>()
let announce = () => {}

/** What a place holds until its slice joins. */
const EMPTY = {}
const held = (state: unknown) => (state === EMPTY ? undefined : state)

/**
 * For the end of a late feature's slice file: from its first import on, the store holds the slice.
 * It misses what was dispatched before; a slice that must not is named in the root slice.
 * Answers the selector of its place.
 */
export function joinStore<S>(key: LateKey, slice: Slice<S>): (root: unknown) => S {
  // The alert would show the failure as it came, and nobody would know why.
  if (slice.restateError && BEHIND_ERROR.some(late => late === key)) {
    throw new Error(`The place "${key}" lies behind the slot for failures: it can restate none.`)
  }
  // While developing, a changed file joins again: the later one has to win.
  if (joined.has(key)) console.error(`Two slices want the store's place "${key}".`)
  joined.set(key, slice)
  announce()
  const initial = slice.reducer(undefined, { type: 'JOINING' })
  return root => {
    const state = (root as Readonly<Record<string, unknown>>)[key]
    return (held(state) ?? initial) as S
  }
}

/** The store in use hears of every slice that joins, so that no screen reads an empty place. */
export function onSliceJoined(listener: () => void): void {
  announce = listener
}

/** The place of a slice that has not joined yet, and the slice itself once it has. */
export function latePlace(key: LateKey): Slice<unknown> {
  return {
    reducer(state = EMPTY, action) {
      const slice = joined.get(key)
      return slice ? slice.reducer(held(state), action) : state
    },
    restateError(action, state) {
      const slice = joined.get(key)
      return slice?.restateError ? slice.restateError(action, held(state)) : action.error
    },
    effect: (action, state) => joined.get(key)?.effect?.(action, held(state)),
  }
}
