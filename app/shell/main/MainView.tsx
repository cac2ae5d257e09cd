import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { privilege } from '@/app/core/session/privilege'
import { selectUser } from '@/app/core/session/userSlice'
import type { SceneProps } from '@/app/ui/scene/scene'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { afterInteractions } from '@/platform/afterInteractions'
import { TabFrame } from './TabFrame'
import { tabsFor } from './tabs'
import { tidyPictures } from './tidyPictures'
import { useAlarmCounts } from './useAlarmCounts'
import { useScreenshotOffer } from './useScreenshotOffer'
import { useTicketModules } from './useTicketModules'

/** The frame of the app once a customer is chosen: a page for each tab that the user may see. */
export function MainView({ navigation }: SceneProps) {
  const user = useSelector(selectUser)
  // The rights are taken once: a change of rights builds the whole frame again.
  const [tabs] = useState(() => {
    privilege.setPrivilegeCodes(user?.PrivilegeCodes)
    return tabsFor(privilege.hasAuth)
  })
  useScreenshotOffer()
  // First, since nothing is loaded before the network is watched.
  useEffect(() => emitAppEvent('agreePrivacy'), [])
  useEffect(() => afterInteractions(() => void tidyPictures()), [])
  const { count, onTabOpened } = useAlarmCounts(user)
  const isReady = useTicketModules(user)

  if (!isReady) return <LoadingView />
  return <TabFrame {...{ navigation, tabs, onTabOpened }} alarmCount={count} />
}
