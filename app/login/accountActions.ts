import { write } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { secureStore } from '@/app/core/session/secureStore'

export const getRegAuthCode = (mobile: string) =>
  write({
    types: ['REG_AUTHCODE_REQUEST', 'REG_AUTHCODE_SUCCESS', 'REG_AUTHCODE_FAILURE'],
    url: '/qoxapi/api/user/regauthcode',
    body: { mobile },
  })

export const valideRegAuthCode = (mobile: string, code: string) =>
  write({
    types: [
      'VALIDE_REG_AUTHCODE_REQUEST',
      'VALIDE_REG_AUTHCODE_SUCCESS',
      'VALIDE_REG_AUTHCODE_FAILURE',
    ],
    url: '/qoxapi/api/user/validateregauthcode',
    body: { mobile, code },
  })

export const reg = (
  Telephone: string,
  AuthCode: string,
  Name: string,
  Email: string,
  Password: string,
) =>
  write({
    types: ['REG_REQUEST', 'REG_SUCCESS', 'REG_FAILURE'],
    url: '/qoxapi/api/user/reg',
    body: { Telephone, AuthCode, Name, Email, Password },
  })

/** Without `affirm` the service only checks whether name and address belong together. */
export const resetPassword = (userName: string, email: string, affirm: boolean) =>
  write({
    types: ['RESET_PASSWORD_REQUEST', 'RESET_PASSWORD_SUCCESS', 'RESET_PASSWORD_FAILURE'],
    url: '/qoxapi/api/user/ResetPassword/Email',
    body: { userName, email, isSure: affirm ? 1 : 0 },
  })

export const uploadUserIcon = (id: Id, file: unknown) =>
  write({
    types: ['UPLOAD_USER_ICON_REQUEST', 'UPLOAD_USER_ICON_SUCCESS', 'UPLOAD_USER_ICON_FAILURE'],
    url: '/qoxapi/api/user/profile/avatar/upload',
    body: { id, file },
  })

export const agreePrivacy = (value: boolean | number | string) =>
  write({
    types: ['AGREE_PRIVACY_REQUEST', 'AGREE_PRIVACY_SUCCESS', 'AGREE_PRIVACY_FAILURE'],
    url: `/qoxapi/api/user/setprivacy/${encodeURIComponent(value)}`,
  })

export const changePartner = (partner: string) =>
  write({
    types: ['CHANGE_PARTNER_REQUEST', 'CHANGE_PARTNER_SUCCESS', 'CHANGE_PARTNER_FAILURE'],
    url: `/bff/comp-auth/rest/ChangeServiceProvider/${encodeURIComponent(partner)}`,
    partner,
  })

/** The service provider comes back at the next start. */
export const setPartner =
  (partner: string): Thunk =>
  dispatch => {
    void secureStore.setItem('partner', partner)
    dispatch({ type: 'LOAD_SELECT_PARTNER', partner })
  }
