import { isRecord } from './json'

/** Any action of the store. The fields beside the type are the sender's own. */
export type AppAction = { readonly type: string; readonly [field: string]: unknown }

/** What a feature says about a request; every further field travels on to its reducers. */
export type Question = {
  /** A path under the server host, beginning with "/". Outside values enter it percent-encoded. */
  readonly url: string
  /** With a body the request is a POST, without one a GET. */
  readonly body?: unknown
  /**
   * No alert for a failure, since its page shows it, or nobody waits for the answer. With "whenLost",
   * the page shows only that no answer came, and a refusal still raises one.
   */
  readonly isQuiet?: boolean | 'whenLost'
  readonly [field: string]: unknown
}

export type ApiCall = Question & {
  /** The action types of the request, its success and its failure. */
  readonly types: readonly [request: string, success: string, failure: string]
}

/** An action that asks the store for a request; only a "load" may be answered from memory. */
export type ApiCallAction = ApiCall & { readonly road: 'load' | 'freshLoad' | 'write' }

/**
 * What the service answered. The network client unwraps the envelope; some older answers
 * come with their record still under `Result`.
 */
export function payloadOf<T>(action: AppAction): T | undefined {
  const { response } = action
  return (isRecord(response) && 'Result' in response ? response.Result : response) as T | undefined
}

/** A list that the service answered. Where it has none, its answer may be a record without one. */
export function listOf<T>(action: AppAction): readonly T[] {
  const payload = payloadOf(action)
  return Array.isArray(payload) ? payload : []
}

/** A list in a record; services send null where a list would be empty. */
export function listIn<R extends object, K extends keyof R>(
  record: R | null | undefined,
  field: K,
): readonly ItemOf<R[K]>[] {
  const value: unknown = record?.[field]
  return Array.isArray(value) ? value : []
}
type ItemOf<L> = L extends readonly (infer Item)[] ? Item : never

/** A list without what is no record: one `null` among them would blank a whole page. */
export const recordsOf = <T extends object>(list: unknown): readonly T[] =>
  Array.isArray(list) ? (list.filter(isRecord) as never) : []

export const recordsIn = <R extends object, K extends keyof R>(
  record: R | null | undefined,
  field: K,
): readonly RecordOf<R[K]>[] => recordsOf(record?.[field])
type RecordOf<L> = unknown extends L
  ? Readonly<Record<string, unknown>>
  : Extract<ItemOf<L>, object>

/** The service's failure code, or "" where the failure carries none. */
export function errorCode(action: AppAction): string {
  const code = (action.error as { Error?: unknown } | null | undefined)?.Error
  return typeof code === 'string' ? code : ''
}
