import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/shell/texts/localization'
import { PlainText } from '@/app/ui/widgets/PlainText'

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
      {whole < 100 && <PlainText style={styles.text}>{whole}%</PlainText>}
    </View>
  )
}

const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  veil: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: '#00000066' },
  text: { color: 'white' },
})
