/*
 * Asks the user to accept two texts before a login, with a link to each text and a button for
 * either answer. The dialog keeps no state and is visible as long as it is mounted, so the parent
 * has to take it away when a callback comes. Going back, refusing and opening a link end alike in
 * onClose: whoever leaves to read a text has not agreed yet.
 */
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { DialogButtons } from '@/app/ui/dialogs/DialogButtons'
import { DialogFrame } from '@/app/ui/dialogs/DialogFrame'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TermsLink } from './TermsLink'

type Props = { readonly onAgree: () => void; readonly onClose: () => void }

/** Asks for the consent without which nobody logs in. It is there only while it asks. */
export function ConsentDialog({ onAgree, onClose }: Props) {
  // Builds a press handler that puts the keyboard away before the answer takes effect. Calling it
  // while rendering runs nothing yet; that waits for the press.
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
        <DialogButtons
          buttons={[
            {
              text: localStr('lang_login_reject'),
              onPress: answer(onClose),
              testID: 'login.reject',
            },
            {
              text: localStr('lang_login_promise'),
              textColor: appTheme.vhBrandNomarl,
              onPress: answer(onAgree),
              testID: 'login.agree',
            },
          ]}
          look={styles}
        />
      </View>
    </DialogFrame>
  )
}

/**
 * The sentence takes this through styles.text and the links through textStyle, so a change here
 * keeps them alike.
 */
const SIZE = { fontSize: 16, lineHeight: 23 }

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      width: 270,
      maxHeight: '100%',
      borderRadius: 20,
      overflow: 'hidden',
      backgroundColor: schemeColor(appTheme.warningBg, 'vhBgElevated'),
    },
    texts: { alignItems: 'center', rowGap: 14, padding: 20 },
    text: { ...SIZE, textAlign: 'center', color: appTheme.vhTextTitle },
    buttonText: { color: appTheme.vhTextPrimary },
  }),
)
