import { payloadOf, type AppAction } from './actions'
import { ownFailure, type FailureTable } from './failureTable'
import { sameId, type Id } from './id'
import { reducerOf, type Clause, type On } from './reducerOf'
import { isKind, type Request } from './requests'
import { commonReducer, type Slice } from './slices'

/** The record that a screen is about, and how the last request for it went. */
export type Held<R> = {
  readonly id?: Id
  readonly status: 'idle' | 'loading' | 'ready' | 'failed'
  readonly record?: R
  /** What the failure means to the screen, where the table of failures says so. */
  readonly failure?: string
  /** Of the request that is answered last. */
  readonly requestId?: unknown
}

const NOTHING: Held<never> = { status: 'idle' }

type Options<F, R> = {
  /** Which record the request is about. */
  readonly idOf: (action: AppAction & F) => Id | undefined
  /** Undefined where the service knows no such record. */
  readonly read: (payload: unknown, action: AppAction & F, before?: R) => R | undefined
  readonly failures?: FailureTable
}

/**
 * A slice for the one record that a screen is about. Only the answer to the last request counts, and
 * `of` hands the record to the screen of its own id alone: what is late or another's shows nowhere.
 */
export function heldRecord<F extends object, R>(
  request: Pick<Request<never, F>, 'asked' | 'answered' | 'failed'>,
  { idOf, read, failures }: Options<F, R>,
  clausesOf: (on: On<Held<R>>) => readonly Clause<Held<R>>[] = () => [],
) {
  const reducer = reducerOf<Held<R>>(NOTHING, on => [
    on(request.asked, (state, action) => {
      const id = idOf(action)
      const record = sameId(id, state.id) ? state.record : undefined
      return { id, record, status: 'loading', requestId: action.requestId }
    }),
    on(request.answered, (state, action) => {
      if (action.requestId !== state.requestId) return state
      const record = read(payloadOf(action), action, state.record)
      return { ...state, record, status: 'ready', failure: undefined }
    }),
    on(request.failed, (state, action) => {
      if (action.requestId !== state.requestId) return state
      const { screen } = failures?.meaningOf(action) ?? ownFailure(action) ?? {}
      return { ...state, status: 'failed', failure: screen }
    }),
    ...clausesOf(on),
  ])
  const slice: Slice<Held<R>> = {
    reducer: commonReducer(reducer, NOTHING),
    ...(failures && {
      restateError: action =>
        isKind(action, request.failed) ? failures.restate(action) : action.error,
    }),
  }
  return {
    slice,
    of: (state: Held<R>, id: Id | null | undefined): Held<R> =>
      sameId(id, state.id) ? state : NOTHING,
  }
}
