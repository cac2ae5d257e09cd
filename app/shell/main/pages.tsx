import { Suspense, type ComponentType, type ReactNode } from 'react'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import type { Navigation, SceneProps } from '@/app/ui/scene/scene'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { TicketList } from '@/modules/abnormal-ticket'
import type { TabConfig, TabType } from './tabs'

/** Each tab's page loads when the tab is first selected. */
const PAGES: Readonly<Record<TabType, ComponentType<SceneProps>>> = {
  overview: lazyScreen(() => import('@/app/home/HomeView'), 'HomeView'),
  assetManager: lazyScreen(() => import('@/app/ledger/AssetTab'), 'AssetTab'),
  ticket: TicketList,
  alarm: lazyScreen(() => import('@/app/alarms/AlarmTabView'), 'AlarmTabView'),
  profile: lazyScreen(() => import('@/app/login/profile/ProfileScreen'), 'ProfileScreen'),
}

export function pageOf({ type, routeId }: TabConfig, navigation: Navigation): ReactNode {
  const Page = PAGES[type]
  return (
    <Suspense fallback={<LoadingView />}>
      <Page navigation={navigation} route={{ id: routeId }} />
    </Suspense>
  )
}
