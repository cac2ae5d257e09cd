/*
 * Keeps the progress of the three registration steps, each in its own field, so that one step's
 * outcome leaves the others alone. A failure is looked up in `regFailures` twice: the reducer
 * takes the number for the screen, and `restateError` takes what is left to alert. The outcome of
 * the last step is also reported to the usage tracking.
 */
import type { AppAction } from '@/app/core/common/actions'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { TrackingService } from '@/app/core/common/TrackingService'
import { getRegAuthCode, reg, valideRegAuthCode } from './accountActions'
import { regFailures } from './regFailures'

/** 0 idle or done, 1 under way, 2 failed; 4 to 6 failed for a reason that the screen shows. */
type Progress = 0 | 1 | 2 | 4 | 5 | 6

export type RegState = {
  readonly isGetCodePosting: Progress
  readonly isValidCodePosting: Progress
  readonly isRegPosting: Progress
}

const INITIAL: RegState = { isGetCodePosting: 0, isValidCodePosting: 0, isRegPosting: 0 }

/**
 * Falls back to 2 where the code is unknown or its entry has only an alert: '12600' gives 2 while
 * asking for a code, but 6 while checking it.
 */
const failed = (action: AppAction): Progress =>
  regFailures[action.type]?.meaningOf(action)?.screen ?? 2

const STEPS = [
  [getRegAuthCode, 'isGetCodePosting'],
  [valideRegAuthCode, 'isValidCodePosting'],
  [reg, 'isRegPosting'],
] as const

/** How the registration by phone stands. */
export const regSlice: Slice<RegState> = {
  reducer: reducerOf(INITIAL, on =>
    STEPS.flatMap(([{ asked, answered, failed: refused }, field]) => [
      on(asked, state => ({ ...state, [field]: 1 })),
      on(answered, state => ({ ...state, [field]: 0 })),
      on(refused, (state, action) => ({ ...state, [field]: failed(action) })),
    ]),
  ),
  // Gives null where the screen shows the reason itself, and passes an error on unchanged if its
  // action has no table.
  restateError(action) {
    const failures = regFailures[action.type]
    return failures ? failures.restate(action) : action.error
  },
  // Only the final step is tracked, whether it succeeded or failed.
  effect(action) {
    if (!isKind(action, reg.answered, reg.failed)) return
    TrackingService.onTrackEvent('App_RegisterUser', {
      is_success: isKind(action, reg.answered),
      user_name: String(action.body.Name),
    })
  },
}
