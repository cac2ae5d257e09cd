/*
 * Lays a web page with the terms over the app, with one button to refuse and one to agree. It
 * holds no state of its own: both answers go to the caller, who has to unmount it to close it. The
 * page is loaded strictly, so an error page of the server brings up the retry text, too.
 */
import { Pressable, StyleSheet, View, useWindowDimensions } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { DialogButtons } from '@/app/ui/dialogs/DialogButtons'
import { DialogFrame } from '@/app/ui/dialogs/DialogFrame'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { WebPageBody } from './WebPageBody'

type Props = {
  readonly url: string
  readonly onCancel: () => void
  readonly onClick?: () => void
}

/**
 * Stands in for a page that didn't load. `onRetry` comes from `WebPageBody`, which goes back to
 * its loading stage and mounts a new web view.
 */
const Failure = ({ onRetry }: { readonly onRetry: () => void }) => (
  <>
    <PlainText style={styles.text}>{localStr('lang_network_error')}</PlainText>
    <Pressable accessibilityRole="button" onPress={onRetry} style={styles.retry}>
      <PlainText style={[styles.text, styles.link]}>{localStr('lang_offline_view_tip')}</PlainText>
    </Pressable>
  </>
)

/** The privacy terms over the whole screen, to accept or refuse. Shows as long as it is mounted. */
export function PrivacyWebModal({ url, onCancel, onClick }: Props) {
  // The hook follows changes of the window, so the panel is measured anew after a rotation. A
  // window of 400 by 800 gives a panel of 380 by 720.
  const { width, height } = useWindowDimensions()
  return (
    <DialogFrame visible>
      <View style={[styles.panel, { width: width - 20, height: height * 0.9 }]}>
        <WebPageBody url={url} isStrict renderFailure={retry => <Failure onRetry={retry} />} />
        <DialogButtons
          buttons={[
            { text: localStr('lang_privacy_reject'), onPress: onCancel },
            {
              text: localStr('lang_privacy_agree'),
              textColor: appTheme.vhBrandNomarl,
              onPress: onClick,
            },
          ]}
          look={styles}
        />
      </View>
    </DialogFrame>
  )
}

/**
 * `button` and `buttonText` aren't used in this component directly: they reach `DialogButtons`
 * through `look`, so their names matter.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    panel: {
      maxHeight: '100%',
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: appTheme.vhBgContainer,
    },
    button: { minHeight: 47 },
    buttonText: { color: appTheme.vhTextPrimary },
    text: { fontSize: 15, textAlign: 'center', color: appTheme.vhTextPrimary },
    retry: { minHeight: 44, justifyContent: 'center' },
    link: { color: appTheme.vhBrandNomarl },
  }),
)
