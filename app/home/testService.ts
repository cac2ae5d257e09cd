/*
 * Replaces the mocked `defaultFetch` with promises that stay open until a test answers or fails
 * them by a part of their URL. This lets a test look at the screen while a request is still under
 * way.
 */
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
  // `act` lets React finish the updates that follow from the answers before the test goes on.
  const settle = (path: string, each: (call: Call) => void) =>
    act(async () => {
      const [met, others] = [true, false].map(isMet =>
        waiting.filter(({ request }) => request.url.includes(path) === isMet),
      )
      // Fails at once with the path, instead of letting a later expectation fail for no visible
      // reason.
      if (met!.length === 0) throw new Error(`Nobody has asked for ${path}.`)
      // Settled calls leave the list, so the next answer for this path reaches only newer
      // requests.
      waiting = others!
      met!.forEach(each)
    })
  return {
    answer: (path: string, answer: unknown) => settle(path, ({ resolve }) => resolve(answer)),
    fail: (path: string) => settle(path, ({ reject }) => reject(new Error('lost'))),
    // Lists only requests that still wait, so read the bodies before settling them.
    bodies: (path: string) =>
      waiting
        .filter(({ request }) => request.url.includes(path))
        .map(({ request }) => request.body),
  }
}
