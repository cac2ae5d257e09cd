import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  /** A character of the icon font "antfill", or a picture of its own. */
  readonly sign: string | ReactElement
  readonly color?: string
  readonly name: string
  readonly value: string
  readonly unit?: string
  readonly children?: ReactNode
}

/** A number with its name, behind a sign of what it is about. */
export const FigureRow = ({ sign, color, name, value, unit, children }: Props) => (
  <View style={styles.row}>
    <View style={[styles.badge, color !== undefined && { backgroundColor: color }]}>
      {typeof sign === 'string' ? (
        <FontIcon type={sign} font="antfill" size={20} color="white" />
      ) : (
        sign
      )}
    </View>
    <View style={styles.texts}>
      <PlainText style={styles.name}>{name}</PlainText>
      <View style={styles.line}>
        <PlainText style={styles.value}>{value}</PlainText>
        {!!unit && <PlainText style={styles.unit}>{unit}</PlainText>}
        {children}
      </View>
    </View>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    badge: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      backgroundColor: appTheme.vhBrandNomarl,
    },
    texts: { flex: 1 },
    name: { ...textRoles.note, color: appTheme.vhTextSecondary },
    line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    value: { ...textRoles.title, color: appTheme.vhTextTitle },
    unit: { ...textRoles.note, color: appTheme.vhTextPrimary },
  }),
)
