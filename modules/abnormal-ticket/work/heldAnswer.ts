import { inTime } from '@/app/core/net/inTime'
import { PATIENCE, PAUSE } from '@/app/offline/upload/keepAndSend'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'

const pause = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms))

/** Undefined when the service takes too long. */
const withPatience = <T>(asked: Promise<ApiResult<T>>): Promise<ApiResult<T> | undefined> =>
  inTime(asked, PATIENCE).catch(() => undefined)

/** The service may have taken the work all the same. */
export const isUnanswered = ({ code }: ApiResult): boolean =>
  typeof code === 'number' && (code < 0 || code >= 500)

/**
 * One bar in a cellar says "connected", and carries no answer. `showHeld` then shows what this phone
 * has, and answers whether there is something, and still a screen to show it. The service is asked
 * until it answers.
 */
export async function answerOrHeld<T>(
  ask: () => Promise<ApiResult<T>>,
  showHeld: () => Promise<boolean>,
): Promise<ApiResult<T>> {
  for (;;) {
    const asked = ask()
    const early = await withPatience(asked)
    if (early && !isUnanswered(early)) return early
    const isShown = await showHeld()
    const result = early ?? (await asked)
    if (!isShown || !isUnanswered(result)) return result
    await pause(PAUSE)
    // Whoever has left the screen asks no more.
    if (!(await showHeld())) return result
  }
}
