import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = { readonly text: string; readonly children?: ReactNode }

/** The name of a section, with what stands in the same line. */
export const Heading = ({ text, children }: Props) => (
  <View style={styles.line}>
    <View style={styles.name}>
      <Image source={require('@/app/images/bill/job_arrow.png')} accessible={false} />
      <PlainText style={styles.text}>{text}</PlainText>
    </View>
    {children}
  </View>
)

/** One line below a heading: its texts and items as they are read. */
export const Line = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.line}>{children}</View>
)

export const Label = ({ children }: { readonly children: ReactNode }) => (
  <PlainText style={styles.text}>{children}</PlainText>
)

/** The marker before a heading, with its gap. */
const INDENT = 16

const styles = amStyleProxy(() =>
  StyleSheet.create({
    line: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      alignContent: 'center',
      columnGap: 6,
      rowGap: 4,
      minHeight: 36,
      paddingLeft: INDENT,
    },
    name: { flexDirection: 'row', alignItems: 'center', gap: 6, marginLeft: -INDENT },
    text: { ...textRoles.body, color: appTheme.vhTextTitle },
  }),
)
