import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TICK_MARK_SIZE, TickMark } from '@/app/ui/widgets/TickMark'
import { isDevice, type AssetRow } from './assetRows'

type Props = {
  readonly row: AssetRow
  readonly isChosen: boolean
  readonly canTick: boolean
  readonly onPress: (row: AssetRow) => void
}

export const AssetPickerRow = memo(function AssetPickerRow(props: Props) {
  const { row, isChosen, canTick, onPress } = props
  const { node, depth } = row
  const name = (
    <PlainText
      numberOfLines={1}
      style={[styles.name, { marginLeft: 8 + 16 * depth }, !isDevice(node) && styles.place]}
    >
      {node.name}
    </PlainText>
  )
  if (!canTick) {
    return (
      <View style={styles.row}>
        <View style={styles.noMark} />
        {name}
      </View>
    )
  }
  return (
    <Pressable
      testID={`assets.row.${node.id}`}
      role="checkbox"
      aria-checked={isChosen}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={() => onPress(row)}
    >
      <TickMark isChosen={isChosen} />
      {name}
    </Pressable>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.5 },
    noMark: { width: TICK_MARK_SIZE },
    name: { ...textRoles.row, flex: 1, color: appTheme.vhTextTitle },
    place: { color: appTheme.vhTextSecondary },
  }),
)
