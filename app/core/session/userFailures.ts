import { errorCode, type AppAction } from '@/app/core/common/actions'
import {
  failureTable,
  lastFive,
  ownFailure,
  type FailureMeaning,
} from '@/app/core/common/failureTable'
import { isKind } from '@/app/core/common/requests'
import { updatePassword, updateUser } from './appActions'
import { changePartner, loadCurrentUser, uploadUserIcon } from './userRequests'

const NOT_REGISTERED = '该手机号在系统内未注册'

const passwordFailures = failureTable({
  '050001212003': { screen: 'SrcPassIssure' },
  '050001212602': { screen: 'MobileNotReg', alert: NOT_REGISTERED },
  '050001212111': { screen: 'MobileAlreadyReg' },
  '050001212008': { screen: 'UserNameIssure', alert: NOT_REGISTERED },
  '050001212601': { screen: 'codeIssure' },
  '050001212600': { screen: 'codeIssure' },
})

const profileFailures = failureTable(
  {
    '11001': { alert: '角色ID缺少' },
    '11002': { alert: '角色不存在' },
    '10007': { alert: '邮箱错误' },
    '10008': { alert: '手机格式错误,请先修改手机号' },
    '10026': { alert: '手机号码已存在' },
    '10006': { alert: '用户名不符合规范' },
    '10025': { alert: '用户名已存在' },
    '19001': { alert: '授权客户Id缺少' },
    '10028': { alert: '密码不符合规范,要求至少8个字符,包含特殊符号' },
  },
  code => (code.length > 5 ? lastFive(code) : ''),
)

const partnerFailures = failureTable({ '050001312905': { alert: '没有数据权限' } })

/** Why a password was not changed: a code for the screen, a text for the alert, or both. */
export const passwordFailure = (action: AppAction): FailureMeaning =>
  ownFailure(action) ?? passwordFailures.meaningOf(action) ?? { alert: '未知错误' }

export function restateUserFailure(action: AppAction): unknown {
  // The work goes on with the record that this phone holds.
  if (isKind(action, loadCurrentUser.failed) && isUnreached(action)) return null
  if (isKind(action, updatePassword.failed)) return passwordFailure(action).alert ?? null
  if (isKind(action, updateUser.failed)) return profileFailures.restate(action)
  if (isKind(action, uploadUserIcon.failed)) return '上传图片失败'
  if (isKind(action, changePartner.failed)) return partnerFailures.restate(action)
  return action.error
}

const REFUSED = [401, 403]
const OUT_OF_ORDER = ['500', '503']

/**
 * No answer came, or none of a service that had looked at the session, which may well be good. Among
 * the replies without success, only two statuses tell of it; within a success, the service itself does.
 */
export function isUnreached(action: AppAction): boolean {
  const { error } = action
  if (error instanceof Error || OUT_OF_ORDER.includes(errorCode(action))) return true
  const { httpStatus } = (error ?? {}) as { readonly httpStatus?: number }
  return httpStatus !== undefined && !REFUSED.includes(httpStatus)
}
