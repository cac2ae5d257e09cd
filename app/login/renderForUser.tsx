import { render } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'
import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { combineSlices } from '@/app/core/common/slices'
import type { Dispatch } from '@/app/core/common/store'
import { requestMiddleware } from '@/app/core/net/requestMiddleware'
import type { UserRecord } from '@/app/core/session/userRecord'
import { userSlice } from '@/app/core/session/userSlice'
import { OverlayHost } from '@/app/ui/dialogs/OverlayHost'
import { SceneContext } from '@/app/ui/scene/scene'
import { testScene } from '@/app/ui/scene/testScene'

/** For tests: what the screen did to its scene. */
export const scene = testScene()
export const sceneProps = { navigation: scene.navigation, route: { id: 'screen' } }

type Slices = Parameters<typeof combineSlices>[0]

/** For tests: a store that sends requests, as the app's does. */
export const storeWith = <T extends Slices>(slices: T) =>
  createStore(
    combineSlices(slices).reducer,
    undefined,
    applyMiddleware<Dispatch>(thunk, requestMiddleware),
  )

/** For tests: shows a screen to somebody who is logged in. */
export function renderForUser(screen: ReactElement, response: UserRecord) {
  const store = storeWith({ user: userSlice })
  store.dispatch({ type: 'USER_SUCCESS', response })
  render(
    <Provider store={store}>
      <SceneContext value={scene}>{screen}</SceneContext>
      <OverlayHost />
    </Provider>,
  )
  return store
}
