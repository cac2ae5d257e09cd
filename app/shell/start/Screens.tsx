import { DefaultTheme, NavigationContainer, type ParamListBase } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { PageWarpper } from '@/app/shell/host/PageWarpper'
import type { SceneRecord } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { beginInteraction } from '@/platform/afterInteractions'
import { EntryView } from './EntryView'
import { transitionOf } from './transitions'

const Stack = createStackNavigator<ParamListBase>()

let endTransition: (() => void) | undefined
const transitions = {
  transitionStart: () => {
    endTransition?.()
    endTransition = beginInteraction()
  },
  transitionEnd: () => endTransition?.(),
}

/** The entry, and above it every screen that is pushed. */
export function Screens() {
  const background = appTheme.vhBgLayout
  return (
    <NavigationContainer
      theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }}
      documentTitle={{ enabled: false }}
    >
      <Stack.Navigator
        initialRouteName="Entry"
        screenListeners={transitions}
        screenOptions={({ route }) => ({
          ...transitionOf((route.params as SceneRecord | undefined)?.direction),
          headerShown: false,
          gestureEnabled: true,
          // Without `flex`, a browser lets long screens grow past the window, where nothing scrolls.
          cardStyle: { flex: 1, backgroundColor: 'transparent' },
        })}
      >
        <Stack.Screen name="Entry" component={EntryView} />
        <Stack.Screen name="PageWarpper" component={PageWarpper} />
      </Stack.Navigator>
    </NavigationContainer>
  )
}
