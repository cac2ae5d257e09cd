import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { DialogFrame } from '@/app/ui/dialogs/DialogFrame'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TermsLink } from './TermsLink'

type Props = { readonly onAgree: () => void; readonly onClose: () => void }

/** Asks for the consent without which nobody logs in. It is there only while it asks. */
export function ConsentDialog({ onAgree, onClose }: Props) {
  const answer = (then: () => void) => () => {
    Keyboard.dismiss()
    then()
  }
  return (
    <DialogFrame visible testID="login.consentDialog" onBack={onClose}>
      <View style={styles.box}>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.texts}>
          <PlainText style={styles.text}>{localStr('lang_login_agree2')}</PlainText>
          <TermsLink page="app" textStyle={SIZE} onOpen={onClose} />
          <TermsLink page="privacy" textStyle={SIZE} onOpen={onClose} />
        </ScrollView>
        <View style={styles.buttons}>
          <Button
            testID="login.reject"
            text={localStr('lang_login_reject')}
            onClick={answer(onClose)}
            kind="quiet"
            style={styles.button}
            textStyle={styles.reject}
          />
          <Button
            testID="login.agree"
            text={localStr('lang_login_promise')}
            onClick={answer(onAgree)}
            kind="quiet"
            style={[styles.button, styles.nextButton]}
          />
        </View>
      </View>
    </DialogFrame>
  )
}

const SIZE = { fontSize: 16, lineHeight: 23 }

const styles = amStyleProxy(() => {
  const line = schemeColor(appTheme.border2, 'vhBorderSplit')
  return StyleSheet.create({
    box: {
      width: 270,
      maxHeight: '100%',
      borderRadius: 20,
      overflow: 'hidden',
      backgroundColor: schemeColor(appTheme.warningBg, 'vhBgElevated'),
    },
    texts: { alignItems: 'center', rowGap: 14, padding: 20 },
    text: { ...SIZE, textAlign: 'center', color: appTheme.vhTextTitle },
    buttons: { flexDirection: 'row', minHeight: 44, borderTopWidth: 1, borderColor: line },
    button: { flex: 1, borderRadius: 0 },
    nextButton: { borderLeftColor: line },
    reject: { color: appTheme.vhTextPrimary },
  })
})
