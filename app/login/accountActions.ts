/*
 * Turns the arguments of the registration and password requests into an address and a body, under
 * an action name for each. The spelling of the body keys differs from request to request, so it
 * has to stay as it is. Choosing a partner sends nothing: it goes to the secure store and to the
 * state.
 */
import { writes } from '@/app/core/common/requests'
import type { Thunk } from '@/app/core/common/store'
import { secureStore } from '@/app/core/session/secureStore'
import { partnerLoaded } from '@/app/core/session/userRequests'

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

/** The service provider comes back at the next start. */
export const setPartner =
  (partner: string): Thunk =>
  dispatch => {
    // The write isn't awaited, so the state has the partner before it is surely stored.
    void secureStore.setItem('partner', partner)
    dispatch(partnerLoaded(partner))
  }
