import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import {
  SafeAreaProvider,
  initialWindowMetrics,
  useSafeAreaInsets,
} from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { startReachability } from '@/app/core/session/reachability'
import { configureStore } from '@/app/shell/store/configureStore'
import { OverlayHost } from '@/app/ui/dialogs/OverlayHost'
import { appTheme } from '@/app/ui/theme/appTheme'
import { GestureRoot } from '@/platform/gestureRoot'
import { useOnlyTab } from '@/platform/onlyTab'
import { OpenElsewhere } from './OpenElsewhere'
import { Screens } from './Screens'
import { useThemedTree } from './useThemedTree'

startReachability()

/** Turned on its side, a phone has its notch or its buttons beside the screens. */
function BetweenSides({ children }: { readonly children: ReactNode }) {
  const { left, right } = useSafeAreaInsets()
  const room = { paddingLeft: left, paddingRight: right, backgroundColor: appTheme.vhBgLayout }
  return <View style={[styles.fill, room]}>{children}</View>
}

/** Each build of the tree starts with a store of its own. */
function Tree() {
  const [store] = useState(() => configureStore())
  return (
    <Provider store={store}>
      <BetweenSides>
        <Screens />
      </BetweenSides>
      <OverlayHost />
    </Provider>
  )
}

export function App() {
  const isShown = useThemedTree()
  const hold = useOnlyTab()
  if (!isShown || hold === 'asking') return null
  return (
    <GestureRoot style={styles.fill}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        {hold === 'here' ? <Tree /> : <OpenElsewhere />}
      </SafeAreaProvider>
    </GestureRoot>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
