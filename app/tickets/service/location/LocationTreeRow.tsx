import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { LocationRow } from '@/app/tickets/data/slices/serviceAssetTreeSlice'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { iconOf, isPlace } from './locationRules'

const TOP_LEVEL = 2
const INDENT = 20

type Props = {
  readonly row: LocationRow
  readonly onToggle: (row: LocationRow) => void
  readonly onChoose: (row: LocationRow) => void
}

/** A node of the building, indented by its depth. Only rooms and panels can be chosen. */
export const LocationTreeRow = memo(function LocationTreeRow({ row, onToggle, onChoose }: Props) {
  const { Name, Children, rowLevel, rowExpand } = row
  const icon = iconOf(row)
  return (
    <View style={[styles.row, { paddingLeft: INDENT * (rowLevel - TOP_LEVEL) }]}>
      {Children?.length ? (
        <Pressable
          testID={`location.${row.Id}.fold`}
          role="button"
          aria-label={Name}
          aria-expanded={rowExpand}
          style={styles.expander}
          onPress={() => onToggle(row)}
        >
          <FontIcon
            type={rowExpand ? 'icon_asset_expand' : 'icon_asset_folder'}
            size={16}
            color={appTheme.vhTextSecondary}
          />
        </Pressable>
      ) : (
        <View style={styles.expander} />
      )}
      <Pressable
        testID={`location.${row.Id}`}
        role={isPlace(row) ? 'button' : undefined}
        disabled={!isPlace(row)}
        style={({ pressed }) => [styles.node, pressed && styles.pressed]}
        onPress={() => onChoose(row)}
      >
        {icon && <FontIcon type={icon} size={16} color={appTheme.vhTextTitle} />}
        <PlainText numberOfLines={1} style={styles.name}>
          {Name}
        </PlainText>
      </Pressable>
    </View>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingRight: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    node: { flex: 1, minHeight: 56, flexDirection: 'row', alignItems: 'center' },
    pressed: { opacity: 0.6 },
    expander: { width: 44, minHeight: 56, alignItems: 'center', justifyContent: 'center' },
    name: { ...textRoles.row, flex: 1, marginLeft: 6, color: appTheme.vhTextTitle },
  }),
)
