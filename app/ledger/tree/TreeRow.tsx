/*
 * Draws one row of the tree, with a fold button, an icon and a name, and estimates how wide the
 * widest row will be. The estimate adds up the same constants that the styles use, so a part added
 * to the row or resized has to be counted in both.
 */
import { memo } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { useCachedPicture } from '@/app/media/cache/useCachedPicture'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { LABEL_SIZE, textWidth } from '@/app/ui/charts/textWidth'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Branch } from './branches'

/**
 * LedgerTree computes scroll positions from this, so a row must have exactly this height, whatever
 * its content.
 */
export const ROW_HEIGHT = 48
const INDENT = 27
const TOGGLE = 38
const ICON = 20
const GAP = 6
const NAME_SIZE = 18
const END = 16

/** About how much room the widest row needs, before it is drawn; at least as much as is given. */
export function widestRow(branches: readonly Branch[], least: number, fontScale: number): number {
  // The user's font scale enlarges the names but not the icon, the toggle or the indents.
  const size = NAME_SIZE * fontScale
  // Thousands of devices share a few names, which have to be looked at letter by letter.
  const widths = new Map<string, number>()
  return branches.reduce((widest, { node, depth }) => {
    const name = node.name ?? ''
    const beside = depth * INDENT + TOGGLE + ICON + GAP + END
    // Takes each letter to be at most as wide as the font size, and skips measuring when even that
    // would not win. At depth 2 and scale 1 the fixed parts take 54 + 38 + 20 + 6 + 16 = 134; ten
    // letters add at most 180, so 314 cannot beat a screen of 360.
    if (beside + name.length * size <= widest) return widest
    // Scales the measured width from LABEL_SIZE to the size of the names, and measures a repeated
    // name once.
    const width = widths.get(name) ?? textWidth(name) * (size / LABEL_SIZE)
    widths.set(name, width)
    return Math.max(widest, beside + width)
  }, least)
}

/** The place stays free until the picture has come. */
function NodeIcon({ node }: { readonly node: HierarchyNode }) {
  // A hook has to run on every render, so a gateway passes no key instead of leaving out the call.
  const { address } = useCachedPicture(node.isGatewayDevice ? undefined : node.iconKey)
  if (node.isGatewayDevice) {
    return <FontIcon type="icon_panel_box" size={ICON} color={appTheme.vhTextPrimary} />
  }
  return <Image source={{ uri: address }} style={styles.icon} accessible={false} />
}

type Props = {
  readonly branch: Branch
  readonly isFolded: boolean
  readonly onFold: (id: number) => void
  readonly onOpen: (node: HierarchyNode) => void
}

export const TreeRow = memo(function TreeRow({ branch, isFolded, onFold, onOpen }: Props) {
  const { node, depth, size } = branch
  const { vhTextTitle, vhTextSecondary } = appTheme
  const name = node.name ?? ''
  // A node with nothing below it gets an empty box as wide as the toggle, which keeps names of one
  // depth in line. Without privilege the name is greyed and cannot be pressed, but the node still
  // folds, so that permitted nodes below it can be reached.
  return (
    <View style={[styles.row, { paddingLeft: depth * INDENT }]}>
      {size > 0 ? (
        <Pressable
          testID={`ledger.fold.${node.id}`}
          accessibilityRole="button"
          accessibilityLabel={name}
          aria-expanded={!isFolded}
          style={styles.toggle}
          onPress={() => onFold(node.id)}
        >
          <FontIcon
            type={isFolded ? 'icon_arrow_fold' : 'icon_arrow_unfold'}
            size={18}
            color={vhTextTitle}
          />
        </Pressable>
      ) : (
        <View style={styles.toggle} />
      )}
      <Pressable
        testID={`ledger.node.${node.id}`}
        accessibilityRole="button"
        disabled={!node.privilege}
        style={styles.node}
        onPress={() => onOpen(node)}
      >
        <NodeIcon node={node} />
        <PlainText
          numberOfLines={1}
          style={[styles.name, { color: node.privilege ? vhTextTitle : vhTextSecondary }]}
        >
          {name}
        </PlainText>
      </Pressable>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, flexDirection: 'row' },
  toggle: { width: TOGGLE, alignItems: 'center', justifyContent: 'center' },
  node: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: END },
  icon: { width: ICON, height: ICON, resizeMode: 'contain' },
  name: { flex: 1, marginLeft: GAP, fontSize: NAME_SIZE },
})
