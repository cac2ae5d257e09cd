import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'
import Svg, { Path, type PathProps, type SvgProps } from 'react-native-svg'
import { appTheme } from '@/app/ui/theme/appTheme'

export type SvgPath = Readonly<Pick<PathProps, 'fill' | 'fillRule' | 'clipRule'>> & {
  readonly d: string
}

type Props = {
  readonly paths?: readonly SvgPath[]
  readonly size?: number | string
  /** Goes over what the size gives. Its style's colour and font size are the defaults of both. */
  readonly svg?: Omit<SvgProps, 'style'> & { readonly style?: StyleProp<TextStyle> }
}

const DEFAULT_SIZE = 40

/** Without hooks, as it is called as a plain function too. */
export function SvgIcon({ paths = [], size, svg }: Props) {
  const { color, fontSize } = StyleSheet.flatten(svg?.style) ?? {}
  const fill = color ?? appTheme.vhTextPrimary
  const side = size ?? fontSize ?? DEFAULT_SIZE
  return (
    <Svg
      width={side}
      height={side}
      viewBox={`0 0 ${size ?? svg?.width ?? side} ${size ?? svg?.height ?? side}`}
      fill="none"
      {...svg}
    >
      {paths.map((path, index) => (
        <Path key={index} {...path} fill={path.fill ?? fill} />
      ))}
    </Svg>
  )
}
