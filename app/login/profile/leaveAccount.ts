/*
 * Ends the session on this phone and clears the offline work with it, either at once or after a
 * question that counts the unsent changes.
 */
import { logout } from '@/app/login/userActions'
import type { Thunk } from '@/app/core/common/store'
import { localFormatStr, localStr } from '@/app/core/texts/localization'
import { clearOfflineWork, countUnsentWork } from '@/app/offline/offlineWork'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

const report = (error: unknown) => console.warn('The offline work could not be reached.', error)

/** Logs out, and leaves nothing of the user's work on this phone. */
export const leaveAccount = (): Thunk => dispatch => {
  // Not awaited: the logout goes ahead while the work is being cleared, and a failure to clear is
  // only logged.
  clearOfflineWork().catch(report)
  dispatch(logout())
}

/** Asks first, and says what would be lost. */
export const askToLeave = (): Thunk<Promise<void>> => async dispatch => {
  // A count that fails is taken as 0, so the user can still log out, but the question then comes
  // without the warning.
  const unsent = await countUnsentWork().catch(error => {
    report(error)
    return 0
  })
  modalAlert.alert(
    localStr('lang_profile_alert_info'),
    unsent > 0 ? localFormatStr('app_unsent_logout', unsent) : '',
    [
      { text: localStr('lang_alarm_time_picker_cancel') },
      { text: localStr('lang_profile_alert_logout'), onPress: () => dispatch(leaveAccount()) },
    ],
    { cancelable: false },
  )
}
