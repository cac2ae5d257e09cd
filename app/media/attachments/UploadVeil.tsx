import { StyleSheet, Text, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'

/** Over a picture that is being uploaded: it clears from the top as the upload goes on. */
export function UploadVeil({ percent }: { readonly percent: number }) {
  const whole = Math.floor(percent)
  return (
    <View
      accessible
      role="progressbar"
      aria-label={localStr('app_uploading')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={whole}
      style={styles.centre}
    >
      <View style={[styles.veil, { height: `${100 - percent}%` }]} />
      {whole < 100 && <Text style={styles.text}>{whole}%</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  veil: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: '#00000066' },
  // Where the veil has gone, the photo may be as white as the text.
  text: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    color: 'white',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
})
