import { useRef, useState } from 'react'
import { Image, StyleSheet } from 'react-native'
import { SignaturePad, type Signature } from '@/app/media/signature/SignaturePad'
import { appTheme } from '@/app/ui/theme/appTheme'
import type { Entry } from '../entry'
import { Open, Page, Row, say } from '../samples'

function SignHere() {
  const pad = useRef<Signature>(null)
  const [saved, setSaved] = useState('')
  const save = async () => {
    setSaved(pad.current!.isEmpty() ? '' : await pad.current!.toJpeg())
  }
  return (
    <Page style={styles.page}>
      <SignaturePad
        ref={pad}
        testID="gallery.pad"
        onStroke={() => setSaved('')}
        style={styles.pad}
      />
      <Row>
        <Open text={say('Clear', '重写')} onPress={() => pad.current!.clear()} />
        <Open text={say('Save as JPEG', '保存为JPEG')} onPress={save} />
      </Row>
      {!!saved && (
        <Image
          testID="gallery.signature"
          source={{ uri: `data:image/jpeg;base64,${saved}` }}
          resizeMode="contain"
          style={[styles.saved, { borderColor: appTheme.vhBorderBase }]}
        />
      )}
    </Page>
  )
}

export const signatureEntries: readonly Entry[] = [
  {
    name: 'SignaturePad',
    about: 'Paper to sign on with a finger. It gives a JPEG in Base64.',
    states: () => <SignHere />,
  },
]

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 12 },
  pad: { height: 180 },
  saved: { alignSelf: 'center', width: 240, height: 110, borderWidth: 1 },
})
