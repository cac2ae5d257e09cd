/*
 * Draws one row of the place tree with two separate press areas: the left one folds the branch,
 * the right one chooses the place. A place without children keeps an empty, disabled left area,
 * and a place without `privilege` can still be folded but not chosen. The row holds no state; the
 * parent tells it whether it is folded.
 */
import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { CustomerLogo } from '@/app/ui/widgets/CustomerLogo'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { NodeRow } from './nodeRows'

/**
 * Added once per level: a row at depth 2 starts 54 to the right of one at depth 0.
 */
const INDENT = 27

type Props = NodeRow & {
  /**
   * Matters only together with `canFold`; a row without children reports no expanded state.
   */
  readonly isFolded: boolean
  readonly onFold: (id: NodeRow['node']['id']) => void
  /**
   * Gets the whole node, while `onFold` needs only its id.
   */
  readonly onChoose: (node: NodeRow['node']) => void
}

/**
 * With `memo`, a press on one fold arrow need not redraw the rows whose props stay the same. This
 * works only while the parent passes the same `node` object and stable callbacks.
 */
export const NodeRowView = memo(function NodeRowView({ node, depth, canFold, ...props }: Props) {
  const { isFolded, onFold, onChoose } = props
  return (
    <View style={[styles.row, { paddingLeft: depth * INDENT }]}>
      <Pressable
        accessibilityRole="button"
        aria-label={node.name ?? ''}
        aria-expanded={canFold ? !isFolded : undefined}
        aria-hidden={!canFold}
        disabled={!canFold}
        style={styles.fold}
        onPress={() => onFold(node.id)}
      >
        {canFold && (
          <FontIcon
            type={isFolded ? 'icon_arrow_right' : 'icon_arrow_down'}
            size={16}
            color={appTheme.vhTextSecondary}
          />
        )}
      </Pressable>
      <Pressable
        testID={`nodes.row.${node.id}`}
        accessibilityRole="button"
        disabled={!node.privilege}
        style={styles.choice}
        onPress={() => onChoose(node)}
      >
        {node.id === 0 && <CustomerLogo fileId={node.iconKey} style={styles.logo} />}
        <PlainText numberOfLines={1} style={[styles.name, !node.privilege && styles.closed]}>
          {node.name}
        </PlainText>
      </Pressable>
    </View>
  )
})

/**
 * The fold area has a fixed width even when it is empty, so names at the same depth line up
 * whether or not they have children.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      minHeight: 48,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
    },
    fold: { width: 44, alignItems: 'center', justifyContent: 'center' },
    choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 16 },
    logo: { width: 20, height: 20 },
    name: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextTitle },
    closed: { color: appTheme.vhTextSecondary },
  }),
)
