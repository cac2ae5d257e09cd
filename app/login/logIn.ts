import type { Thunk } from '@/app/core/common/store'
import { currentHost } from '@/app/core/common/hosts'
import { inTime } from '@/app/core/net/inTime'
import { beginSession } from '@/app/core/session/sessionEpoch'
import { loginByPassword } from '@/app/core/session/userRequests'
import { selectUser, type UserState } from '@/app/core/session/userSlice'
import { localFormatStr, localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { settings } from '@/platform/settings'
import { encryptPassword } from './encryptPassword'
import { selectLoginErrCode, selectPasswordForm, type LoginState } from './loginSlice'
import { passwordKeyFor } from './passwordKey'
import { logout, resetLoginItem } from './userActions'

type Root = { readonly login: LoginState; readonly user: UserState }

const askCodeAgain: Thunk = dispatch => {
  const onPress = () => void dispatch(resetLoginItem({ type: 'resetPassCode' }))
  modalAlert.alert('', '您输入的验证码有误！', [{ text: '重新输入', onPress }])
}

/**
 * The user is in already. Whoever doesn't want to change the password is logged out again; who does
 * works on, and learns who changes it, for the app has no screen for that.
 */
const demandPassword: Thunk = dispatch => {
  const tellHow = () => {
    dispatch(resetLoginItem({ type: 'resetPassCode' }))
    modalAlert.alert('', localFormatStr('app_change_password_at', settings.supportTelephone))
  }
  modalAlert.alert('密码强度过低', '您的密码强度过低，存在一定风险，基于安全要求，请修改密码！', [
    { text: '取消', onPress: () => dispatch(logout()) },
    { text: '修改密码', onPress: tellHow },
  ])
}

const ALERTS: Readonly<Record<string, Thunk>> = {
  paddwordVerifiCodeError: askCodeAgain,
  mustChangePassword: demandPassword,
}

/**
 * Logs in with what the form holds. Settles with the answer, by then the screen may be gone. `onSlow`
 * hears when none comes in time: one that comes later still lets the user in.
 */
export const logIn =
  (onSlow: () => void): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { userName, password } = selectPasswordForm(getState() as Root)
    // The request goes to this host, so only its key fits.
    const ciphertext = encryptPassword(password.trim(), passwordKeyFor(currentHost()))
    if (ciphertext === null) {
      modalAlert.alert('', localStr('lang_login_error_invalid_account'))
      return
    }
    // Whom an earlier try names must not get in any more.
    beginSession()
    const asked = dispatch(loginByPassword({ userName: userName.trim(), password: ciphertext }))
    inTime(asked).catch(onSlow)
    const isAnswered = await asked
    if (isAnswered && !selectUser(getState() as Root)) {
      // The service was content, and named nobody.
      modalAlert.alert('', localStr('lang_unknown_error'))
      return
    }
    const alert = ALERTS[selectLoginErrCode(getState() as Root) ?? '']
    if (alert) dispatch(alert)
  }
