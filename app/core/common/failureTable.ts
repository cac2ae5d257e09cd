import { errorCode, type AppAction } from './actions'

/** What a failure code of the service means to the user; without `alert` no alert is shown. */
export type FailureMeaning<S = string> = {
  readonly alert?: string
  /** A code or a text for the screen that asked. */
  readonly screen?: S
}

type FailureRows<S = string> = Readonly<Record<string, FailureMeaning<S>>>

export type FailureTable<S = string> = {
  /** The meaning of the action's failure; undefined when its code is not in the table. */
  readonly meaningOf: (action: AppAction) => FailureMeaning<S> | undefined
  /** The error that the alert gets; a code outside the table keeps the error as it is. */
  readonly restate: (action: AppAction) => unknown
}

/** A failure that the app itself raised names the screen's code outright. */
export function ownFailure(action: AppAction): FailureMeaning | undefined {
  const error = action.error as { Error?: { customErrorCode?: string } } | null | undefined
  const screen = error?.Error?.customErrorCode
  return screen ? { screen } : undefined
}

/** The services number their failures alike in the last five characters of the code. */
export const lastFive = (code: string): string => code.slice(-5)

/** `keyOf` says which piece of a failure's code is looked up; without it, the whole code is. */
export function failureTable<S = string>(
  rows: FailureRows<S>,
  keyOf: (code: string) => string = code => code,
): FailureTable<S> {
  const meanings = new Map(Object.entries(rows))
  const meaningOf = (action: AppAction) => meanings.get(keyOf(errorCode(action)))
  return {
    meaningOf,
    restate(action) {
      const meaning = meaningOf(action)
      return meaning ? (meaning.alert ?? null) : action.error
    },
  }
}
