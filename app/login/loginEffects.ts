/*
 * Carries out what a login action means beyond the reducer: it stores the host, removes the token
 * and reports failed logins to tracking. The action's kind picks one branch, and the forms passed
 * in supply the host and the password to judge.
 */
import type { AppAction } from '@/app/core/common/actions'
import { isKind } from '@/app/core/common/requests'
import { TrackingService } from '@/app/core/common/TrackingService'
import { secureStore } from '@/app/core/session/secureStore'
import { endSession, loginByPassword, loginByPhone } from '@/app/core/session/userRequests'
import { isHostCheck, loginFailures } from './loginFailures'
import { isGoodPassword, type LoginForms } from './loginForm'
import { getAuthCode, loginInfoChanged, resetLoginItem, verificationFailed } from './userActions'

/**
 * Tracking gets these words for the screen's codes; a code without an entry is sent as it is.
 */
const REASONS: Readonly<Record<string, string>> = {
  UserNameIssure: '用户名或密码错误',
  paddwordVerifiCodeError: '验证码有误',
}

const trackFailure = (reason: string) =>
  TrackingService.onTrackEvent('App_Login', { is_success: false, fail_reason: reason })

function reasonOf(action: AppAction): string {
  // A failure outside the table has no meaning, and its raw error is tracked then.
  const { alert, screen } = loginFailures.meaningOf(action) ?? {}
  return alert ?? (screen ? (REASONS[screen] ?? screen) : String(action.error))
}

/** The forms may not know the host yet; what is stored then stays. */
const keepHost = (host: string) => void (host && secureStore.setOssBucket(host))

/** What the login forms change outside the store. */
export function loginEffect(action: AppAction, { password }: LoginForms): void {
  if (isKind(action, loginInfoChanged)) {
    const { input, value } = action.data
    // An edit stores even an emptied host, unlike keepHost, which skips "".
    if (input === 'host') void secureStore.setOssBucket(value ?? '')
  } else if (isKind(action, resetLoginItem)) {
    if (action.data.type === 'clean') void secureStore.removeToken()
  } else if (isKind(action, loginByPhone.answered, endSession.answered)) {
    keepHost(password.host)
  } else if (isKind(action, loginByPassword.answered)) {
    // The reducer empties the password after a good login, so this needs the forms from before
    // that.
    if (isGoodPassword(password)) keepHost(password.host)
    else trackFailure('mustChangePassword')
  } else if (isKind(action, loginByPassword.failed, getAuthCode.failed, verificationFailed)) {
    if (!isHostCheck(action)) trackFailure(reasonOf(action))
  }
}
