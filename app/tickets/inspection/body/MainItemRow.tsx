import { memo, useRef } from 'react'
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native'
import type { InspectionMainItem } from '@/app/offline/records/ticketRecords'
import { progressOf } from '@/app/tickets/inspection/items/itemRules'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly item: InspectionMainItem
  readonly place: number
  readonly isOpen: boolean
  /** Gaps stand in the way of handing the inspection in. */
  readonly isWarned: boolean
  readonly onPress: (place: number, header: View | null) => void
  readonly style: ViewStyle
}

/** The heading of a group of checks: a tap unfolds it. */
export const MainItemRow = memo(function MainItemRow(props: Props) {
  const { item, place, isOpen, isWarned, onPress, style } = props
  const { done, all } = progressOf(item)
  const hasGaps = done < all
  const header = useRef<View>(null)
  return (
    <View ref={header} style={style}>
      <Pressable
        testID={`inspection.item.${place}`}
        role="button"
        aria-expanded={isOpen}
        style={styles.header}
        onPress={() => onPress(place, header.current)}
      >
        <FontIcon
          type={isOpen ? 'icon_asset_expand' : 'icon_asset_folder'}
          size={14}
          color={appTheme.vhTextSecondary}
        />
        <PlainText numberOfLines={1} style={styles.name}>
          {item.Name}
        </PlainText>
        <PlainText style={[styles.progress, hasGaps && isWarned && styles.warned]}>
          {hasGaps ? `${done}/${all}` : '已完成'}
        </PlainText>
      </Pressable>
    </View>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    name: { ...textRoles.row, flex: 1, marginHorizontal: 8, color: appTheme.vhTextTitle },
    progress: { ...textRoles.body, color: appTheme.vhTextTitle },
    warned: { color: appTheme.vhErrorColor },
  }),
)
