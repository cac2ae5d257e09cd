import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'

type Props = {
  readonly onRetry: () => void
  /** What a long press on the thumbnail does. The button lies where one presses it. */
  readonly onLongPress?: () => void
}

/** Over the thumbnail of a picture that was not uploaded. Beside its button, touches reach the thumbnail. */
export function RetryLayer({ onRetry, onLongPress }: Props) {
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <TouchableOpacity
        testID="attachments.retry"
        accessibilityRole="button"
        accessibilityLabel={`${localStr('app_upload_failed')}. ${localStr('app_retry')}`}
        onPress={onRetry}
        onLongPress={onLongPress}
        style={styles.button}
      >
        <FontIcon type="icon_sync" size={22} color="white" />
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000066',
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 6,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
})
