import { View } from 'react-native'
import { countFailed } from '@/app/tickets/data/offline/upload/ticketSync'
import { useWatched } from '@/app/core/common/watched'
import { ticketSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { localFormatStr, localStr } from '@/modules/abnormal-ticket/texts/texts'
import { appTheme } from '@/app/ui/theme/appTheme'
import { Banner } from './Banner'

type Props = { readonly isOnline: boolean; readonly onShowSync: () => void }

/** Says that only held tickets show, or how the work that was done without a connection gets on. */
export function ListBanners({ isOnline, onShowSync }: Props) {
  const sync = useWatched(ticketSync.state)
  const failed = countFailed(sync)
  const { vhRed, vhYellow } = appTheme
  if (!isOnline) {
    return <Banner icon="icon_info" text={localStr('lang_offline_tip1')} color={vhYellow} />
  }
  if (failed > 0) {
    const text = localFormatStr('lang_offline_tip3', failed)
    return <Banner icon="icon_info_down" text={text} color={vhRed} onPress={onShowSync} />
  }
  if (!sync.isRunning || sync.tasks.size === 0) return <View />
  return (
    <Banner
      icon="icon_sync"
      text={localStr('lang_offline_tip2')}
      color={vhYellow}
      isTurning
      onPress={onShowSync}
    />
  )
}
