import { KeyboardAvoidingView, Platform, ScrollView, type ScrollViewProps } from 'react-native'

const FILL = { flex: 1 }

/**
 * Keeps the field that is typed in clear of the keyboard. An iPhone's scroll view can do it alone;
 * on Android it has to end where the keyboard begins.
 */
export function KeyboardScrollView(props: ScrollViewProps) {
  return (
    <KeyboardAvoidingView behavior="padding" enabled={Platform.OS === 'android'} style={FILL}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
        {...props}
      />
    </KeyboardAvoidingView>
  )
}
