import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from './PlainText'

type Props = { readonly text: string; readonly testID?: string; readonly children?: ReactNode }

/** A page that has one thing to say, and maybe a way on below it. */
export function NoticePage({ text, testID, children }: Props) {
  return (
    <View style={styles.page} testID={testID}>
      <PlainText style={styles.text}>{text}</PlainText>
      {children}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: 32,
      backgroundColor: appTheme.vhBgLayout,
    },
    text: { fontSize: 15, lineHeight: 23, textAlign: 'center', color: appTheme.vhTextSecondary },
  }),
)
