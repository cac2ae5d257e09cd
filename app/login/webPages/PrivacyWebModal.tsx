import { Pressable, StyleSheet, View, useWindowDimensions } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { DialogFrame } from '@/app/ui/dialogs/DialogFrame'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { WebPageBody } from './WebPageBody'

type Props = {
  readonly url: string
  readonly onCancel: () => void
  readonly onClick?: () => void
}

type ChoiceProps = { readonly text: string; readonly color: string; readonly onPress?: () => void }

const Choice = ({ text, color, onPress }: ChoiceProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
  >
    <PlainText style={[styles.choiceText, { color }]}>{text}</PlainText>
  </Pressable>
)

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
  const { width, height } = useWindowDimensions()
  return (
    <DialogFrame visible>
      <View style={[styles.panel, { width: width - 20, height: height * 0.9 }]}>
        <WebPageBody url={url} isStrict renderFailure={retry => <Failure onRetry={retry} />} />
        <View style={styles.bar}>
          <Choice
            text={localStr('lang_privacy_reject')}
            color={appTheme.vhTextPrimary}
            onPress={onCancel}
          />
          <View style={styles.divider} />
          <Choice
            text={localStr('lang_privacy_agree')}
            color={appTheme.vhBrandNomarl}
            onPress={onClick}
          />
        </View>
      </View>
    </DialogFrame>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    panel: {
      maxHeight: '100%',
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: appTheme.vhBgContainer,
    },
    bar: {
      minHeight: 47,
      flexDirection: 'row',
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: appTheme.vhBorderBase,
    },
    choice: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    choiceText: { fontSize: 17 },
    pressed: { opacity: 0.5 },
    divider: { width: StyleSheet.hairlineWidth, backgroundColor: appTheme.vhBorderBase },
    text: { fontSize: 15, textAlign: 'center', color: appTheme.vhTextPrimary },
    retry: { minHeight: 44, justifyContent: 'center' },
    link: { color: appTheme.vhBrandNomarl },
  }),
)
