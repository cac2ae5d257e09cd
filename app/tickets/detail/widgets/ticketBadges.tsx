import { Platform, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** A chip stands level with the text beside it. */
const BESIDE_TEXT = { top: Platform.OS === 'android' ? 4 : 1 }

type UrgencyProps = { readonly isUrgency?: boolean; readonly offsetY?: number }

export const Urgency = ({ isUrgency, offsetY = 0 }: UrgencyProps) =>
  isUrgency ? (
    <View style={[styles.chip, styles.urgent, { top: offsetY }]}>
      <PlainText style={[styles.text, { color: appTheme.vhErrorNormal }]}>急</PlainText>
    </View>
  ) : null

const LEVELS: Readonly<Record<number, readonly [text: string, color: string]>> = {
  3: ['高', colors.ALARM_HIGH],
  2: ['中', colors.ALARM_MIDDLE],
  1: ['低', colors.ALARM_LOW],
}

export function Level({ level }: { readonly level?: number | null }) {
  const [text, color] = LEVELS[level ?? 0] ?? []
  if (!color) return null
  const look = { borderColor: color, backgroundColor: `${color}11` }
  return (
    <View style={[styles.chip, styles.level, look, BESIDE_TEXT]}>
      <PlainText style={[styles.text, { color }]}>{text}</PlainText>
    </View>
  )
}

type CheckDotProps = {
  readonly size?: number
  readonly selected?: boolean
  /** Of the ring, while it is not selected. */
  readonly color?: string
}

export function CheckDot({ size = 14, selected = false, color = '#888' }: CheckDotProps) {
  const green = appTheme.vhBrandNomarl
  const ring = { width: size, height: size, borderColor: selected ? green : color }
  const dot = { width: size / 2, height: size / 2, backgroundColor: green }
  return (
    <View style={[styles.ring, ring, { borderRadius: size / 2 }]}>
      {selected && <View style={[dot, { borderRadius: size / 4 }]} />}
    </View>
  )
}

type AvatarProps = {
  readonly radius?: number
  /** The storage key of the picture. */
  readonly imgKey?: string | null
  readonly name?: string
  readonly style?: StyleProp<ViewStyle>
}

/** Somebody's picture or, without one, the first character of the name. */
export function Avatar({ radius = 15, imgKey, name = '', style }: AvatarProps) {
  const size = 2 * radius
  return (
    <View style={[styles.avatar, { width: size, height: size, borderRadius: radius }, style]}>
      {imgKey ? (
        <PictureTile imageKey={imgKey} width={size} height={size} />
      ) : (
        <PlainText allowFontScaling={false} style={[styles.initial, { fontSize: radius }]}>
          {[...name][0]}
        </PlainText>
      )}
    </View>
  )
}

type GreenLabelProps = { readonly title: string; readonly style?: StyleProp<ViewStyle> }

export const GreenLabel = ({ title, style }: GreenLabelProps) => (
  <View style={[styles.label, style]}>
    <View style={styles.bar} />
    <PlainText accessibilityRole="header" style={styles.labelText}>
      {title}
    </PlainText>
  </View>
)

type RemarkProps = {
  readonly click: () => void
  readonly disable?: boolean
  readonly noOffset?: boolean
}

/** A reviewer has written something here. */
export const Remark = ({ click, disable, noOffset }: RemarkProps) => (
  <Pressable
    // Inside a row that is a button itself, it is none.
    role={disable ? undefined : 'button'}
    disabled={disable}
    hitSlop={12}
    style={[styles.chip, styles.remark, !noOffset && BESIDE_TEXT]}
    onPress={click}
  >
    <PlainText style={[styles.text, { color: 'white' }]}>批注</PlainText>
  </Pressable>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    chip: { minHeight: 20, justifyContent: 'center', alignItems: 'center', borderRadius: 2 },
    text: { fontSize: 12, lineHeight: 16 },
    urgent: {
      minWidth: 22,
      borderWidth: 1,
      borderColor: appTheme.vhErrorBorder,
      backgroundColor: appTheme.vhErrorBg,
    },
    level: { minWidth: 24, borderWidth: 1 },
    remark: { paddingHorizontal: 2, backgroundColor: appTheme.vhErrorNormal },
    ring: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
    avatar: {
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: appTheme.vhBorderBase,
      backgroundColor: appTheme.vhFill3,
    },
    initial: { color: appTheme.vhTextSecondary },
    label: { flexDirection: 'row', alignItems: 'center', marginBottom: 10, columnGap: 8 },
    bar: { width: 3, height: 18, borderRadius: 1.5, backgroundColor: appTheme.vhBrandNomarl },
    labelText: { fontSize: 15, color: appTheme.vhTextTitle },
  }),
)
