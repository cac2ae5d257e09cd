import type { ApiCall, ApiCallAction, AppAction, Question } from './actions'

/** What a reducer listens to; `F` are the fields that the sender gives its action. */
export type Kind<F = unknown> = { readonly type: string; readonly fields?: F }
export type FieldsOf<K extends Kind> = K extends Kind<infer F> ? F : never

type Names = string | ApiCall['types']

/** Makes the action that asks; its three kinds say how the request went. */
export type Request<A extends readonly unknown[] = never, F = unknown> = {
  (...input: A): ApiCallAction & F
  readonly asked: Kind<F>
  readonly answered: Kind<F>
  readonly failed: Kind<F>
}

/** An action that asks nothing of the service. */
export type Event<A extends readonly unknown[], F> = { (...input: A): AppAction & F } & Kind<F>

const typesOf = (names: Names): ApiCall['types'] =>
  typeof names === 'string' ? [`${names}_REQUEST`, `${names}_SUCCESS`, `${names}_FAILURE`] : names

/** For listeners in a lower layer, which can't import the request itself. */
export function kindsOf<F = unknown>(names: Names) {
  const [asked, answered, failed] = typesOf(names).map(type => ({ type })) as [
    Kind<F>,
    Kind<F>,
    Kind<F>,
  ]
  return { asked, answered, failed }
}

function request<A extends readonly unknown[], F extends Question>(
  road: ApiCallAction['road'],
  names: Names,
  make: (...input: A) => F,
): Request<A, F> {
  const types = typesOf(names)
  const ask = (...input: A) => ({ ...make(...input), types, road })
  return Object.assign(ask, kindsOf<F>(names))
}

/** A remembered answer shows at once, and the fresh one follows: it can be answered twice. */
export const loads = <A extends readonly unknown[], F extends Question>(
  names: Names,
  make: (...input: A) => F,
) => request('load', names, make)

/** For what is edited in the app: a remembered answer would bring back how it was before. */
export const loadsFresh = <A extends readonly unknown[], F extends Question>(
  names: Names,
  make: (...input: A) => F,
) => request('freshLoad', names, make)

/** A write counts as done only when the service has answered. */
export const writes = <A extends readonly unknown[], F extends Question>(
  names: Names,
  make: (...input: A) => F,
) => request('write', names, make)

/** Without `make`, the creator's argument travels as `data`. */
export function event<D = void>(type: string): Event<[data: D], { readonly data: D }>
export function event<A extends readonly unknown[], F extends object>(
  type: string,
  make: (...input: A) => F,
): Event<A, F>
export function event(
  type: string,
  make: (...input: readonly unknown[]) => object = data => ({ data }),
) {
  return Object.assign((...input: readonly unknown[]) => ({ ...make(...input), type }), { type })
}

/** Whether the action is of one of these kinds, whose fields it then has. */
export function isKind<F extends object>(
  action: AppAction,
  ...kinds: readonly Kind<F>[]
): action is AppAction & F
export function isKind(action: AppAction, ...kinds: readonly Kind[]): boolean
export function isKind({ type }: AppAction, ...kinds: readonly Kind[]): boolean {
  return kinds.some(kind => kind.type === type)
}
