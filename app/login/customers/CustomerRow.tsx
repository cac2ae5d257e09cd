/*
 * Draws one line of the list, with logo and name, and hands its own row back when pressed. The
 * same component serves tenants and customers, and the parent decides what a press means.
 */
import { memo } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { CustomerLogo } from '@/app/ui/widgets/CustomerLogo'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { ListRow } from './selectionRules'

/**
 * The list computes its row positions from this number, so the row's style has to use it too.
 */
export const ROW_HEIGHT = 80

type Props = {
  readonly row: ListRow
  readonly isSelected: boolean
  readonly onPress: (row: ListRow) => void
}

/**
 * Memoized: a row is drawn again only when its row object, its selection or onPress changes. As
 * onPress receives the row, the parent can pass one function to the whole list.
 */
export const CustomerRow = memo(function CustomerRow({ row, isSelected, onPress }: Props) {
  return (
    <TouchableOpacity
      testID={`customers.row.${row.id}`}
      accessibilityRole="button"
      aria-selected={isSelected}
      onPress={() => onPress(row)}
      style={[styles.row, isSelected && styles.selectedRow]}
    >
      <View style={styles.box}>
        <CustomerLogo fileId={row.logo} style={styles.logo} />
      </View>
      <PlainText numberOfLines={1} style={[styles.name, isSelected && styles.selectedName]}>
        {row.name}
      </PlainText>
    </TouchableOpacity>
  )
})

/**
 * The height is fixed and the name keeps to one line, so a long name can't shift the rows below.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      height: ROW_HEIGHT,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    selectedRow: { backgroundColor: appTheme.vhBrandBg },
    box: {
      width: 56,
      height: 56,
      borderWidth: 1,
      borderColor: appTheme.vhBorderSplit,
      borderRadius: 4,
      overflow: 'hidden',
      // Logos are drawn for white paper.
      backgroundColor: 'white',
    },
    logo: { width: '100%', height: '100%' },
    name: { flex: 1, fontSize: 16, color: appTheme.vhTextTitle },
    selectedName: { color: appTheme.vhBrandNomarl },
  }),
)
