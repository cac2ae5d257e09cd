import { Pressable, StyleSheet, View } from 'react-native'
import { countFailed } from '@/app/tickets/data/offline/upload/ticketSync'
import { useWatched } from '@/app/core/common/watched'
import { ticketSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { localFormatStr, localStr } from '@/modules/abnormal-ticket/texts/texts'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { SpinView } from '@/app/ui/widgets/SpinView'

type BannerProps = {
  readonly icon: IconName
  readonly text: string
  readonly color: string
  readonly isTurning?: boolean
  readonly onPress?: () => void
}

function Banner({ icon, text, color, isTurning, onPress }: BannerProps) {
  const glyph = <FontIcon type={icon} size={13} color={color} />
  return (
    <Pressable
      testID="tickets.banner"
      accessibilityRole={onPress ? 'button' : 'text'}
      disabled={!onPress}
      style={styles.banner}
      onPress={onPress}
    >
      {isTurning ? <SpinView>{glyph}</SpinView> : glyph}
      <PlainText style={styles.text}>{text}</PlainText>
      {onPress && <FontIcon type="icon_asset_folder" size={16} color={color} />}
    </Pressable>
  )
}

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

const styles = amStyleProxy(() =>
  StyleSheet.create({
    banner: {
      minHeight: 36,
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: 7,
      paddingHorizontal: 16,
      backgroundColor: appTheme.vhBgContainer,
    },
    text: {
      flex: 1,
      marginHorizontal: 6,
      fontSize: 12,
      lineHeight: 18,
      color: appTheme.vhTextPrimary,
    },
  }),
)
