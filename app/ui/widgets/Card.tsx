/*
 * Draws a rounded box with an optional header line above its children. Its styles are read while
 * drawing, so they follow the scheme that is applied then.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from './PlainText'

type Props = {
  /**
   * Without it the whole header is left out, and `aside` with it.
   */
  readonly title?: string
  /** At the right end of the title's line. */
  readonly aside?: ReactNode
  readonly children?: ReactNode
  readonly testID?: string
}

/** One subject of a detail page. */
export const Card = ({ title, aside, children, testID }: Props) => (
  <View style={styles.card} testID={testID}>
    {title !== undefined && (
      <View style={styles.header}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {title}
        </PlainText>
        {aside}
      </View>
    )}
    {children}
  </View>
)

/**
 * Tokens must be read inside this function: it runs again after a change of scheme, while a colour
 * taken outside would stay the old one.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginTop: 10,
      marginHorizontal: 10,
      padding: 16,
      borderRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    header: { flexDirection: 'row', alignItems: 'center', columnGap: 12, marginBottom: 8 },
    title: { ...textRoles.heading, flex: 1, color: appTheme.vhTextTitle },
  }),
)
