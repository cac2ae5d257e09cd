import { payloadOf, type AppAction } from '@/app/core/common/actions'
import type { Slice } from '@/app/core/common/slices'
import { alertOf } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import { loginEffect } from './loginEffects'
import { isHostCheck, loginFailures, resetFailures } from './loginFailures'
import {
  COUNTDOWN,
  editForm,
  EMPTY_FORMS,
  FORM_RESETS,
  isGoodPassword,
  tick,
  withHost,
  withMobileSubmit,
  type FormEdit,
  type FormReset,
  type LoginForms,
} from './loginForm'

export type LoginState = LoginForms & {
  /** Why nobody was logged in, for the screen's hints. */
  readonly errCode: string | null
  /** 1 while the reset by e-mail runs, 0 when it succeeded, 2 when it failed. */
  readonly emailResetPosting: 0 | 1 | 2
  readonly resetErrorCode?: string | null
  /** 0 while the picture code loads, 1 when it came, 2 when it failed. */
  readonly verifyCodePosting?: 0 | 1 | 2
}

const INITIAL: LoginState = { ...EMPTY_FORMS, errCode: null, emailResetPosting: 0 }

const startOver = (state: LoginState): LoginState => ({
  ...INITIAL,
  ...withHost(INITIAL, state.password.host),
})

const withFetching = (state: LoginState, isFetching: boolean): LoginState => ({
  ...state,
  password: { ...state.password, isFetching },
  mobile: { ...state.mobile, isFetching },
})

function fail(state: LoginState, action: AppAction): LoginState {
  const failed: LoginState = { ...state, verifyCodePosting: 2 }
  if (isHostCheck(action)) return failed
  const { password, mobile } = withFetching(failed, false)
  const errCode = loginFailures.meaningOf(action)?.screen ?? null
  switch (action.type) {
    case 'LOGIN_FAILURE':
      return {
        ...failed,
        errCode,
        password: { ...password, submitEnable: true },
        mobile: { ...mobile, submitEnable: true },
      }
    case 'LOGIN_VERIFICODE_FAILURE':
      return {
        ...failed,
        errCode,
        password: { ...password, inputVeriCode: '', submitEnable: false },
        mobile: { ...mobile, submitEnable: false },
      }
    default:
      return { ...failed, password, mobile }
  }
}

/** The user is in all the same, but has to choose a better password. */
function demandPassword(state: LoginState): LoginState {
  const { password, mobile } = withFetching(state, false)
  return {
    ...state,
    errCode: 'mustChangePassword',
    password: { ...password, submitEnable: true },
    mobile: withMobileSubmit(mobile),
  }
}

function resetItem(state: LoginState, kind: FormReset): LoginState {
  const reset = FORM_RESETS[kind]
  if (!reset) return state
  return {
    ...state,
    errCode: null,
    password: { ...state.password, ...reset.password },
    mobile: { ...state.mobile, ...reset.mobile },
  }
}

function reduceForms(state: LoginState, action: AppAction): LoginState {
  switch (action.type) {
    case 'LOGIN_INFO_CHANGED': {
      const edit = action.data as FormEdit
      const forms = editForm(state, { ...edit, value: edit.value ?? '' })
      return { ...state, ...forms, errCode: edit.type === 'mobile' ? state.errCode : null }
    }
    case 'LOGIN_INFO_RESET':
      return resetItem(state, (action.data as { readonly type: FormReset }).type)
    case 'AUTHCODE_SUCCESS':
      return { ...state, mobile: { ...state.mobile, counter: COUNTDOWN, senderEnable: false } }
    case 'COUNTER_CHANGED':
      return { ...state, mobile: tick(state.mobile) }
    default:
      return state
  }
}

function reduceRequests(state: LoginState, action: AppAction): LoginState {
  switch (action.type) {
    case 'LOGIN_REQUEST':
      return { ...withFetching(state, true), errCode: null }
    case 'LOGIN_FAILURE':
    case 'AUTHCODE_FAILURE':
    case 'LOGIN_VERIFICODE_FAILURE':
      return fail(state, action)
    case 'LOGIN_BY_PASSWORD_SUCCESS':
      return isGoodPassword(state.password) ? startOver(state) : demandPassword(state)
    case 'LOGIN_SUCCESS':
    case 'LOGOUT_SUCCESS':
      return startOver(state)
    case 'LOGIN_VERIFICODE_REQUEST':
      return { ...state, verifyCodePosting: 0 }
    case 'LOGIN_VERIFICODE_SUCCESS': {
      const verifiCode = payloadOf<{ Content?: string }>(action) ?? state.password.verifiCode
      return { ...state, verifyCodePosting: 1, password: { ...state.password, verifiCode } }
    }
    case 'RESET_PASSWORD_REQUEST':
      return { ...state, emailResetPosting: 1 }
    case 'RESET_PASSWORD_SUCCESS':
      return { ...state, emailResetPosting: 0 }
    case 'RESET_PASSWORD_FAILURE': {
      const resetErrorCode = resetFailures.meaningOf(action)?.screen ?? null
      return { ...state, emailResetPosting: 2, resetErrorCode }
    }
    default:
      return state
  }
}

/** Somebody waits to get in: a failure that has no words of its own gets some. */
function wordsFor(action: AppAction): unknown {
  if (loginFailures.meaningOf(action)) return loginFailures.restate(action)
  const { msg } = (action.error ?? {}) as { readonly msg?: string }
  return alertOf(action) ?? (msg || localStr('lang_unknown_error'))
}

function restateError(action: AppAction): unknown {
  switch (action.type) {
    case 'LOGIN_FAILURE':
    case 'AUTHCODE_FAILURE':
    case 'LOGIN_VERIFICODE_FAILURE':
      return isHostCheck(action) ? null : wordsFor(action)
    case 'RESET_PASSWORD_FAILURE':
      return resetFailures.restate(action)
    default:
      return action.error
  }
}

/** The forms of the login screen, and how its requests stand. */
export const loginSlice: Slice<LoginState> = {
  reducer: (state = INITIAL, action) => reduceRequests(reduceForms(state, action), action),
  restateError,
  effect: (action, state = INITIAL) => loginEffect(action, state),
}

type Root = { readonly login: LoginState }
export const selectPasswordForm = (root: Root) => root.login.password
export const selectLoginErrCode = (root: Root) => root.login.errCode
