/*
 * Turns a route of the stack into a running scene: it ties the navigation to the key of the route
 * and hands the scene record to SceneHost. The error boundary lies outside Suspense, so it also
 * catches a component that fails to load.
 */
import { Suspense, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Navigation, SceneRecord } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { appTheme } from '@/app/ui/theme/appTheme'
import { ErrorBoundary } from '@/app/ui/widgets/ErrorBoundary'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { ownNavigation } from './ownNavigation'
import { SceneHost } from './SceneHost'

type Props = {
  readonly navigation: Navigation
  readonly route: { readonly key: string; readonly params?: object }
}

/** The route of every pushed screen; its parameters are the scene to show. */
export function PageWarpper({ navigation: stack, route }: Props) {
  const navigation = useMemo(() => ownNavigation(stack, route.key), [stack, route.key])
  // Whoever pushes the route must give a scene record as its parameters; they are declared
  // optional, but the next line reads from them.
  const scene = route.params as SceneRecord
  const sceneRoute = useMemo(() => ({ id: scene.id ?? '' }), [scene.id])
  const loading = (
    <View style={[styles.page, { backgroundColor: appTheme.vhBgLayout }]}>
      <LoadingView />
    </View>
  )
  // A failure takes SceneHost away with it, so the frame gives the message a Screen of its own.
  return (
    <ErrorBoundary
      frame={failure => (
        <Screen navigation={navigation} route={sceneRoute}>
          {failure}
        </Screen>
      )}
    >
      <Suspense fallback={loading}>
        <SceneHost initComponent={scene} navigation={navigation} route={sceneRoute} />
      </Suspense>
    </ErrorBoundary>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
