/*
 * Holds the rules of the two login forms as functions that return new forms and leave the old ones
 * alone. An edit goes through editForm to the form it names, which takes the value and then works
 * out its button flags again; a host goes into both forms. The countdown and the table of resets
 * are applied by the reducer.
 */
import { verifyPass } from '@/app/core/common/miscUtils'

type PasswordForm = {
  readonly userName: string
  /** As it was typed; it is encrypted only when the login is sent. */
  readonly password: string
  /**
   * Worked out again after each edit of this form; the reducer also sets it when a login is
   * answered or refused.
   */
  readonly submitEnable: boolean
  readonly isFetching: boolean
  /** The picture code of the service; `Content` is a Base64 PNG. */
  readonly verifiCode: { readonly Content?: string } | null
  readonly inputVeriCode: string
  readonly host: string
}

type MobileForm = {
  readonly phoneNumber: string
  readonly validCode: string
  /** Seconds until a new code may be asked for; "" while none runs. */
  readonly counter: number | ''
  readonly submitEnable: boolean
  /**
   * Whether a phone code can be asked for: off while the countdown runs.
   */
  readonly senderEnable: boolean
  readonly isFetching: boolean
  readonly host: string
}

export type LoginForms = { readonly password: PasswordForm; readonly mobile: MobileForm }

export const EMPTY_FORMS: LoginForms = {
  password: {
    userName: '',
    password: '',
    submitEnable: false,
    isFetching: false,
    verifiCode: null,
    inputVeriCode: '',
    host: '',
  },
  mobile: {
    phoneNumber: '',
    validCode: '',
    counter: '',
    submitEnable: false,
    senderEnable: false,
    isFetching: false,
    host: '',
  },
}

/**
 * In seconds, as tick takes one off each time.
 */
export const COUNTDOWN = 60

const isBlank = (text: string) => text.trim() === ''

/**
 * While the countdown runs the flag stays as it is, so typing another number can't bring the next
 * code sooner.
 */
const withSender = (form: MobileForm): MobileForm =>
  form.counter === ''
    ? { ...form, senderEnable: /^\d{11}$/.test(form.phoneNumber) && !isBlank(form.host) }
    : form

/**
 * Has to run after the fields are changed, for it reads them from the form it gets.
 */
export const withMobileSubmit = (form: MobileForm): MobileForm => ({
  ...form,
  submitEnable: form.phoneNumber !== '' && form.validCode.length >= 4 && !isBlank(form.host),
})

const withPasswordSubmit = (form: PasswordForm): PasswordForm => ({
  ...form,
  submitEnable: Boolean(form.userName && form.password && form.inputVeriCode),
})

/** What was sent has no blanks around it. */
export const isGoodPassword = ({ password }: PasswordForm): boolean => verifyPass(password.trim())

/** Both forms log in at the same server. */
export const withHost = ({ password, mobile }: LoginForms, host: string): LoginForms => ({
  password: { ...password, host },
  mobile: { ...mobile, host },
})

export type FormEdit = {
  readonly type: 'password' | 'mobile'
  readonly input: string
  readonly value: string
}

function editMobile(forms: LoginForms, { input, value }: FormEdit): LoginForms {
  if (input === 'host') {
    const { password, mobile } = withHost(forms, value)
    return { password, mobile: withMobileSubmit(withSender(mobile)) }
  }
  // Whatever is neither the host nor the phone number counts as the code from the message.
  if (input !== 'phoneNumber') {
    return { ...forms, mobile: withMobileSubmit({ ...forms.mobile, validCode: value }) }
  }
  // Emptying the number ends the countdown, so withSender judges the next number afresh.
  const counter = value === '' ? '' : forms.mobile.counter
  const mobile = { ...forms.mobile, phoneNumber: value, counter }
  return { ...forms, mobile: withMobileSubmit(withSender(mobile)) }
}

function editPassword(forms: LoginForms, { input, value }: FormEdit): LoginForms {
  const { password, mobile } = input === 'host' ? withHost(forms, value) : forms
  const isKnown = input === 'userName' || input === 'inputVeriCode' || input === 'host'
  // An input with another name lands in the password, so a new field has to be added to isKnown
  // first.
  const field = isKnown ? input : 'password'
  return { mobile, password: withPasswordSubmit({ ...password, [field]: value }) }
}

export const editForm = (forms: LoginForms, edit: FormEdit): LoginForms =>
  edit.type === 'mobile' ? editMobile(forms, edit) : editPassword(forms, edit)

/** One second of the countdown before a new phone code. */
export function tick(form: MobileForm): MobileForm {
  // From 60, the 59th tick leaves 1 and the 60th gives "", which enables the sender.
  const counter = form.counter === '' || form.counter <= 1 ? '' : form.counter - 1
  return { ...form, counter, senderEnable: counter === '' || form.senderEnable }
}

/**
 * "clean" has no entry in FORM_RESETS: the form stays, and only the stored token goes.
 */
export type FormReset =
  'resetname' | 'resetpassword' | 'resetphone' | 'resetCode' | 'resetPassCode' | 'clean'

/**
 * The button goes off with the code, since a login can't be sent without one.
 */
const NO_CODE = { inputVeriCode: '', submitEnable: false }

/** What each kind of reset empties. */
export const FORM_RESETS: Readonly<
  Record<string, { password?: Partial<PasswordForm>; mobile?: Partial<MobileForm> }>
> = {
  resetname: { password: { password: '', ...NO_CODE } },
  resetpassword: { password: { password: '', submitEnable: false } },
  resetphone: {
    password: { userName: '', password: '', submitEnable: false },
    mobile: { phoneNumber: '', senderEnable: false, submitEnable: false },
  },
  resetCode: { mobile: { validCode: '', senderEnable: true, submitEnable: false, counter: '' } },
  resetPassCode: { password: NO_CODE },
}
