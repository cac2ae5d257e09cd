import type { AppAction } from './actions'
import type { FieldsOf, Kind, Request } from './requests'
import type { Reducer } from './slices'

/** What some kinds of actions do to the state. */
export type Clause<S> = {
  readonly kinds: readonly Kind[]
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- `on` has tied it to its kinds
  readonly reduce: (state: S, action: any) => S
}

export type On<S> = <K extends Kind>(
  kinds: K | readonly K[],
  reduce: (state: S, action: AppAction & FieldsOf<K>) => S,
) => Clause<S>

/**
 * Keeps in one field how far a request is: the value while it runs, when done, and when failed. Some of
 * these fields are read by no screen, which is meant: most screens wait for `dispatch` instead.
 */
export type Follow<S> = <K extends keyof S>(
  request: Pick<Request, 'asked' | 'answered' | 'failed'>,
  field: K,
  values: readonly [running: S[K], done: S[K], failed: S[K]],
) => Clause<S>

/** Clauses that listen to the same kind run one after the other. */
export function reducerOf<S extends object | null>(
  initial: S,
  clausesOf: (on: On<S>, follow: Follow<S>) => readonly Clause<S>[],
): Reducer<S> {
  const on: On<S> = (kinds, reduce) => ({ kinds: [kinds].flat() as readonly Kind[], reduce })
  const follow: Follow<S> = ({ asked, answered, failed }, field, values) => {
    const types = [asked, answered, failed].map(({ type }) => type)
    return on([asked, answered, failed], (state, { type }) => ({
      ...state,
      [field]: values[types.indexOf(type)],
    }))
  }

  const reducers = new Map<string, Clause<S>['reduce'][]>()
  for (const { kinds, reduce } of clausesOf(on, follow)) {
    for (const { type } of kinds) reducers.set(type, [...(reducers.get(type) ?? []), reduce])
  }
  return (state = initial, action) =>
    (reducers.get(action.type) ?? []).reduce((held, reduce) => reduce(held, action), state)
}
