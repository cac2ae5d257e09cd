import { event, loads, writes } from '@/app/core/common/requests'
import type { Id } from '@/app/core/common/id'

/** With a body the request is a POST, without one a GET. */
type Body = Readonly<Record<string, unknown>>

export const checkVersion = loads('VERSION', (body?: Body) => ({
  url: '/bff/zt/rest/app/versionConfig',
  body,
  isQuiet: true,
}))

export const apiGetOssPath = loads('OSS_PATH', (body?: Body) => ({
  url: '/bff/zt/rest/common/oss/path',
  body,
  isQuiet: true,
}))

export const getCustomerPrivilegeCodes = loads('CUSTOMER_PRIVILEGE_CODE', (customerId: Id) => ({
  url: `/qoxapi/api/User/UserCustomer/PrivilegeCodes/${encodeURIComponent(customerId)}`,
}))

export const queryUserHierarchyPath = loads('USER_HIERARCHY', (body?: Body) => ({
  url: '/kiba-bff/bff/ledger/rest/common/queryUserHierarchyPath',
  body,
}))

export const getKnowledgeToken = loads('USER_KNOWLEDGE_TOKEN', (body?: Body) => ({
  url: '/zizu/api/common/get/knowledge/token',
  body,
}))

export const getCallInHost = loads('USER_CALLIN_HOST', (body?: Body) => ({
  url: '/zizu/api/common/get/outer/host',
  body,
}))

/** Each call sends a new code to the phone. */
export const getPhoneAuthCode = writes('PHONE_AUTHCODE', (phone: string) => ({
  url: `/qoxapi/api/user/generatephoneauthcode/${encodeURIComponent(phone)}`,
  body: {},
}))

export const registerDevice = writes('REGISTER_DEVICE', (body?: Body) => ({
  url: '/qoxapi/api/user/registerDevice',
  body,
}))

export const unregisterDevice = writes('UNREGISTER_DEVICE', (deviceId: string) => ({
  url: '/qoxapi/api/user/unregisterDevice',
  body: { deviceId },
}))

export const postBkgLocation = writes('USER_BKG_LOCATION', (body?: Body) => ({
  url: '/qoxapi/api/user/location',
  body,
}))

export const updateUser = writes('USER_UPDATE', (body?: Body) => ({
  url: '/qoxapi/api/user/update',
  body,
}))

export const updatePassword = writes('USER_UPDATEPASS', (body?: Body) => ({
  url: '/qoxapi/api/user/resetpassword',
  body,
}))

export const deleteFeedbackImages = writes('FEEDBACK_DELETE_IMAGE', (keys: readonly string[]) => ({
  url: '/qoxapi/api/images/delete',
  body: keys,
}))

export const phoneInfoChanged = (data: unknown) => ({ type: 'PHONE_INFO_CHANGED', data })
export const countDownPhoneChange = () => ({ type: 'PHONE_MODIFY_COUNTER_CHANGED' })

export const cleanChangePassError = event('USER_UPDATEPASS_CLEAN_ERROR')

/** A password change that fails before anything is sent. */
export const errorChangePassword = (customErrorCode: string) => ({
  type: updatePassword.failed.type,
  error: { Error: { customErrorCode } },
})

export const timeoutAlert = event('TIMEOUT_ALERT')
export const clearTimeoutAlert = event('CLEAR_TIMEOUT_ALERT')
