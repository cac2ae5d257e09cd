import { useDispatch } from 'react-redux'
import type { ApiCallAction, AppAction } from './actions'

/** An action that is a function gets the store's own means, and answers what it likes. */
export type Thunk<R = void> = (dispatch: Dispatch, getState: () => unknown) => R

export type Dispatch = {
  <R>(thunk: Thunk<R>): R
  /** Settles when the answer, or the failure, has been reduced; never rejects. */
  (call: ApiCallAction): Promise<void>
  (action: AppAction): AppAction
}

export const useAppDispatch = useDispatch.withTypes<Dispatch>()
