/*
 * Puts a screen and its HUD on top of each other, and hands showSpinner, hideHud and the
 * navigation down through SceneContext. The HUD comes after the screen, so it is drawn over it.
 */
import { useMemo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { SceneContext, type Navigation } from '@/app/ui/scene/scene'
import { Hud } from './Hud'
import { useHud } from './useHud'

type Props = { readonly navigation: Navigation; readonly children: ReactNode }

/** Gives everything inside it one HUD, and the way to show and hide it. */
export function HudContainer({ navigation, children }: Props) {
  const { content, isLeaving, opacity, turn, showSpinner, hideHud } = useHud()
  // Kept between renders: showing or hiding the HUD renders this container again, but must not do
  // so for every reader of the context.
  const scene = useMemo(
    () => ({ showSpinner, hideHud, navigation }),
    [showSpinner, hideHud, navigation],
  )
  return (
    <SceneContext value={scene}>
      <View style={styles.fill}>
        <View
          style={styles.fill}
          importantForAccessibility={content && !isLeaving ? 'no-hide-descendants' : 'auto'}
        >
          {children}
        </View>
        {content && <Hud {...{ content, isLeaving, opacity, turn }} />}
      </View>
    </SceneContext>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
