/*
 * Joins the paper, the hint, the placeholder and the two buttons into one form. The strokes live
 * in the pad; the form keeps just a flag for whether there are any, sets it when a stroke begins
 * or the paper is cleared, and passes it on to its owner. On confirming, the owner gets a function
 * and not a picture, so the JPEG is made when the owner asks for it.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { textRoles } from '@/app/ui/theme/textRoles'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { SignaturePad, type Signature } from './SignaturePad'

type Props = {
  /** What is signed for. */
  readonly hint?: string
  /** Takes the drawing of the JPEG that it will be, in Base64. */
  readonly onSign: (draw: () => Promise<string>) => void
  /** Whether there is anything on the paper. */
  readonly onDrawn?: (isDrawn: boolean) => void
}

/** Paper to sign on, with the buttons below it. */
export function SignatureForm({ hint, onSign, onDrawn }: Props) {
  const pad = useRef<Signature>(null)
  // Reading the pad through its ref would not render the form again, and the placeholder and the
  // clear button depend on this.
  const [isEmpty, setEmpty] = useState(true)

  // Runs at the start of every stroke, so the owner may hear true several times in a row.
  const note = (isDrawn: boolean) => {
    setEmpty(!isDrawn)
    onDrawn?.(isDrawn)
  }
  const clear = () => {
    pad.current?.clear()
    // The pad does not report that it was cleared, so the flag has to be reset here.
    note(false)
  }
  const confirm = () => {
    // The pad is looked up when the owner calls the function, so the form must stay mounted until
    // then.
    if (!isEmpty) return onSign(() => pad.current!.toJpeg())
    modalAlert.alert('', localStr('app_sign_first'), [{ text: localStr('app_sign_done') }])
  }

  // The bar's height of 60 is also part of the height that SignatureOverlay gives this form.
  // Change both together, or the paper there changes its size.
  return (
    <>
      <View style={styles.fill}>
        <SignaturePad
          ref={pad}
          testID="signature.pad"
          onStroke={() => note(true)}
          style={styles.fill}
        />
        {!!hint && (
          <View style={styles.hint}>
            <FontIcon type="icon_info" size={16} color={GREY} />
            <PlainText style={styles.text}>{hint}</PlainText>
          </View>
        )}
        {isEmpty && (
          <View style={styles.place}>
            <PlainText style={styles.placeText}>{localStr('app_sign_place')}</PlainText>
          </View>
        )}
      </View>
      <BottomBar height={60} style={styles.buttons}>
        <Button
          testID="signature.clear"
          kind="secondary"
          text={localStr('app_sign_again')}
          disabled={isEmpty}
          onClick={clear}
        />
        <Button testID="signature.save" text={localStr('app_sign_done')} onClick={confirm} />
      </BottomBar>
    </>
  )
}

// The paper is white by night, too.
const GREY = '#00000073'
const PALE = '#00000040'

/**
 * The hint and the placeholder lie over the paper. Without pointerEvents set to none, a stroke
 * that begins on them would not reach the pad.
 */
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
