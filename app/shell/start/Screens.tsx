import {
  createNavigationContainerRef,
  DefaultTheme,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import { useWatched } from '@/app/core/common/watched'
import { PageWarpper } from '@/app/shell/host/PageWarpper'
import type { SceneRecord } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { EntryView } from './EntryView'
import { transitionOf } from './transitions'
import { isInTransition, transitionListeners } from './transitionWatch'

const Stack = createStackNavigator<ParamListBase>()
const container = createNavigationContainerRef()

/** Whether a screen lies above the entry. */
export const hasPushedScreen = (): boolean => container.isReady() && container.canGoBack()

/**
 * A second tap must not reach the screen that is just coming in. A view that only takes taps would be
 * collapsed on phones, and take none.
 */
const TouchShield = () =>
  useWatched(isInTransition) ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null

/** The entry, and above it every screen that is pushed. */
export function Screens() {
  const background = appTheme.vhBgLayout
  return (
    <NavigationContainer
      ref={container}
      theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }}
      documentTitle={{ enabled: false }}
    >
      <Stack.Navigator
        initialRouteName="Entry"
        screenListeners={transitionListeners}
        screenOptions={({ route }) => ({
          ...transitionOf((route.params as SceneRecord | undefined)?.direction),
          headerShown: false,
          gestureEnabled: true,
          // Without `flex`, a browser lets long screens grow past the window, where nothing scrolls.
          cardStyle: { flex: 1, backgroundColor: 'transparent' },
        })}
      >
        {/* It has nothing to come in over, and would be drawn again for each frame of doing so. */}
        <Stack.Screen name="Entry" component={EntryView} options={{ animation: 'none' }} />
        <Stack.Screen name="PageWarpper" component={PageWarpper} />
      </Stack.Navigator>
      <TouchShield />
    </NavigationContainer>
  )
}
