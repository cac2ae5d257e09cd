import { act } from '@testing-library/react-native'
import { defaultFetch, type ApiRequest } from '@/app/core/net/networkClient'

type Call = {
  readonly request: ApiRequest
  readonly resolve: (answer: unknown) => void
  readonly reject: (failure: Error) => void
}

/** For tests that mock the network client: its requests wait until a test settles them. */
export function requestsByHand() {
  let waiting: Call[] = []
  jest.mocked(defaultFetch).mockImplementation(
    request =>
      new Promise((resolve, reject) => {
        waiting.push({ request, resolve: resolve as Call['resolve'], reject })
      }),
  )
  const isMet = (path: string) => (call: Call) => call.request.url.includes(path)
  const settle = (path: string, each: (call: Call) => void, count = Infinity) =>
    act(async () => {
      const met = waiting.filter(isMet(path)).slice(0, count)
      if (met.length === 0) throw new Error(`Nobody has asked for ${path}.`)
      waiting = waiting.filter(call => !met.includes(call))
      met.forEach(each)
    })
  return {
    answer: (path: string, answer: unknown) => settle(path, ({ resolve }) => resolve(answer)),
    /** Only the request that has waited longest. */
    answerOne: (path: string, answer: unknown) => settle(path, ({ resolve }) => resolve(answer), 1),
    fail: (path: string) => settle(path, ({ reject }) => reject(new Error('lost'))),
    bodies: (path: string) => waiting.filter(isMet(path)).map(({ request }) => request.body),
  }
}
