import { load, write } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { parseJson } from '@/app/core/common/json'
import type { Thunk } from '@/app/core/common/store'
import { secureStore } from './secureStore'

/** With a body the request is a POST, without one a GET. */
type Body = Readonly<Record<string, unknown>>

export const checkVersion = (body?: Body) =>
  load({
    types: ['VERSION_REQUEST', 'VERSION_SUCCESS', 'VERSION_FAILURE'],
    url: '/bff/zt/rest/app/versionConfig',
    body,
  })

export const apiGetOssPath = (body?: Body) =>
  load({
    types: ['OSS_PATH_REQUEST', 'OSS_PATH_SUCCESS', 'OSS_PATH_FAILURE'],
    url: '/bff/zt/rest/common/oss/path',
    body,
  })

export const getCustomerPrivilegeCodes = (customerId: Id) =>
  load({
    types: [
      'CUSTOMER_PRIVILEGE_CODE_REQUEST',
      'CUSTOMER_PRIVILEGE_CODE_SUCCESS',
      'CUSTOMER_PRIVILEGE_CODE_FAILURE',
    ],
    url: `/qoxapi/api/User/UserCustomer/PrivilegeCodes/${encodeURIComponent(customerId)}`,
  })

export const queryUserHierarchyPath = (body?: Body) =>
  load({
    types: ['USER_HIERARCHY_REQUEST', 'USER_HIERARCHY_SUCCESS', 'USER_HIERARCHY_FAILURE'],
    url: '/kiba-bff/bff/ledger/rest/common/queryUserHierarchyPath',
    body,
  })

export const getKnowledgeToken = (body?: Body) =>
  load({
    types: [
      'USER_KNOWLEDGE_TOKEN_REQUEST',
      'USER_KNOWLEDGE_TOKEN_SUCCESS',
      'USER_KNOWLEDGE_TOKEN_FAILURE',
    ],
    url: '/zizu/api/common/get/knowledge/token',
    body,
  })

export const getCallInHost = (body?: Body) =>
  load({
    types: ['USER_CALLIN_HOST_REQUEST', 'USER_CALLIN_HOST_SUCCESS', 'USER_CALLIN_HOST_FAILURE'],
    url: '/zizu/api/common/get/outer/host',
    body,
  })

export const loadStatistics = (body?: Body) =>
  load({
    types: ['STATISTICS_REQUEST', 'STATISTICS_SUCCESS', 'STATISTICS_FAILURE'],
    url: '/qoxapi/api/device/logbooklogs',
    body,
  })

/** Each call sends a new code to the phone. */
export const getPhoneAuthCode = (phone: string) =>
  write({
    types: ['PHONE_AUTHCODE_REQUEST', 'PHONE_AUTHCODE_SUCCESS', 'PHONE_AUTHCODE_FAILURE'],
    url: `/qoxapi/api/user/generatephoneauthcode/${encodeURIComponent(phone)}`,
    body: {},
  })

export const registerDevice = (body?: Body) =>
  write({
    types: ['REGISTER_DEVICE_REQUEST', 'REGISTER_DEVICE_SUCCESS', 'REGISTER_DEVICE_FAILURE'],
    url: '/qoxapi/api/user/registerDevice',
    body,
  })

export const unregisterDevice = (deviceId: string) =>
  write({
    types: ['UNREGISTER_DEVICE_REQUEST', 'UNREGISTER_DEVICE_SUCCESS', 'UNREGISTER_DEVICE_FAILURE'],
    url: '/qoxapi/api/user/unregisterDevice',
    body: { deviceId },
  })

export const postBkgLocation = (body?: Body) =>
  write({
    types: ['USER_BKG_LOCATION_REQUEST', 'USER_BKG_LOCATION_SUCCESS', 'USER_BKG_LOCATION_FAILURE'],
    url: '/qoxapi/api/user/location',
    body,
  })

export const updateUser = (body?: Body) =>
  write({
    types: ['USER_UPDATE_REQUEST', 'USER_UPDATE_SUCCESS', 'USER_UPDATE_FAILURE'],
    url: '/qoxapi/api/user/update',
    body,
  })

export const updatePassword = (body?: Body) =>
  write({
    types: ['USER_UPDATEPASS_REQUEST', 'USER_UPDATEPASS_SUCCESS', 'USER_UPDATEPASS_FAILURE'],
    url: '/qoxapi/api/user/resetpassword',
    body,
  })

export const saveFeedback = (body?: Body) =>
  write({
    types: ['FEEDBACK_LOG_SAVE_REQUEST', 'FEEDBACK_LOG_SAVE_SUCCESS', 'FEEDBACK_LOG_SAVE_FAILURE'],
    url: '/qoxapi/api/common/feedback',
    body,
  })

export const deleteLogImage = (body?: Body) =>
  write({
    types: [
      'FEEDBACK_DELETE_IMAGE_REQUEST',
      'FEEDBACK_DELETE_IMAGE_SUCCESS',
      'FEEDBACK_DELETE_IMAGE_FAILURE',
    ],
    url: '/qoxapi/api/images/delete',
    body,
  })

/** The albums of the phone's photo library. */
export const cacheAlbum = (data: unknown) => ({ type: 'CACHE_ALBUM_DATA', data })
export const refreshAlbum = (data: unknown) => ({ type: 'REFRESH_ALBUM_DATA', data })

export const logInfoChanged = (data: unknown) => ({ type: 'FEEDBACK_LOGINFO_CHANGED', data })
export const cleanFeedbackLog = () => ({ type: 'FEEDBACK_LOG_CLEAN' })

export const phoneInfoChanged = (data: unknown) => ({ type: 'PHONE_INFO_CHANGED', data })
export const countDown = () => ({ type: 'PHONE_MODIFY_COUNTER_CHANGED' })

export const cleanChangePassError = () => ({ type: 'USER_UPDATEPASS_CLEAN_ERROR' })

/** A password change that fails before anything is sent. */
export const errorChangePassword = (customErrorCode: string) => ({
  type: 'USER_UPDATEPASS_FAILURE',
  error: { Error: { customErrorCode } },
})

export const resetStatistics = (data: unknown) => ({ type: 'STATISTICS_RESET', data })

export const timeoutAlert = () => ({ type: 'TIMEOUT_ALERT' })
export const clearTimeoutAlert = () => ({ type: 'CLEAR_TIMEOUT_ALERT' })

export type Substation = { readonly id: Id; readonly name: string }

/** Brings back the substation that was chosen last; a text that can't be read changes nothing. */
export const loadSubStation = (): Thunk<Promise<void>> => async dispatch => {
  const data = parseJson((await secureStore.getItem('substation')) ?? 'null')
  if (data !== undefined) dispatch({ type: 'LOAD_SUBSTATION', data })
}

export const setSubstation =
  (data: Substation): Thunk =>
  dispatch => {
    void secureStore.setItem('substation', JSON.stringify(data))
    dispatch({ type: 'SET_SUBSTATION', data })
  }
