/*
 * Draws the nodes as a virtualised list of rows inside a sideways scroller. The nodes become
 * branches with depth and size, the folded ones are cut down to the visible rows, and the widest
 * name sets the width of the list. Folding changes belong to the caller and are passed up through
 * onFold; the node list and the folded set come back down as props.
 */
import { memo, useCallback, useDeferredValue, useMemo } from 'react'
import { FlatList, ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import type { Answer } from '@/app/core/common/useAnswer'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PullRefresh } from '@/platform/pullRefresh'
import { branchesOf, unfolded, type Branch } from './branches'
import { ROW_HEIGHT, TreeRow, widestRow } from './TreeRow'

type Props = {
  readonly nodes: readonly HierarchyNode[]
  readonly folded: ReadonlySet<number>
  /**
   * Takes a function of the former set rather than a new set, as a React state setter does.
   */
  readonly onFold: (change: (folded: ReadonlySet<number>) => ReadonlySet<number>) => void
  readonly onOpen: (node: HierarchyNode) => void
  /** Of the request that brings the nodes. */
  readonly status: Answer<void>['status']
  readonly onRefresh: () => void
}

const NONE: readonly Branch[] = []

/** Fills the screen at once, and then two above and below it. */
const FIRST_ROWS = 14
const SCREENS_DRAWN = 5

/**
 * Fixed heights let the list find a row without measuring those above it: row 10 starts at 480.
 */
const placeOf = (_: unknown, index: number) => ({
  length: ROW_HEIGHT,
  offset: index * ROW_HEIGHT,
  index,
})

function flip(folded: ReadonlySet<number>, id: number): ReadonlySet<number> {
  const next = new Set(folded)
  // delete returns false if the id was not in the set, and then it is added. Working on a copy
  // gives React a new set to notice.
  if (!next.delete(id)) next.add(id)
  return next
}

/** A tree that folds. It moves sideways as a whole, so that long names deep in it can be read. */
export const LedgerTree = memo(function LedgerTree({ nodes, folded, onFold, ...props }: Props) {
  const { onOpen, status, onRefresh } = props
  const { width, fontScale } = useWindowDimensions()
  const branches = useMemo(() => branchesOf(nodes), [nodes])
  // Kept apart from the branches, so that folding does not build the whole tree again.
  const rows = useMemo(() => unfolded(branches, folded), [branches, folded])
  // The first rows show before thousands of names have been measured.
  const measured = useDeferredValue(branches, NONE)
  // Measures all branches, folded away or not, so the width stays the same when the user folds. On
  // the first render the list is empty and the result is the screen's width.
  const widest = useMemo(() => widestRow(measured, width, fontScale), [measured, width, fontScale])

  // Does not depend on folded, so the rows keep the same callback from one fold to the next.
  const fold = useCallback((id: number) => onFold(before => flip(before, id)), [onFold])
  // Made anew when folded changes, which makes the list draw again; the memoised rows whose props
  // are unchanged are then skipped.
  const drawRow = useCallback(
    ({ item }: { item: Branch }) => (
      <TreeRow branch={item} isFolded={folded.has(item.node.id)} onFold={fold} onOpen={onOpen} />
    ),
    [folded, fold, onOpen],
  )
  return (
    <ScrollView horizontal style={styles.tree} keyboardShouldPersistTaps="handled">
      <FlatList
        testID="ledger.tree"
        data={rows}
        renderItem={drawRow}
        keyExtractor={({ node }) => String(node.id)}
        getItemLayout={placeOf}
        initialNumToRender={FIRST_ROWS}
        windowSize={SCREENS_DRAWN}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<NoContent status={status} onRetry={onRefresh} />}
        refreshControl={
          <PullRefresh
            refreshing={status === 'loading' && rows.length > 0}
            onRefresh={onRefresh}
            tintColor={colors.GREEN}
            colors={[colors.GREEN]}
          />
        }
        style={{ width: widest }}
        contentContainerStyle={styles.content}
      />
    </ScrollView>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    tree: { flex: 1, backgroundColor: appTheme.vhBgContainer },
    content: { flexGrow: 1 },
  }),
)
