import type { Middleware } from 'redux'
import type { AppAction } from './actions'
import type { Kind, Request } from './requests'

export type Reducer<S> = (state: S | undefined, action: AppAction) => S

/** One part of the store's state, with what its feature does beside reducing. */
export type Slice<S> = {
  readonly reducer: Reducer<S>
  /**
   * What the feature makes of a failure's `error`: a text for the alert, null for no alert, or
   * the same error. The slices behind this one see the answer; the action itself never changes.
   */
  readonly restateError?: (action: AppAction, state: S | undefined) => unknown
  /** What happens outside the store, such as storing the session; runs before the reducers. */
  readonly effect?: (action: AppAction, state: S | undefined) => void
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a group holds slices of any state
type Slices = Readonly<Record<string, Slice<any>>>
type StateOf<T extends Slices> = { readonly [K in keyof T]: ReturnType<T[K]['reducer']> }

/** Calls `visit` for every slice in order, each with the action as the slices before it left it. */
function inOrder<T extends Slices>(
  slices: T,
  state: StateOf<T> | undefined,
  action: AppAction,
  visit: (key: keyof T, slice: T[keyof T], action: AppAction) => void,
): AppAction {
  let seen = action
  for (const key of Object.keys(slices) as (keyof T)[]) {
    const slice = slices[key]!
    visit(key, slice, seen)
    if (seen.error === undefined || !slice.restateError) continue
    const error = slice.restateError(seen, state?.[key])
    if (error !== seen.error) seen = { ...seen, error }
  }
  return seen
}

/** A group of slices that run in the order of their keys; itself a slice, so that groups nest. */
export function combineSlices<T extends Slices>(slices: T): Slice<StateOf<T>> {
  return {
    reducer(state, action) {
      const next: Partial<Record<keyof T, unknown>> = {}
      let changed = state === undefined
      inOrder(slices, state, action, (key, slice, seen) => {
        next[key] = slice.reducer(state?.[key], seen)
        changed ||= next[key] !== state?.[key]
      })
      return changed ? (next as StateOf<T>) : state!
    },
    ...(Object.values(slices).some(slice => slice.restateError) && {
      restateError: (action, state) => inOrder(slices, state, action, () => {}).error,
    }),
    effect(action, state) {
      inOrder(slices, state, action, (key, slice, seen) => slice.effect?.(seen, state?.[key]))
    },
  }
}

/** What an action changes outside the store happens before the slices and screens see it. */
export const runEffects =
  <S>(slice: Slice<S>): Middleware<object, S> =>
  store =>
  next =>
  action => {
    slice.effect?.(action as AppAction, store.getState())
    return next(action)
  }

/** A slice that is empty at the start and after every logout. */
export function commonReducer<S>(reducer: Reducer<S>, initialState: S): Reducer<S> {
  return (state = initialState, action) =>
    action.type === 'LOGOUT_SUCCESS' ? initialState : reducer(state, action)
}

type Asking = Pick<Request, 'asked'>

/** The last request of each kind, by the first of its three action types. */
export type Asked = Readonly<Record<string, number>>

/**
 * For a slice that holds one record: an answer to any of these requests but the last of its kind is
 * ignored. `fromPhone` brings the record without a request: no answer still under way may replace it.
 */
export function lastAnswerOnly<S extends { readonly asked?: Asked }>(
  requests: Asking | readonly Asking[],
  reducer: Reducer<S>,
  fromPhone?: Kind,
): Reducer<S> {
  const watched = ([requests].flat() as readonly Asking[]).map(({ asked }) => asked.type)
  return (state, action) => {
    const [request = ''] = (action.types ?? []) as readonly string[]
    const requestId = action.requestId as number
    let asked = state?.asked
    // No request has the number 0.
    if (action.type === fromPhone?.type) asked = Object.fromEntries(watched.map(type => [type, 0]))
    if (watched.includes(request)) {
      if (action.type === request) asked = { ...asked, [request]: requestId }
      else if ((asked?.[request] ?? requestId) !== requestId) return state!
    }
    const next = reducer(state, action)
    // A reducer that starts afresh must not forget which request is the last.
    return next.asked === asked ? next : { ...next, asked }
  }
}
