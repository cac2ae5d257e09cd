import { Suspense } from 'react'
import { Image, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { SceneHost } from '@/app/shell/host/SceneHost'
import type { UserState } from '@/app/shell/session/userSlice'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import type { Navigation, SceneRecord } from '@/app/ui/scene/scene'
import { whatToShow } from './entryRules'
import { useCurrentCustomer } from './useCurrentCustomer'
import { useFailureAlerts } from './useFailureAlerts'
import { useFollowUps } from './useFollowUps'
import { useStartUp } from './useStartUp'

const SCENES: Readonly<Record<'login' | 'selection' | 'main', SceneRecord>> = {
  login: {
    component: lazyScreen(() => import('@/app/login/LoginContainer'), 'LoginContainer'),
  },
  selection: {
    component: lazyScreen(() => import('@/app/login/SelectPartnerView'), 'SelectPartnerView'),
  },
  main: {
    component: lazyScreen(() => import('@/app/shell/main/MainView'), 'MainView'),
  },
}

const ROUTE = { id: '' }

const selectHasLogin = (root: { readonly user: UserState }) => root.user.hasLogin

const launchPicture = (
  <Image
    source={require('@/app/images/login/LaunchImage.png')}
    resizeMode="cover"
    style={StyleSheet.absoluteFill}
    accessibilityIgnoresInvertColors
    testID="start.launch"
  />
)

/** The screen under every other one: the launch picture, the login, the customers or the main frame. */
export function EntryView({ navigation }: { readonly navigation: Navigation }) {
  useStartUp()
  useFailureAlerts(navigation)
  useFollowUps()
  const { customerId, isChoosing } = useCurrentCustomer()
  const shown = whatToShow(useSelector(selectHasLogin), customerId)

  if (shown === 'launch' || (shown === 'selection' && isChoosing)) return launchPicture
  return (
    <Suspense fallback={launchPicture}>
      <SceneHost
        key={shown}
        initComponent={SCENES[shown]}
        navigation={navigation}
        route={ROUTE}
      />
    </Suspense>
  )
}
