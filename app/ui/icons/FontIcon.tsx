import { Text, type StyleProp, type TextStyle } from 'react-native'
import { glyphs } from './glyphs'

export type IconName = keyof typeof glyphs

type Props = {
  /** A name of the icon font, or any other text: a character of another icon font, for instance. */
  readonly type: IconName | (string & {})
  readonly color: string
  readonly size: number
  readonly style?: StyleProp<TextStyle>
  readonly font?: string
  /** Only for an icon that says something alone: without a label, screen readers pass over it. */
  readonly accessibilityLabel?: string
}

const isName = (type: string): type is IconName => Object.hasOwn(glyphs, type)

export function FontIcon({ type, color, size, style, font, accessibilityLabel }: Props) {
  return (
    <Text
      // Many icons stand in a box of fixed size, which a grown one would leave.
      allowFontScaling={false}
      aria-hidden={!accessibilityLabel}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      style={[
        style,
        { backgroundColor: 'transparent', fontFamily: font || 'fontcustom', fontSize: size, color },
      ]}
    >
      {isName(type) ? glyphs[type] : type}
    </Text>
  )
}
