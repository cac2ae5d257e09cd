/*
 * Draws a strip with an icon, the reason and a quiet retry button. `AnswerView` puts it above data
 * that is still held when a reload has failed. As a polite live region it is read out on Android
 * without cutting off other speech.
 */
import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from './Button'
import { PlainText } from './PlainText'

type Props = {
  /**
   * Called on each press; the strip stays until its parent stops drawing it.
   */
  readonly onRetry: () => void
  /** The service's own reason, where it gives one. */
  readonly text?: string
}

/** Says above or below what is held that the rest, or something newer, did not load. */
export const FailureNotice = ({ onRetry, text }: Props) => (
  <View style={styles.strip} accessibilityLiveRegion="polite">
    <FontIcon type="icon_info_down" size={16} color={appTheme.vhErrorNormal} />
    <PlainText style={styles.text}>{text || localStr('app_load_failed')}</PlainText>
    <Button
      testID="load.retry"
      kind="quiet"
      text={localStr('app_retry')}
      onClick={onRetry}
      textStyle={textRoles.body}
    />
  </View>
)

/**
 * There is no padding on the right, since the button brings 16 of its own.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    strip: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: 16,
      backgroundColor: appTheme.vhErrorBg,
    },
    text: {
      ...textRoles.body,
      flex: 1,
      marginLeft: 8,
      paddingVertical: 8,
      color: appTheme.vhTextPrimary,
    },
  }),
)
