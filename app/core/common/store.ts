import { useDispatch } from 'react-redux'
import type { ApiCallAction, AppAction } from './actions'

/** An action that is a function gets the store's own means, and answers what it likes. */
export type Thunk<R = void> = (dispatch: Dispatch, getState: () => unknown) => R

export type Dispatch = {
  <R>(thunk: Thunk<R>): R
  /**
   * Answers, once the outcome has been reduced, whether the request succeeded; never rejects. An
   * answer that came too late, after the session ended, is no success.
   */
  (call: ApiCallAction): Promise<boolean>
  (action: AppAction): AppAction
}

export const useAppDispatch = useDispatch.withTypes<Dispatch>()
