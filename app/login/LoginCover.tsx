import { Image, StyleSheet, useWindowDimensions, View } from 'react-native'

const HEIGHT = 404
const PICTURE = { width: 800, height: 404 }
/** The sign stands in the upper half, so less is cut off above it than below. */
const CUT_ABOVE = 0.3

/** The picture behind the login, across the whole window; in a low one, only its upper part. */
export function LoginCover({ isLow }: { readonly isLow: boolean }) {
  const { width } = useWindowDimensions()
  const height = Math.max(HEIGHT, (width * PICTURE.height) / PICTURE.width)
  return (
    <View style={[styles.frame, isLow && styles.low]}>
      <Image
        source={require('@/app/images/login/loginbg/loginbg.png')}
        resizeMode="cover"
        style={{ width, height, top: CUT_ABOVE * (HEIGHT - height) }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, left: 0, right: 0, height: HEIGHT, overflow: 'hidden' },
  low: { height: HEIGHT / 2 },
})
