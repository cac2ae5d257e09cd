/*
 * Draws a strip with an icon and one of two fixed texts: 5 seconds for high traffic, 15 minutes
 * for low. It sets no timer and has no state for "unknown", so callers leave it out when the
 * traffic is undefined.
 */
import { StyleSheet, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** How often the installation sends its values, which the app cannot change. */
export const TrafficTip = ({ isHigh }: { readonly isHigh: boolean }) => (
  <View testID="device.traffic" style={styles.strip}>
    <FontIcon type="icon_info" size={14} color={appTheme.vhWarningNormal} />
    <PlainText style={styles.text}>
      {isHigh ? '高流量：5秒刷新1次数据' : '低流量：15分钟刷新1次数据'}
    </PlainText>
  </View>
)

/**
 * The flex of the text makes a long line wrap beside the icon.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    strip: {
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: 8,
      paddingHorizontal: 16,
      paddingVertical: 8,
      backgroundColor: appTheme.vhWarningBg,
    },
    text: { ...textRoles.body, flex: 1, color: appTheme.vhTextPrimary },
  }),
)
