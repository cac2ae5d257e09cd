import { Animated, Image, StyleSheet, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { spokenText, type HudContent } from './hudKinds'

type Props = {
  readonly content: HudContent
  /** It fades, and is in nobody's way any more. */
  readonly isLeaving: boolean
  readonly opacity: Animated.Value
  /** One turn of the icon, from 0 to 1. */
  readonly turn: Animated.Value
}

const DEGREES = { inputRange: [0, 1], outputRange: ['0deg', '360deg'] }

/** Lies over the whole scene and takes its touches; only the box in the middle fades. */
export function Hud({ content, isLeaving, opacity, turn }: Props) {
  const isBusy = content.icon === 'icon_sync'
  // At night, a shade alone would leave its text among those of the screen.
  const backgroundColor = schemeColor(SHADE, 'vhBgSpotlight')
  return (
    <View
      testID="hud"
      accessible
      accessibilityViewIsModal
      accessibilityRole={isBusy ? 'progressbar' : 'alert'}
      accessibilityLiveRegion="assertive"
      accessibilityLabel={spokenText(content)}
      style={[StyleSheet.absoluteFill, styles.scene, isLeaving && styles.leaving]}
    >
      <Animated.View style={[styles.box, { opacity, backgroundColor }]}>
        {isBusy ? (
          <Animated.View style={{ transform: [{ rotate: turn.interpolate(DEGREES) }] }}>
            <Image source={require('@/app/images/sync/loading.png')} style={styles.picture} />
          </Animated.View>
        ) : (
          <View style={[styles.picture, styles.centred]}>
            <FontIcon type="icon_success" color="white" size={34} />
          </View>
        )}
        {content.text ? <PlainText style={styles.text}>{content.text}</PlainText> : null}
      </Animated.View>
    </View>
  )
}

const SHADE = '#00000050'

const styles = StyleSheet.create({
  leaving: { pointerEvents: 'none', backgroundColor: 'transparent' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  scene: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SHADE,
  },
  box: {
    minWidth: 120,
    minHeight: 120,
    padding: 10,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: 36, height: 36 },
  text: { marginTop: 12, fontSize: 16, color: 'white' },
})
