/*
 * Shows the hierarchy as a tree with a search field and a scan button above it. The typed text is
 * trimmed and deferred, then narrows the nodes that go to the tree; a tapped node opens with the
 * full list, since its location may need parents that the search left out. Which nodes are folded
 * is held here, so it outlasts the new tree that each new search mounts.
 */
import { useCallback, useDeferredValue, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useStore } from 'react-redux'
import { searchTree } from '@/app/core/common/helpers'
import {
  selectHierarchy,
  type CommonState,
  type HierarchyNode,
} from '@/app/core/session/commonSlice'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { localStr } from '@/app/core/texts/localization'
import { openLedgerNode } from '@/app/ledger/openLedgerNode'
import type { Navigation } from '@/app/ui/scene/scene'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { ScanSearchBar } from '@/app/ui/widgets/ScanSearchBar'
import { LedgerTree } from './LedgerTree'
import { openLedgerScan } from './openLedgerScan'
import type { Hierarchy } from './useHierarchy'

type Props = { readonly navigation: Navigation; readonly hierarchy: Hierarchy }

/**
 * One shared empty set, so that setting it again is no change of state.
 */
const NONE: ReadonlySet<number> = new Set()

/** The customer's installation, to be searched by name or by the code on a device. */
export function LedgerPage({ navigation, hierarchy: { nodes, status, reload } }: Props) {
  // The store itself, not a selected value: a scan reads the nodes at that moment, and they may
  // have arrived after the scanner opened.
  const store = useStore<{ readonly common: CommonState }>()
  useOnlineFreshness(reload)
  const [text, setText] = useState('')
  const [folded, setFolded] = useState(NONE)
  // The field takes the next letter before thousands of names have been searched for this one.
  const searched = useDeferredValue(text.trim())
  const found = useMemo(
    () => (searched ? searchTree(nodes, searched, false) : nodes),
    [nodes, searched],
  )

  const open = useCallback(
    (node: HierarchyNode) => openLedgerNode(navigation, node, nodes),
    [navigation, nodes],
  )

  const search = (next: string) => {
    setText(next)
    // Typing unfolds everything, or a match could lie hidden below a folded node. Blank text
    // leaves the folding alone.
    if (next.trim()) setFolded(NONE)
  }
  return (
    <View style={styles.page}>
      <ScanSearchBar
        value={text}
        placeholder={localStr('lang_asset_search_asset_tip')}
        onSearchTextChange={search}
        onPressClear={() => setText('')}
        onPressScan={() => openLedgerScan(navigation, () => selectHierarchy(store.getState()))}
      />
      {status === 'failed' && nodes.length > 0 && <FailureNotice onRetry={reload} />}
      {/* What is found shows from its top, and the first screen of it at once. */}
      <LedgerTree
        key={searched}
        nodes={found}
        folded={folded}
        onFold={setFolded}
        onOpen={open}
        status={searched && nodes.length > 0 ? 'ready' : status}
        onRefresh={reload}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
