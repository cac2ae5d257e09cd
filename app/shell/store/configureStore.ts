/*
 * Builds the Redux store over the root slice. An action meets the thunk stage first, so functions
 * are run there and don't travel on to the request stage or the slices' effects.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { onSliceJoined } from '@/app/core/common/lateSlices'
import { runEffects } from '@/app/core/common/slices'
import type { Dispatch } from '@/app/core/common/store'
import { requestMiddleware } from '@/app/core/net/requestMiddleware'
import { rootReducer, rootSlice, type RootState } from './rootSlice'

export function configureStore(initialState?: RootState) {
  const stages = applyMiddleware<Dispatch, RootState>(
    thunk,
    requestMiddleware,
    runEffects(rootSlice),
  )
  const store = createStore(rootReducer, initialState, stages)
  // Redux computes state only when something is dispatched: without this action, a slice that has
  // joined would be missing from the state until the next one.
  onSliceJoined(() => store.dispatch({ type: 'SLICE_JOINED' }))
  return store
}
