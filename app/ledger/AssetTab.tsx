/*
 * Draws the ledger tree and the stocktaking tickets as two pages of one tab. Both depend on the
 * one hierarchy that is asked for here: the tree gets the whole answer, the ticket list only its
 * nodes. A page is a title with a draw function, and the user's rights decide which of them reach
 * the pager.
 */
import { Suspense } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useIsConnected } from '@/app/core/session/reachability'
import { localStr } from '@/app/core/texts/localization'
import type { SceneProps } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { OfflineView } from '@/app/ui/widgets/OfflineView'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import { TicketList } from '@/modules/inventory-ticket'
import { mayReadLedger, mayReadStocktaking } from './rights'
import { TabPages } from '@/app/ui/widgets/TabPages'
import { LedgerPage } from './tree/LedgerPage'
import { useHierarchy } from './tree/useHierarchy'

/** The customer's installation as a tree, and its stocktaking. */
export function AssetTab({ navigation }: SceneProps) {
  const hierarchy = useHierarchy()
  const { Id: customerId } = useSelector(selectCustomer)
  const isOnline = useIsConnected()
  // One element serves both pages, so a retry on either reloads the hierarchy that they share.
  const offline = <OfflineView onRetry={hierarchy.reload} />

  const ledger = {
    title: localStr('lang_asset_tab_ledger'),
    draw: () => (isOnline ? <LedgerPage navigation={navigation} hierarchy={hierarchy} /> : offline),
  }
  const stocktaking = {
    title: localStr('lang_asset_tab_inventory'),
    // The fallback covers this page alone: the toolbar and the tabs stay while the list is
    // suspended.
    draw: () =>
      isOnline ? (
        <Suspense fallback={<LoadingView />}>
          <TicketList navigation={navigation} hierarchyList={hierarchy.nodes} />
        </Suspense>
      ) : (
        offline
      ),
  }
  // An empty hierarchy leaves out the stocktaking page even for a user who may read it, and
  // without either right the list is empty.
  const tabs = [
    ...(mayReadLedger() ? [ledger] : []),
    ...(mayReadStocktaking() && hierarchy.nodes.length > 0 ? [stocktaking] : []),
  ]
  return (
    <View style={[styles.page, { backgroundColor: appTheme.vhBgLayout }]}>
      <Toolbar title={localStr('lang_asset_tab')} borderColor={appTheme.vhBrandNomarl} />
      {/* Nothing that was opened, searched or folded belongs to the next customer. */}
      <TabPages key={customerId} tabs={tabs} isUnderBar />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
