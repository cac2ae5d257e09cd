import { memo } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly text: string
  readonly index: number
  /** Undefined where a tap chooses and is done. */
  readonly isMarked?: boolean
  /** Stands out: the room whose circuits are shown, or the way to type something else. */
  readonly isGreen?: boolean
  readonly isCentred?: boolean
  readonly onPress: (index: number) => void
}

export const SheetRow = memo(function SheetRow(props: Props) {
  const { text, index, isMarked, isGreen, isCentred, onPress } = props
  return (
    <Pressable
      role={isMarked === undefined ? 'button' : 'checkbox'}
      aria-checked={isMarked}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={() => onPress(index)}
    >
      <PlainText style={[styles.text, isGreen && styles.green, isCentred && styles.centred]}>
        {text}
      </PlainText>
      {isMarked && <FontIcon type="icon_check" size={16} color={colors.GREEN} />}
    </Pressable>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: 10,
      paddingHorizontal: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
    },
    pressed: { opacity: 0.5 },
    text: { ...textRoles.body, flex: 1, color: appTheme.vhTextTitle },
    centred: { textAlign: 'center' },
    green: { color: appTheme.vhBrandNomarl },
  }),
)
