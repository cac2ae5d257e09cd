import type { ApiResult } from './restClient'

/** What a call was answered with. A refusal is thrown, as `useAnswer` wants it, with its reason. */
export function dataOf<T>(result: ApiResult<T>): T | undefined {
  if (result.code !== '0') throw result
  return result.data
}
