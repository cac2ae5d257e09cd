import { errorCode, type AppAction } from '@/app/core/common/actions'
import { ownReason, reasonOf } from '@/app/core/common/reasonOf'
import type { Slice } from '@/app/core/common/slices'
import { localStr } from '@/app/core/texts/localization'

/** A text for the user, or one of the codes "401", "403", "404", "503" and "008". */
export type ErrorState = string | null

const CLEARED_BY = ['RESET_ERROR_MESSAGE', 'LOGOUT_REQUEST', 'LOGOUT_FAILURE', 'LOGOUT_SUCCESS']
const SHOWN_CODES = ['401', '403', '404', '503']

/** What a failure leaves in the slot, as the slices before it restated it; null: nothing. */
export function alertOf(action: AppAction): ErrorState {
  const { error } = action
  if (!error) return null
  if (typeof error === 'string') return error
  const reason = ownReason(error)
  if (reason) return reason
  const code = errorCode(action)
  if (SHOWN_CODES.includes(code)) return code
  if (code.length > 3) return code.endsWith('008') ? '008' : localStr('lang_unknown_error')
  return reasonOf(error) || null
}

/** Refusals that concern the session or the user's rights, whatever was asked for. */
const ALWAYS_SHOWN: readonly ErrorState[] = ['401', '403', '008']

function shownFailure(action: AppAction): ErrorState {
  const { isQuiet, error } = action
  const alert = alertOf(action)
  const isSilent = isQuiet === 'whenLost' ? error instanceof Error : isQuiet
  return isSilent && !ALWAYS_SHOWN.includes(alert) ? null : alert
}

/** The one place for failures of the whole app; the entry view turns them into alerts. */
export const errorSlice: Slice<ErrorState> = {
  reducer: (state = null, action) =>
    CLEARED_BY.includes(action.type) ? null : (shownFailure(action) ?? state),
  effect(action) {
    // Without the request itself: it may hold a password.
    if (__DEV__ && action.error) console.info(action.type, alertOf(action) ?? errorCode(action))
  },
}

export const selectError = (root: { readonly error: ErrorState }) => root.error
