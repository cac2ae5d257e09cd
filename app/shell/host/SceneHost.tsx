import { useImperativeHandle, type Ref } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import type { Navigation, SceneProps, SceneRecord } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { useEdges } from '@/platform/edges'
import { HudContainer } from './HudContainer'

type Props = SceneProps & {
  readonly initComponent: SceneRecord
  readonly ref?: Ref<{ getNavigator: () => Navigation }>
}

/** Hosts one screen: its standard inputs and its own, its status bar and its HUD. */
export function SceneHost({ initComponent, navigation, route, ref }: Props) {
  const { component: Screen, passProps } = initComponent
  useImperativeHandle(ref, () => ({ getNavigator: () => navigation }), [navigation])
  // Turned on its side, a phone has its notch or its buttons beside the screen.
  const { left, right } = useEdges()
  const sides = { paddingLeft: left, paddingRight: right, backgroundColor: appTheme.vhBgLayout }
  return (
    <HudContainer navigation={navigation}>
      <StatusBar barStyle="default" translucent backgroundColor={appTheme.vhBrandNomarl} />
      <View style={[styles.fill, sides]}>
        <Screen navigation={navigation} route={route} {...passProps} />
      </View>
    </HudContainer>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
