import { useImperativeHandle, type Ref } from 'react'
import { StatusBar } from 'react-native'
import type { Navigation, SceneProps, SceneRecord } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { HudContainer } from './HudContainer'

type Props = SceneProps & {
  readonly initComponent: SceneRecord
  readonly ref?: Ref<{ getNavigator: () => Navigation }>
}

/** Hosts one screen: its standard inputs and its own, its status bar and its HUD. */
export function SceneHost({ initComponent, navigation, route, ref }: Props) {
  const { component: Screen, passProps } = initComponent
  useImperativeHandle(ref, () => ({ getNavigator: () => navigation }), [navigation])
  return (
    <HudContainer navigation={navigation}>
      <StatusBar barStyle="default" translucent backgroundColor={appTheme.vhBrandNomarl} />
      <Screen navigation={navigation} route={route} {...passProps} />
    </HudContainer>
  )
}
