import type { AppAction } from '@/app/core/common/actions'
import { TrackingService } from '@/app/core/common/TrackingService'
import { secureStore } from '@/app/core/session/secureStore'
import { isHostCheck, loginFailures } from './loginFailures'
import { isGoodPassword, type FormEdit, type FormReset, type LoginForms } from './loginForm'

const REASONS: Readonly<Record<string, string>> = {
  UserNameIssure: '用户名或密码错误',
  paddwordVerifiCodeError: '验证码有误',
}

const trackFailure = (reason: string) =>
  TrackingService.onTrackEvent('App_Login', { is_success: false, fail_reason: reason })

function reasonOf(action: AppAction): string {
  const { alert, screen } = loginFailures.meaningOf(action) ?? {}
  return alert ?? (screen ? (REASONS[screen] ?? screen) : String(action.error))
}

/** The forms may not know the host yet; what is stored then stays. */
const keepHost = (host: string) => void (host && secureStore.setOssBucket(host))

/** What the login forms change outside the store. */
export function loginEffect(action: AppAction, { password }: LoginForms): void {
  switch (action.type) {
    case 'LOGIN_INFO_CHANGED': {
      const { input, value } = action.data as FormEdit
      if (input === 'host') void secureStore.setOssBucket(value ?? '')
      return
    }
    case 'LOGIN_INFO_RESET':
      if ((action.data as { type: FormReset }).type === 'clean') void secureStore.removeToken()
      return
    case 'LOGIN_SUCCESS':
    case 'LOGOUT_SUCCESS':
      return keepHost(password.host)
    case 'LOGIN_BY_PASSWORD_SUCCESS':
      return isGoodPassword(password) ? keepHost(password.host) : trackFailure('mustChangePassword')
    case 'LOGIN_FAILURE':
    case 'AUTHCODE_FAILURE':
    case 'LOGIN_VERIFICODE_FAILURE':
      if (!isHostCheck(action)) trackFailure(reasonOf(action))
  }
}
