/*
 * A row with a short failure text and a retry button; it loads nothing itself and leaves the retry
 * to the caller.
 */
import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** Stands where the next photos would. */
export const LoadFailed = ({ onRetry }: { readonly onRetry: () => void }) => (
  <View style={styles.row}>
    <PlainText style={styles.text}>{localStr('app_load_failed')}</PlainText>
    <Button
      testID="picker.retry"
      text={localStr('app_retry')}
      onClick={onRetry}
      style={styles.button}
      textStyle={styles.buttonText}
    />
  </View>
)

/**
 * The button's label is small, so the minimum of 44 each way keeps it easy to hit. The texts are
 * centred beside each other.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    text: { fontSize: 14, color: appTheme.vhTextSecondary },
    button: { minWidth: 44, minHeight: 44, paddingHorizontal: 12 },
    buttonText: { fontSize: 14, color: appTheme.vhBrandNomarl },
  }),
)
