/*
 * Draws one device of a list as a card, with the picture at the left and three lines of text
 * beside it. All it shows comes from the DeviceRow, and a press hands that same row back to the
 * caller. Without a handler the card is disabled and is not announced as a button.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { DeviceBadge } from '@/app/ledger/device/DeviceBadge'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { DeviceRow } from './deviceRows'

type Props = { readonly device: DeviceRow; readonly onPress?: (device: DeviceRow) => void }

/** A device as a card: its picture, its state, its code and where it stands. */
export function DeviceListItem({ device, onPress }: Props) {
  const { deviceName, deviceCode, deviceStatus, logo, locations } = device
  // A missing code leaves the place after its label empty, while missing or empty locations read
  // "--". Each text keeps to one line, so long names do not make the cards uneven.
  return (
    <Pressable
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      onPress={() => onPress?.(device)}
    >
      <PictureTile imageKey={logo} width={64} height={64} borderWidth={1} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <PlainText style={styles.name} numberOfLines={1}>
            {deviceName}
          </PlainText>
          <DeviceBadge status={deviceStatus} />
        </View>
        <PlainText style={styles.line} numberOfLines={1}>
          {`${localStr('lang_asset_code')}:${deviceCode ?? ''}`}
        </PlainText>
        <PlainText style={styles.line} numberOfLines={1}>
          {`${localStr('lang_asset_location')}：${locations || '--'}`}
        </PlainText>
      </View>
    </Pressable>
  )
}

/**
 * The texts take the width that the picture leaves. Within the head only the name may shrink, so a
 * long one is cut off and the badge beside it keeps its room.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      padding: 12,
      borderBottomWidth: 1,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.6 },
    texts: { flex: 1, marginLeft: 12 },
    head: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    name: { ...textRoles.heading, flexShrink: 1, color: appTheme.vhTextTitle },
    line: { ...textRoles.body, color: appTheme.vhTextPrimary },
  }),
)
