/*
 * Mounts the gallery below the Redux store, the gesture root, the safe area and a navigator.
 * `Entry` is the first screen of the stack: it connects the failure alerts and the login to the
 * navigation, then hands `GalleryScreen` to `SceneHost`. `PageWarpper` is registered beside it, so
 * that navigation can reach it by name. `OverlayHost` stands outside the navigator and thus
 * belongs to no single screen.
 */
import { NavigationContainer, type ParamListBase } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { StyleSheet } from 'react-native'
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context'
import { Provider, useSelector } from 'react-redux'
import { selectHasLogin } from '@/app/core/session/userSlice'
import { PageWarpper } from '@/app/shell/host/PageWarpper'
import { SceneHost } from '@/app/shell/host/SceneHost'
import { useFailureAlerts } from '@/app/shell/start/useFailureAlerts'
import { useLoginAbove } from '@/app/shell/start/useLoginAbove'
import { useThemedTree } from '@/app/shell/start/useThemedTree'
import { OverlayHost } from '@/app/ui/dialogs/OverlayHost'
import type { Navigation } from '@/app/ui/scene/scene'
import { GestureRoot } from '@/platform/gestureRoot'
import { GalleryScreen } from './GalleryScreen'
import { store } from './session'

const Stack = createStackNavigator<ParamListBase>()
/**
 * Made once, like `ROUTE`, so `SceneHost` receives the same objects in every render.
 */
const SCENE = { component: GalleryScreen }
const ROUTE = { id: 'gallery' }

/**
 * The hooks need a screen's navigation and the store, so they run here and not in `Gallery`, which
 * itself creates both surroundings.
 */
function Entry({ navigation }: { readonly navigation: Navigation }) {
  useFailureAlerts(navigation)
  // The strict comparison counts only `false` as logged out; an undefined state would not.
  useLoginAbove(navigation, useSelector(selectHasLogin) === false)
  return <SceneHost initComponent={SCENE} navigation={navigation} route={ROUTE} />
}

/** Shows the widgets in the surroundings that the app gives them. */
export function Gallery() {
  // Until the hook gives a truthy value nothing below is mounted, so no widget draws before that.
  if (!useThemedTree()) return null
  return (
    <Provider store={store}>
      <GestureRoot style={styles.fill}>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <NavigationContainer documentTitle={{ enabled: false }}>
            <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: styles.fill }}>
              <Stack.Screen name="Entry" component={Entry} />
              <Stack.Screen name="PageWarpper" component={PageWarpper} />
            </Stack.Navigator>
          </NavigationContainer>
          <OverlayHost />
        </SafeAreaProvider>
      </GestureRoot>
    </Provider>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
