import type { AppAction } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'

/** Why nobody was logged in: a code for the login screen's hints, or a text for the alert. */
export const loginFailures = failureTable({
  '050001212602': { alert: '该手机号在系统内未注册' },
  '050001212008': { screen: 'UserNameIssure' },
  '25510001': { screen: 'UserNameIssure' },
  '25510023': { screen: 'UserLoginParamIssure' },
  '25510032': { screen: 'UserPasswordIssure' },
  '050001212003': { screen: 'UserPasswordIssure' },
  '050001212601': { alert: '验证码输入有误' },
  '050001212600': { alert: '验证码已过期，请重新获取' },
  '050001212605': { screen: 'paddwordVerifiCodeError' },
  // Elsewhere a load that fails like this is passed over; here somebody waits to get in.
  '500': { alert: '503' },
})

/** The reset by e-mail tells the screen the service's own code. */
export const resetFailures = failureTable({
  '050001312008': { screen: '050001312008' },
  '050001312101': { screen: '050001312101' },
  '050001312019': { screen: '050001312019' },
  '060001212020': { screen: '060001212020' },
})

/** The request only asked whether a host answers; the page that asked tells of a failure. */
export const isHostCheck = (action: AppAction): boolean =>
  (action.data as { readonly isValid?: boolean } | undefined)?.isValid === true
