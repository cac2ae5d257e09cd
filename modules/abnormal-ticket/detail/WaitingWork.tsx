import { useWatched } from '@/app/core/common/watched'
import { useIsConnected } from '@/app/core/session/reachability'
import { appTheme } from '@/app/ui/theme/appTheme'
import { Banner } from '@/modules/abnormal-ticket/list/Banner'
import { SyncBanner } from '@/modules/abnormal-ticket/list/SyncBanner'
import { syncs, type SyncName } from '@/modules/abnormal-ticket/sync/syncs'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'

type Props = {
  /** What brings the work on this kind of ticket to its service. */
  readonly sync: SyncName
  readonly onShowSync: () => void
  readonly testID: string
}

/** Some work on the ticket is on this phone only: with a connection, the same line as over the list. */
export function WaitingWork({ sync, onShowSync, testID }: Props) {
  const isOnline = useIsConnected()
  const { tasks } = useWatched(syncs[sync].state)
  if (isOnline && tasks.size > 0) return <SyncBanner testID={testID} onPress={onShowSync} />
  return (
    <Banner
      testID={testID}
      icon="icon_info"
      text={localStr('app_sent_later')}
      color={appTheme.vhYellow}
    />
  )
}
