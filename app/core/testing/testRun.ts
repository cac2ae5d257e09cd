import type { ApiCallAction, AppAction } from '@/app/core/common/actions'
import type { Slice } from '@/app/core/common/slices'

/** For tests: a slice at work, with the service's answers given by hand. */
export function testRun<S>(slice: Slice<S>) {
  let state = slice.reducer(undefined, { type: 'START' })
  let requestId = 0

  function send(action: AppAction): S {
    slice.effect?.(action, state)
    state = slice.reducer(state, action)
    return state
  }

  return {
    state: () => state,
    send,
    ask(call: ApiCallAction) {
      const [asked, answered, failed] = call.types
      const request = { ...call, requestId: (requestId += 1) }
      send({ ...request, type: asked })
      return {
        answer: (response: unknown) => send({ ...request, type: answered, response }),
        /** Answers what is left for the alert. */
        fail(error: unknown) {
          const action = { ...request, type: failed, error }
          const left = slice.restateError ? slice.restateError(action, state) : error
          send(action)
          return left
        },
      }
    },
  }
}
