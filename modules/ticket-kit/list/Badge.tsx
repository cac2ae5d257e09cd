/*
 * Draws a short text in a bordered, tinted box. `Badge` asks `lookOf` for the three colours of its
 * tone while rendering and lays them over the fixed measures in `styles`.
 */
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from '@/app/ui/widgets/PlainText'

export type Tone = 'plain' | 'grey' | 'info' | 'warning' | 'error' | 'brand'
/**
 * The order matters, as `Badge` unpacks the colours by position: border, background, text.
 */
type Look = readonly [border: string | undefined, ground: string | undefined, ink?: string]

function lookOf(tone: Tone): Look {
  const theme = appTheme
  // There is no default branch, so a new `Tone` needs its own case here; otherwise there would be
  // no tuple for `Badge` to unpack.
  switch (tone) {
    case 'plain':
      return [theme.vhBorderBase, theme.vhFill3, theme.vhTextTitle]
    case 'grey':
      return [
        schemeColor('#888', 'vhBorderBase'),
        schemeColor('#f2f2f2', 'vhFill3'),
        schemeColor('#888', 'vhTextSecondary'),
      ]
    case 'info':
      return [theme.vhInfoNormal, theme.vhInfoBg, theme.vhInfoNormal]
    case 'warning':
      return [theme.vhWarningBorder, theme.vhWarningBg, theme.vhWarningNormal]
    case 'error':
      return [theme.vhErrorBorder, theme.vhErrorBg, theme.vhErrorNormal]
    case 'brand':
      return [theme.vhBrandNomarl, theme.vhBrandBg, theme.vhBrandNomarl]
  }
}

/** A word about the state of something, beside its name. */
export function Badge({ text, tone }: { readonly text: string; readonly tone: Tone }) {
  const [borderColor, backgroundColor, color] = lookOf(tone)
  return (
    <View style={[styles.badge, { borderColor, backgroundColor }]}>
      <PlainText style={[styles.text, { color }]} numberOfLines={1}>
        {text}
      </PlainText>
    </View>
  )
}

/**
 * Holds measures only, since the colours depend on the tone. One line makes a badge 22 high: 16 of
 * text, 4 of padding and 2 of border.
 */
const styles = StyleSheet.create({
  badge: {
    flexShrink: 0,
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 4,
  },
  text: { fontSize: 12, lineHeight: 16 },
})
