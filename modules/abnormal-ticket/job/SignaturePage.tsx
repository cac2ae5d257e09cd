import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SignaturePad, type Signature } from '@/app/media/signature/SignaturePad'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { textRoles } from '@/app/ui/theme/textRoles'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { holdOrientation, releaseOrientation } from '@/platform/orientation'

export type SignatureInputs = {
  /** Takes a JPEG as Base64 text. False when it was not saved, and the user knows why. */
  readonly save: (picture: string) => Promise<boolean>
}

/** The customer signs, with the phone held sideways. */
export function SignaturePage({ save, ...screen }: SceneProps & SignatureInputs) {
  const pad = useRef<Signature>(null)
  const [isEmpty, setEmpty] = useState(true)
  const saveAndClose = useSaveAndClose()

  useEffect(() => {
    void holdOrientation('landscape')
    return () => void releaseOrientation()
  }, [])

  const clear = () => {
    pad.current?.clear()
    setEmpty(true)
  }
  const confirm = () => void saveAndClose(async () => save(await pad.current!.toJpeg()))

  return (
    <Screen {...screen} title={localStr('lang_sign_title')}>
      <View style={styles.fill}>
        <SignaturePad
          ref={pad}
          testID="signature.pad"
          onStroke={() => setEmpty(false)}
          style={styles.fill}
        />
        <View style={styles.hint}>
          <FontIcon type="icon_info" size={16} color={GREY} />
          <PlainText style={styles.text}>{localStr('lang_sign_tip')}</PlainText>
        </View>
        {isEmpty && (
          <View style={styles.place}>
            <PlainText style={styles.placeText}>{localStr('lang_sign_tip2')}</PlainText>
          </View>
        )}
      </View>
      <BottomBar height={60} style={styles.buttons}>
        <Button
          testID="signature.clear"
          kind="secondary"
          text={localStr('lang_sign_reset')}
          disabled={isEmpty}
          onClick={clear}
        />
        <Button
          testID="signature.save"
          text={localStr('lang_sign_ok')}
          disabled={isEmpty}
          onClick={confirm}
        />
      </BottomBar>
    </Screen>
  )
}

// The paper is white by night, too.
const GREY = '#00000073'
const PALE = '#00000040'

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hint: {
    position: 'absolute',
    top: 16,
    right: 24,
    left: 24,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  text: { ...textRoles.body, flex: 1, marginLeft: 8, color: GREY },
  place: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
  placeText: { ...textRoles.title, textAlign: 'center', color: PALE },
  buttons: { justifyContent: 'space-between' },
})
