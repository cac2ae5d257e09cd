import { Suspense, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Navigation, SceneRecord } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { SceneHost } from './SceneHost'

type Props = { readonly navigation: Navigation; readonly route: { readonly params?: object } }

/** The route of every pushed screen; its parameters are the scene to show. */
export function PageWarpper({ navigation, route }: Props) {
  const scene = route.params as SceneRecord
  const sceneRoute = useMemo(() => ({ id: scene.id ?? '' }), [scene.id])
  const loading = (
    <View style={[styles.page, { backgroundColor: appTheme.vhBgLayout }]}>
      <LoadingView />
    </View>
  )
  return (
    <Suspense fallback={loading}>
      <SceneHost initComponent={scene} navigation={navigation} route={sceneRoute} />
    </Suspense>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
