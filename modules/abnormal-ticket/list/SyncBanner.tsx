import { useWatched } from '@/app/core/common/watched'
import { countFailed } from '@/app/offline/upload/ticketSync'
import { appTheme } from '@/app/ui/theme/appTheme'
import { syncs } from '@/modules/abnormal-ticket/sync/syncs'
import { localFormatStr, localStr } from '@/modules/abnormal-ticket/texts/texts'
import { Banner } from './Banner'

type Props = { readonly onPress: () => void; readonly testID?: string }

/** How the work that was done without a connection gets on; nothing where there is none. */
export function SyncBanner(props: Props) {
  const states = [
    useWatched(syncs.ticketSync.state),
    useWatched(syncs.workOrderSync.state),
    useWatched(syncs.logbookSync.state),
  ]
  const failed = states.reduce((sum, state) => sum + countFailed(state), 0)
  const { vhRed, vhYellow } = appTheme
  if (failed > 0) {
    const text = localFormatStr('lang_offline_tip3', failed)
    return <Banner {...props} icon="icon_info_down" text={text} color={vhRed} />
  }
  if (states.every(({ tasks }) => tasks.size === 0)) return null
  const text = localStr('lang_offline_tip2')
  return <Banner {...props} icon="icon_sync" text={text} color={vhYellow} isTurning />
}
