import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { LoginView } from './LoginView'

/** Fills the window with the form. A tap beside the fields puts the keyboard away. */
export function LoginPage(props: ComponentProps<typeof LoginView>) {
  return (
    <View style={[styles.page, { backgroundColor: appTheme.vhBgLayout }]}>
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <LoginView {...props} />
      </KeyboardScrollView>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { flexGrow: 1 } })
