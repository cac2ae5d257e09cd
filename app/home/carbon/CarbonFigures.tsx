import { StyleSheet, View } from 'react-native'
import { colorAt } from '@/app/ui/charts/series'
import { getPercentageFormatValue, toFixed } from '@/app/ui/format/unitFormatter'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

const UNIT = 'tCO₂e'

type Category = { readonly name: string; readonly value: number; readonly rate: number | null }

/** All amounts in tonnes. */
export type CarbonReport = {
  readonly totalTable?: {
    readonly totalAmount?: number
    readonly emissionCategory?: readonly Category[]
  }
}

type Props = NonNullable<CarbonReport['totalTable']>

/** The emission of a year, and where it came from. */
export const CarbonFigures = ({ totalAmount = 0, emissionCategory = [] }: Props) => (
  <>
    <PlainText style={styles.total}>
      {totalAmount.toFixed(2)}
      <PlainText style={styles.unit}>{` ${UNIT}`}</PlainText>
    </PlainText>
    <View style={styles.bar}>
      {emissionCategory.map(({ rate }, index) => (
        <View key={index} style={{ flex: rate ?? 0, backgroundColor: colorAt(index) }} />
      ))}
    </View>
    {emissionCategory.map(({ name, value, rate }, index) => (
      <View key={index} style={styles.row}>
        <View style={[styles.dot, { backgroundColor: colorAt(index) }]} />
        <PlainText numberOfLines={2} style={styles.name}>
          {name}
        </PlainText>
        <PlainText style={styles.value}>{`${toFixed(value, 2)}${UNIT}`}</PlainText>
        <PlainText style={styles.share}>{getPercentageFormatValue(rate)}</PlainText>
      </View>
    ))}
  </>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    total: { ...textRoles.figure, color: appTheme.vhTextTitle },
    unit: { ...textRoles.body, color: appTheme.vhTextSecondary },
    bar: {
      flexDirection: 'row',
      gap: 2,
      height: 12,
      marginVertical: 12,
      borderRadius: 6,
      overflow: 'hidden',
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6 },
    dot: { width: 8, height: 8, borderRadius: 4 },
    name: { ...textRoles.note, flex: 1, lineHeight: 16, color: appTheme.vhTextPrimary },
    value: { ...textRoles.note, color: appTheme.vhTextTitle },
    share: { ...textRoles.note, minWidth: 48, textAlign: 'right', color: appTheme.vhTextSecondary },
  }),
)
