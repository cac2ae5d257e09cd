import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { useReach } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { LoginView } from './LoginView'

/** Fills the window with the form. A tap beside the fields puts the keyboard away. */
export function LoginPage(props: ComponentProps<typeof LoginView>) {
  // The picture goes up to the sides of the window; the card stands in the middle.
  const { marginLeft, marginRight } = useReach()
  const ground = { marginLeft, marginRight, backgroundColor: appTheme.vhBgLayout }
  return (
    <View style={[styles.page, ground]}>
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <LoginView {...props} />
      </KeyboardScrollView>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { flexGrow: 1 } })
