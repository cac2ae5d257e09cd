import { writes } from '@/app/core/common/requests'
import type { Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { secureStore } from '@/app/core/session/secureStore'

export const getRegAuthCode = writes('REG_AUTHCODE', (mobile: string) => ({
  url: '/qoxapi/api/user/regauthcode',
  body: { mobile },
}))

export const valideRegAuthCode = writes('VALIDE_REG_AUTHCODE', (mobile: string, code: string) => ({
  url: '/qoxapi/api/user/validateregauthcode',
  body: { mobile, code },
}))

export const reg = writes(
  'REG',
  (Telephone: string, AuthCode: string, Name: string, Email: string, Password: string) => ({
    url: '/qoxapi/api/user/reg',
    body: { Telephone, AuthCode, Name, Email, Password },
  }),
)

/** Without `affirm` the service only checks whether name and address belong together. */
export const resetPassword = writes(
  'RESET_PASSWORD',
  (userName: string, email: string, affirm: boolean) => ({
    url: '/qoxapi/api/user/ResetPassword/Email',
    body: { userName, email, isSure: affirm ? 1 : 0 },
  }),
)

export const uploadUserIcon = writes('UPLOAD_USER_ICON', (id: Id, file: unknown) => ({
  url: '/qoxapi/api/user/profile/avatar/upload',
  body: { id, file },
}))

export const agreePrivacy = writes('AGREE_PRIVACY', (value: boolean | number | string) => ({
  url: `/qoxapi/api/user/setprivacy/${encodeURIComponent(value)}`,
}))

export const changePartner = writes('CHANGE_PARTNER', (partner: string) => ({
  url: `/bff/comp-auth/rest/ChangeServiceProvider/${encodeURIComponent(partner)}`,
  partner,
}))

/** The service provider comes back at the next start. */
export const setPartner =
  (partner: string): Thunk =>
  dispatch => {
    void secureStore.setItem('partner', partner)
    dispatch({ type: 'LOAD_SELECT_PARTNER', partner })
  }
