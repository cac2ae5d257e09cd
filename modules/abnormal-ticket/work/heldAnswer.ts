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
 * One bar in a cellar says "connected", and carries no answer. After some seconds `showHeld` shows the
 * phone's copy, and the service is asked until it answers. `showHeld` answers false if there is no copy,
 * or the screen has closed.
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
    // False as well when the screen has closed meanwhile.
    if (!(await showHeld())) return result
  }
}
