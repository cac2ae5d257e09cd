/*
 * Lays out a card's icon beside a name, a value and whatever the caller adds below them.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { getCustomerIcon } from '@/app/ui/icons/customerIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Analysis } from './analysis'

type Props = {
  /**
   * Read for the icon alone. Each step to it may be missing, in which case getCustomerIcon is
   * called with undefined.
   */
  readonly analysis: Analysis
  readonly name: string
  /**
   * Ready to show: number format and unit are up to the caller, as the text is drawn unchanged.
   */
  readonly value: string
  readonly children?: ReactNode
}

/** The icon of a card, beside the number that it is about. */
export const CardFigure = ({ analysis, name, value, children }: Props) => (
  <View style={styles.row}>
    {getCustomerIcon(analysis.cardInfo?.dataConfig?.cardIcon)}
    <View style={styles.texts}>
      <PlainText style={styles.name}>{name}</PlainText>
      <PlainText style={styles.value}>{value}</PlainText>
      {children}
    </View>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 12 },
    texts: { flex: 1 },
    name: { ...textRoles.note, color: appTheme.vhTextSecondary },
    value: { ...textRoles.title, color: appTheme.vhTextTitle },
  }),
)
