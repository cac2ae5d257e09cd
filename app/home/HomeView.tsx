import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { setCustomer } from '@/app/login/customers/customerActions'
import { openCustomers } from '@/app/login/customers/openCustomers'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { privilege } from '@/app/core/session/privilege'
import { useIsConnected } from '@/app/core/session/reachability'
import type { CurrentCustomer } from '@/app/core/session/secureStoreCustomer'
import type { SceneProps } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { OfflineView } from '@/app/ui/widgets/OfflineView'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import { CustomerOverview } from './CustomerOverview'
import { DashboardView } from './dashboards/DashboardView'
import { HomeHeader } from './frame/HomeHeader'
import { isRoot } from './frame/homeTabs'
import { useChosenNode } from './frame/useChosenNode'
import { useHomeTabs } from './frame/useHomeTabs'
import { openNodePicker } from './nodes/openNodePicker'

/** The overview tab: a customer, or one of its places, on one page or several. */
export function HomeView({ navigation }: SceneProps) {
  const dispatch = useAppDispatch()
  const customer = useSelector(selectCustomer)
  const [node, chooseNode] = useChosenNode(customer)
  const ownerId = isRoot(node) ? customer.RootId : node?.id
  const { tabs, status, reload } = useHomeTabs(ownerId, isRoot(node))
  const [shownId, show] = useState<Id>()
  const isOnline = useIsConnected()

  const found = tabs.findIndex(({ dashboardId }) => dashboardId === shownId)
  const tab = tabs[Math.max(0, found)]
  const dashboardId = tab?.dashboardId
  // The customer's places, and what the user may see of them, come after the customer itself.
  const isWaiting =
    isRoot(node) && customer.RootId === undefined && (customer.loading || customer.hasFailed)
  const retry = () => {
    if (isWaiting) dispatch(setCustomer(customer as CurrentCustomer)).catch(console.warn)
    else void reload()
  }

  function drawPage() {
    if (isWaiting) {
      return <NoContent status={customer.loading ? 'loading' : 'failed'} onRetry={retry} />
    }
    if (dashboardId) return <DashboardView id={dashboardId} />
    if (!tab) return <NoContent status={status} onRetry={retry} />
    return customer.rootPrivilege ? <CustomerOverview navigation={navigation} /> : <EmptyView />
  }
  return (
    <View style={[styles.page, { backgroundColor: appTheme.vhBgLayout }]}>
      <HomeHeader
        logo={customer.LogoUrl}
        title={node?.name ?? customer.Name ?? ''}
        onLogo={() =>
          openCustomers(navigation, {
            selectedCustomer: customer.Id,
            selectedTenant: customer.TenantId,
          })
        }
        onTitle={
          privilege.hasAuth(privilege.CodeMap.dashboardPreview)
            ? () => openNodePicker(navigation, { onChoose: chooseNode })
            : undefined
        }
      />
      {tabs.length > 1 && (
        <TabSwitchBar
          titles={tabs}
          selectedIndex={Math.max(0, found)}
          backgroundColor={appTheme.vhBrandNomarl}
          normalCol={appTheme.vhTextInverse}
          selectedCol={appTheme.vhTextInverse}
          showMoveLine
          scrollEnable
          onSwitchItem={({ extra }) => show(extra.dashboardId)}
        />
      )}
      {/* Each page starts at its top, and loads anew. */}
      <ScrollView key={`${customer.Id} ${dashboardId}`} contentContainerStyle={styles.content}>
        {!isOnline && (
          // A box of its own keeps it from taking half of the page.
          <View>
            <OfflineView onRetry={retry} />
          </View>
        )}
        {isOnline && status === 'failed' && tab && <FailureNotice onRetry={retry} />}
        {drawPage()}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 24 },
})
