import { Suspense, type ComponentType, type ReactNode } from 'react'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import type { Navigation, SceneProps } from '@/app/ui/scene/scene'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { NotBuiltYet } from './NotBuiltYet'
import { TABS, type TabType } from './tabs'

/** Each tab's page loads when the tab is first selected. */
const PAGES: Readonly<Record<TabType, ComponentType<SceneProps>>> = {
  overview: NotBuiltYet,
  assetManager: NotBuiltYet,
  ticket: NotBuiltYet,
  alarm: NotBuiltYet,
  profile: lazyScreen(() => import('@/app/login/ProfileScreen'), 'ProfileScreen'),
}

export function pageOf(type: TabType, navigation: Navigation): ReactNode {
  const Page = PAGES[type]
  const id = TABS.find(tab => tab.type === type)!.routeId
  return (
    <Suspense fallback={<LoadingView />}>
      <Page navigation={navigation} route={{ id }} />
    </Suspense>
  )
}
