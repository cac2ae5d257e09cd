import { reducerOf } from '@/app/core/common/reducerOf'
import type { Reducer } from '@/app/core/common/slices'

/** For a state with forms, which change in place: each store begins with records of its own. */
export function reducerFrom<S extends object>(
  makeInitial: () => S,
  clausesOf: Parameters<typeof reducerOf<S>>[1],
): Reducer<S> {
  const reducer = reducerOf(makeInitial(), clausesOf)
  return (state = makeInitial(), action) => reducer(state, action)
}
