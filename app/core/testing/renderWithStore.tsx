import { act, render } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import type { ApiCallAction } from '@/app/core/common/actions'
import { BEFORE_ERROR, BEHIND_ERROR, latePlace } from '@/app/core/common/lateSlices'
import { combineSlices, runEffects } from '@/app/core/common/slices'
import type { Dispatch } from '@/app/core/common/store'
import { commonSlice } from '@/app/core/session/commonSlice'
import { customerSlice } from '@/app/core/session/customerSlice'
import { errorSlice } from '@/app/core/session/errorSlice'
import type { UserRecord } from '@/app/core/session/userRecord'
import { userSlice } from '@/app/core/session/userSlice'
import { OverlayHost } from '@/app/ui/dialogs/OverlayHost'
import { SceneContext, type SceneProps } from '@/app/ui/scene/scene'
import { testScene } from '@/app/ui/scene/testScene'
import { answersByHand } from './answersByHand'

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 }
const places = (keys: readonly Parameters<typeof latePlace>[0][]) =>
  Object.fromEntries(keys.map(key => [key, latePlace(key)]))

type Surroundings = {
  readonly user?: UserRecord
  /** Those of the screen's feature that load with the app, and so join no place. */
  readonly slices?: Parameters<typeof combineSlices>[0]
}

/**
 * For tests: a screen in the real store, whose requests wait until `answer` or `fail` is called
 * with them. The slices run in the order of the app's own store.
 */
export function renderWithStore(
  draw: (props: SceneProps) => ReactElement,
  { user, slices }: Surroundings = {},
) {
  const rootSlice = combineSlices({
    user: userSlice,
    ...places(BEFORE_ERROR),
    ...slices,
    error: errorSlice,
    ...places(BEHIND_ERROR),
    common: commonSlice,
    customer: customerSlice,
  })
  const hand = answersByHand()
  const stages = applyMiddleware<Dispatch>(thunk, hand.middleware, runEffects(rootSlice))
  const store = createStore(rootSlice.reducer, undefined, stages)
  if (user) store.dispatch({ type: 'USER_SUCCESS', response: user })

  const scene = testScene()
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={NO_INSETS}>
        <SceneContext value={scene}>
          {draw({ navigation: scene.navigation, route: { id: 'screen' } })}
        </SceneContext>
        <OverlayHost />
      </SafeAreaInsetsContext>
    </Provider>,
  )
  /** For what the screen itself does not ask. */
  const ask = (call: ApiCallAction) => act(() => void store.dispatch(call))
  return { store, scene, ask, ...hand.answering }
}
