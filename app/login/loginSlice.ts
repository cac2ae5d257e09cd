/*
 * Keeps the state of the login screen, from typing through the requests to their answers. The
 * reducer leaves the field rules to loginForm and adds how each request stands; restateError turns
 * a refusal into the alert's text, or null where the screen tells it; the effect hands the action
 * on to loginEffect. The table in loginFailures decides between hint and alert, so the reducer and
 * restateError have to read the same one.
 */
import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { reasonOf } from '@/app/core/common/reasonOf'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { alertOf } from '@/app/core/session/errorSlice'
import { endSession, loginByPassword, loginByPhone } from '@/app/core/session/userRequests'
import { localStr } from '@/app/core/texts/localization'
import { resetPassword } from './accountActions'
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
  type FormReset,
  type LoginForms,
} from './loginForm'
import {
  countDown,
  getAuthCode,
  getVerificationCode,
  loginInfoChanged,
  resetLoginItem,
  verificationFailed,
} from './userActions'

export type LoginState = LoginForms & {
  /** Why nobody was logged in, for the screen's hints. */
  readonly errCode: string | null
  /** 1 while the reset by e-mail runs, 0 when it succeeded, 2 when it failed. */
  readonly emailResetPosting: 0 | 1 | 2
  /**
   * Null after a failure whose code the reset screen doesn't know.
   */
  readonly resetErrorCode?: string | null
  /** 0 while the picture code loads, 1 when it came, 2 when it failed. */
  readonly verifyCodePosting?: 0 | 1 | 2
}

const INITIAL: LoginState = { ...EMPTY_FORMS, errCode: null, emailResetPosting: 0 }

/**
 * The host outlives the login, so the next one starts at the same server.
 */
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
  // Each failure handled here counts as one of the picture code too, also that of a password
  // login.
  const failed: LoginState = { ...state, verifyCodePosting: 2 }
  // Has to come before the flags are touched: a host check says nothing about a login that may be
  // running.
  if (isHostCheck(action)) return failed
  const { password, mobile } = withFetching(failed, false)
  // Null for a code that has only an alert text, such as 050001212602, so an older hint goes away.
  const errCode = loginFailures.meaningOf(action)?.screen ?? null
  if (isKind(action, loginByPassword.failed)) {
    return {
      ...failed,
      errCode,
      password: { ...password, submitEnable: true },
      mobile: { ...mobile, submitEnable: true },
    }
  }
  // The picture code was refused, so it is emptied, and the button waits until another is typed.
  if (isKind(action, verificationFailed)) {
    return {
      ...failed,
      errCode,
      password: { ...password, inputVeriCode: '', submitEnable: false },
      mobile: { ...mobile, submitEnable: false },
    }
  }
  // A phone code that could not be sent ends the waiting, but leaves the hint and the buttons
  // alone.
  return { ...failed, password, mobile }
}

/** The user is in all the same, but has to choose a better password. */
function demandPassword(state: LoginState): LoginState {
  // Unlike startOver this keeps what was typed; the mobile button is worked out again from its own
  // fields.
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
  // "clean" ends here: the very same state comes back, with its hint.
  if (!reset) return state
  return {
    ...state,
    errCode: null,
    password: { ...state.password, ...reset.password },
    mobile: { ...state.mobile, ...reset.mobile },
  }
}

/**
 * Shared by the reducer and restateError, so a kind added here gets both its state and its words.
 */
const LOGIN_FAILURES = [loginByPassword.failed, getAuthCode.failed, verificationFailed]

const reducer = reducerOf(INITIAL, (on, follow) => [
  on(loginInfoChanged, (state, { data }) => {
    const forms = editForm(state, { ...data, value: data.value ?? '' })
    // Typing in the password form takes its hint away; typing in the mobile form leaves it.
    return { ...state, ...forms, errCode: data.type === 'mobile' ? state.errCode : null }
  }),
  on(resetLoginItem, (state, { data }) => resetItem(state, data.type)),
  on(getAuthCode.answered, state => ({
    ...state,
    mobile: { ...state.mobile, counter: COUNTDOWN, senderEnable: false },
  })),
  on(countDown, state => ({ ...state, mobile: tick(state.mobile) })),

  on(loginByPassword.asked, state => ({ ...withFetching(state, true), errCode: null })),
  on(LOGIN_FAILURES, fail),
  on(loginByPassword.answered, state =>
    isGoodPassword(state.password) ? startOver(state) : demandPassword(state),
  ),
  on([loginByPhone.answered, endSession.answered], startOver),
  on(getVerificationCode.asked, state => ({ ...state, verifyCodePosting: 0 })),
  on(getVerificationCode.answered, (state, action) => {
    // An answer without a payload keeps the picture that is there.
    const verifiCode = payloadOf<{ Content?: string }>(action) ?? state.password.verifiCode
    return { ...state, verifyCodePosting: 1, password: { ...state.password, verifiCode } }
  }),
  follow(resetPassword, 'emailResetPosting', [1, 0, 2]),
  on(resetPassword.failed, (state, action) => ({
    ...state,
    resetErrorCode: resetFailures.meaningOf(action)?.screen ?? null,
  })),
])

/**
 * Every refused login gets a text. The alert's usual codes speak of a session: before the login they
 * would only log out, and empty the form.
 */
function wordsFor(action: AppAction): unknown {
  // The login's own table goes first: it gives 500 the alert 503, and null for codes that the
  // screen explains.
  if (loginFailures.meaningOf(action)) return loginFailures.restate(action)
  const alert = alertOf(action)
  // Handed on as the bare code, not as a text.
  if (alert === '503') return alert
  if (alert === '008') return localStr('lang_account_deleted')
  const { msg } = (action.error ?? {}) as { readonly msg?: string }
  // The reason in the reply wins, then the error's own message; the general text makes sure that
  // something is said.
  return reasonOf(action.error) || msg || localStr('lang_unknown_error')
}

function restateError(action: AppAction): unknown {
  // Null for a host check, as the page that asked tells of it itself.
  if (isKind(action, ...LOGIN_FAILURES)) return isHostCheck(action) ? null : wordsFor(action)
  // Failures of other requests pass through unchanged.
  return isKind(action, resetPassword.failed) ? resetFailures.restate(action) : action.error
}

/** The forms of the login screen, and how its requests stand. */
export const loginSlice: Slice<LoginState> = {
  reducer,
  restateError,
  // The forms are part of the state, so the state itself serves as the second argument.
  effect: (action, state = INITIAL) => loginEffect(action, state),
}

type Root = { readonly login: LoginState }
export const selectPasswordForm = (root: Root) => root.login.password
export const selectLoginErrCode = (root: Root) => root.login.errCode
