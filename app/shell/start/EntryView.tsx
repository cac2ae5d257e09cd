import { Image, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { SceneHost } from '@/app/shell/host/SceneHost'
import { selectHasLogin, selectRights } from '@/app/core/session/userSlice'
import type { Navigation } from '@/app/ui/scene/scene'
import { whatToShow } from './entryRules'
import { useEntryScene } from './entryScenes'
import { useCurrentCustomer } from './useCurrentCustomer'
import { useFailureAlerts } from './useFailureAlerts'
import { useFollowUps } from './useFollowUps'
import { useLoginAbove } from './useLoginAbove'
import { useStartUp } from './useStartUp'

const ROUTE = { id: '' }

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
  const scene = useEntryScene(shown)
  const rights = useSelector(selectRights)

  useLoginAbove(navigation, shown === 'login')

  if (!scene || (shown === 'selection' && isChoosing)) return launchPicture
  // Rights that were withdrawn while the stored user worked on end with the frame that had them.
  return (
    <SceneHost
      key={`${shown} ${rights}`}
      initComponent={scene}
      navigation={navigation}
      route={ROUTE}
    />
  )
}
