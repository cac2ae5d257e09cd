import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import '@/app/core/common/dateLocale'
import { startReachability } from '@/app/core/session/reachability'
import { startLinks } from '@/app/shell/main/tappedLink'
import { configureStore } from '@/app/shell/store/configureStore'
import { OverlayHost } from '@/app/ui/dialogs/OverlayHost'
import { GestureRoot } from '@/platform/gestureRoot'
import { useOnlyTab } from '@/platform/onlyTab'
import { OpenElsewhere } from './OpenElsewhere'
import { Screens } from './Screens'
import { useThemedTree } from './useThemedTree'

startReachability()
startLinks()

/** Each build of the tree starts with a store of its own. */
function Tree() {
  const [store] = useState(() => configureStore())
  return (
    <Provider store={store}>
      <Screens />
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
