import { appTheme } from '@/app/ui/theme/appTheme'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { Banner } from './Banner'
import { SyncBanner } from './SyncBanner'

type Props = { readonly isOnline: boolean; readonly onShowSync: () => void }

/** Says that only held tickets show, or how the work that was done without a connection gets on. */
export const ListBanners = ({ isOnline, onShowSync }: Props) =>
  isOnline ? (
    <SyncBanner onPress={onShowSync} />
  ) : (
    <Banner icon="icon_info" text={localStr('lang_offline_tip1')} color={appTheme.vhYellow} />
  )
