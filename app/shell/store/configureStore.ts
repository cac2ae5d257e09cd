import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux'
import { thunk } from 'redux-thunk'
import type { AppAction } from '@/app/core/common/actions'
import { onSliceJoined } from '@/app/core/common/lateSlices'
import type { Dispatch } from '@/app/core/common/store'
import { requestMiddleware } from '@/app/core/net/requestMiddleware'
import { rootReducer, rootSlice, type RootState } from './rootSlice'

/** What an action changes outside the store happens before the slices and screens see it. */
const runEffects: Middleware<object, RootState> = store => next => given => {
  rootSlice.effect?.(given as AppAction, store.getState())
  return next(given)
}

export function configureStore(initialState?: RootState) {
  const stages = applyMiddleware<Dispatch, RootState>(thunk, requestMiddleware, runEffects)
  const store = createStore(rootReducer, initialState, stages)
  onSliceJoined(() => store.dispatch({ type: 'SLICE_JOINED' }))
  return store
}
