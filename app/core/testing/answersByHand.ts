import type { Middleware } from 'redux'
import type { ApiCallAction } from '@/app/core/common/actions'

type Outcome = { readonly response: unknown } | { readonly error: unknown }
type Waiting = { readonly key: string; readonly settle: (outcome: Outcome) => void }

const keyOf = ({ types, url, body }: ApiCallAction) => JSON.stringify([types, url, body])
const isCall = (action: unknown): action is ApiCallAction =>
  typeof action === 'object' && action !== null && 'url' in action && !('type' in action)

/** For tests: requests that wait for their answer. */
export function answersByHand() {
  const waiting: Waiting[] = []
  let requestId = 0

  const middleware: Middleware = () => next => action => {
    if (!isCall(action)) return next(action)
    const [asked, answered, failed] = action.types
    const stamped = { ...action, requestId: (requestId += 1) }
    next({ ...stamped, type: asked })
    return new Promise<boolean>(resolve => {
      const settle = (outcome: Outcome) => {
        const isGood = 'response' in outcome
        next({ ...stamped, ...outcome, type: isGood ? answered : failed })
        resolve(isGood)
      }
      waiting.push({ key: keyOf(action), settle })
    })
  }

  function settle(call: ApiCallAction, outcome: Outcome): void {
    const index = waiting.findIndex(({ key }) => key === keyOf(call))
    const [asked] = index < 0 ? [] : waiting.splice(index, 1)
    if (!asked) throw new Error(`Nobody has asked for ${call.url}.`)
    asked.settle(outcome)
  }

  return {
    middleware,
    answering: {
      answer: (call: ApiCallAction, response: unknown) => settle(call, { response }),
      fail: (call: ApiCallAction, error: unknown = { Error: '500' }) => settle(call, { error }),
      /** The paths of the requests that wait. */
      waiting: () => waiting.map(({ key }) => (JSON.parse(key) as unknown[])[1]),
    },
  }
}
