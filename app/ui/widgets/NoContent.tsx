import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from './Button'
import { EmptyView } from './EmptyView'
import { LoadingView } from './LoadingView'
import { PlainText } from './PlainText'

type Props = {
  /** Of the request that brings the content. */
  readonly status: 'idle' | 'loading' | 'failed' | 'ready'
  readonly onRetry: () => void
  readonly emptyText?: string
  /** The service's own reason, where it gives one. */
  readonly failureText?: string
}

/**
 * Stands where a page or a list has nothing to show: it waits, its request has failed, or there is
 * nothing. For a list it is the `ListEmptyComponent`.
 */
export function NoContent({ status, onRetry, emptyText, failureText }: Props) {
  if (status === 'ready') return <EmptyView emptyText={emptyText} />
  if (status !== 'failed') return <LoadingView />
  return (
    <View style={styles.area} accessibilityLiveRegion="polite">
      <FontIcon type="moon_icon-warning_wb" size={40} color={appTheme.vhTextDisabled} />
      <PlainText style={styles.text}>{failureText || localStr('app_load_failed')}</PlainText>
      <Button
        testID="load.retry"
        kind="secondary"
        text={localStr('app_retry')}
        onClick={onRetry}
        style={styles.button}
      />
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    area: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
    text: {
      ...textRoles.body,
      marginTop: 8,
      textAlign: 'center',
      color: appTheme.vhTextSecondary,
    },
    button: { minWidth: 120, marginTop: 16 },
  }),
)
