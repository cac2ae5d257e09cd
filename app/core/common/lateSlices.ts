import type { Slice } from './slices'

/** The store's places for features whose code comes with their first screen. */
type LateKey =
  | 'asset'
  | 'alarm'
  | 'notify'
  | 'ticket'
  | 'feedBack'
  | 'statistics'
  | 'sync'
  | 'monition'
  | 'acidBucket'
  | 'airBottle'
  | 'inspection'
  | 'repair'
  | 'maintain'
  | 'workbench'
  | 'consumables'
  | 'abnormal'
  | 'spareTools'
  | 'fileList'
  | 'spareOutStore'
  | 'spareRepertory'
  | 'callIn'
  | 'knowledge'
  | 'workBoard'
  | 'device'
  | 'alarmDetail'
  | 'home'

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- slices of any state
const joined = new Map<LateKey, Slice<any>>()
let announce = () => {}

/**
 * For the end of a late feature's slice file: from its first import on, the store holds the slice.
 * It misses what was dispatched before; a slice that must not is named in the root slice.
 */
export function joinStore<S>(key: LateKey, slice: Slice<S>): void {
  joined.set(key, slice)
  announce()
}

/** The store in use hears of every slice that joins, so that no screen reads an empty place. */
export function onSliceJoined(listener: () => void): void {
  announce = listener
}

const EMPTY = {}
const held = (state: unknown) => (state === EMPTY ? undefined : state)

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
