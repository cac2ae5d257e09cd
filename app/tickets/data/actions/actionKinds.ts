import type { ApiCall, AppAction } from '@/app/core/common/actions'

/** The action types of a request, its success and its failure. */
export const triple = (name: string): ApiCall['types'] => [
  `${name}_REQUEST`,
  `${name}_SUCCESS`,
  `${name}_FAILURE`,
]

/** Makes a creator of an action that asks nothing of the service; its argument is the `data`. */
export const local =
  <D = void>(type: string) =>
  (data: D): AppAction => ({ type, data })

/** An edit that may add pictures carries its time: their storage keys are made of it. */
export const localEdit =
  <D>(type: string) =>
  (data: D): AppAction => ({ type, data, time: Date.now() })
