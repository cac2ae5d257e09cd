import type { AppAction } from '@/app/core/common/actions'
import type { Slice } from '@/app/core/common/slices'
import { TrackingService } from '@/app/core/common/TrackingService'
import { regFailures } from './regFailures'

/** 0 idle or done, 1 under way, 2 failed; 4 to 6 failed for a reason that the screen shows. */
type Progress = 0 | 1 | 2 | 4 | 5 | 6

export type RegState = {
  readonly isGetCodePosting: Progress
  readonly isValidCodePosting: Progress
  readonly isRegPosting: Progress
}

const INITIAL: RegState = { isGetCodePosting: 0, isValidCodePosting: 0, isRegPosting: 0 }

const failed = (action: AppAction): Progress =>
  regFailures[action.type]?.meaningOf(action)?.screen ?? 2

/** How the registration by phone stands. */
export const regSlice: Slice<RegState> = {
  reducer(state = INITIAL, action) {
    switch (action.type) {
      case 'REG_AUTHCODE_REQUEST':
        return { ...state, isGetCodePosting: 1 }
      case 'REG_AUTHCODE_SUCCESS':
        return { ...state, isGetCodePosting: 0 }
      case 'REG_AUTHCODE_FAILURE':
        return { ...state, isGetCodePosting: failed(action) }
      case 'VALIDE_REG_AUTHCODE_REQUEST':
        return { ...state, isValidCodePosting: 1 }
      case 'VALIDE_REG_AUTHCODE_SUCCESS':
        return { ...state, isValidCodePosting: 0 }
      case 'VALIDE_REG_AUTHCODE_FAILURE':
        return { ...state, isValidCodePosting: failed(action) }
      case 'REG_REQUEST':
        return { ...state, isRegPosting: 1 }
      case 'REG_SUCCESS':
        return { ...state, isRegPosting: 0 }
      case 'REG_FAILURE':
        return { ...state, isRegPosting: failed(action) }
      default:
        return state
    }
  },
  restateError(action) {
    const failures = regFailures[action.type]
    return failures ? failures.restate(action) : action.error
  },
  effect(action) {
    if (action.type !== 'REG_SUCCESS' && action.type !== 'REG_FAILURE') return
    const { Name } = action.body as { readonly Name?: unknown }
    TrackingService.onTrackEvent('App_RegisterUser', {
      is_success: action.type === 'REG_SUCCESS',
      user_name: String(Name),
    })
  },
}
