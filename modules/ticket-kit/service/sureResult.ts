import { isRecord } from '@/app/core/common/json'
import { reasonOf } from '@/app/core/common/reasonOf'
import { sureWrite } from '@/app/core/net/sureWrite'
import type { ApiResult } from './restClient'

type Write<T> = {
  /** Names the piece of work: the same at each try, so without the time of the tap. */
  readonly key: string
  readonly send: () => Promise<ApiResult<T>>
  /** Answers what the service holds of it, undefined where it has nothing; rejects without an answer. */
  readonly find: () => Promise<T | undefined>
  /** An earlier run of the app may have sent this already: look before sending. */
  readonly isResumed?: boolean
}

/** No answer at all, or a gateway that gave up: the request may have reached the service. */
const UNANSWERED: readonly unknown[] = [-1, 502, 504]

const isResult = (value: unknown): value is ApiResult<never> => isRecord(value) && 'code' in value

/** `sureWrite` for the calls of a ticket module, which are answered with a result and never reject. */
export async function sureResult<T>(write: Write<T>): Promise<ApiResult<T>> {
  const { key, send, find, isResumed } = write
  let last: ApiResult<T> | undefined
  try {
    return await sureWrite<ApiResult<T>>({
      key,
      isResumed,
      async send() {
        last = await send()
        if (UNANSWERED.includes(last.code)) throw new Error('A change got no answer.')
        return last
      },
      async find() {
        const data = await find().catch(failure => {
          const isUnanswered = isResult(failure) && UNANSWERED.includes(failure.code)
          throw isUnanswered ? new Error('A look at a change got no answer.') : failure
        })
        return data === undefined ? undefined : { code: '0', data }
      },
    })
  } catch (error) {
    if (isResult(error)) return error
    // What the look has left open is said in other words than what was not done for sure.
    return error instanceof Error && last ? last : { code: -1, msg: reasonOf(error) }
  }
}
