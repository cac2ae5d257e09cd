import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'

/** Over the thumbnail of a picture that was not uploaded: a tap tries again. */
export function RetryLayer({ onRetry }: { readonly onRetry: () => void }) {
  return (
    <TouchableOpacity
      testID="attachments.retry"
      accessibilityRole="button"
      accessibilityLabel={`${localStr('app_upload_failed')}. ${localStr('app_retry')}`}
      onPress={onRetry}
      style={styles.layer}
    >
      <View style={styles.badge}>
        <FontIcon type="icon_sync" size={22} color="white" />
      </View>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000066',
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 6,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
})
