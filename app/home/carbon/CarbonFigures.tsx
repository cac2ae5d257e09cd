/*
 * Draws the carbon emission of a year as a headline amount, a bar split by category and a row for
 * each category. The bar and the rows go through the same list in the same order, and a colour is
 * chosen by place alone, which is how a dot in a row points to its piece of the bar.
 */
import { StyleSheet, View } from 'react-native'
import { recordsIn } from '@/app/core/common/actions'
import { localStr } from '@/app/core/texts/localization'
import { colorAt } from '@/app/ui/charts/series'
import { getPercentageFormatValue, toFixed } from '@/app/ui/format/unitFormatter'
import { SvgIcon, type SvgPath } from '@/app/ui/icons/SvgIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { FigureRow } from '../FigureRow'

const UNIT = 'tCO₂e'

const TILE = '#65789B'
const CLOUD: readonly SvgPath[] = [
  {
    d: 'M4.2 10.5A3.2 3.2 0 0 1 4.1 4.1 4.4 4.4 0 0 1 12.4 5a2.8 2.8 0 0 1-.3 5.5Z',
    fill: 'white',
  },
  { d: 'M5 12h1.6v2.5H5ZM9.4 12H11v2.5H9.4Z', fill: 'white' },
]

type Category = {
  readonly name?: string | null
  readonly value?: number | null
  /**
   * Weighs the category's piece of the bar: rates of 0.75 and 0.25 share its width three to one,
   * gaps aside. Null gives a weight of 0, so the piece has no width, while its row is still
   * listed.
   */
  readonly rate?: number | null
}

/** All amounts in tonnes. */
export type CarbonReport = {
  readonly totalTable?: null | {
    readonly totalAmount?: number | null
    readonly emissionCategory?: readonly Category[] | null
  }
}

/**
 * The table without its null, so the caller checks for it first; CarbonCard does so by testing
 * totalAmount.
 */
type Props = NonNullable<CarbonReport['totalTable']>

/** The emission of a year, and where it came from. */
export function CarbonFigures(table: Props) {
  // Sorting or filtering for the bar or the rows alone would part their colours; a change of order
  // belongs here, where both take it over.
  const categories = recordsIn(table, 'emissionCategory')
  return (
    <>
      <FigureRow
        sign={<SvgIcon paths={CLOUD} size={16} />}
        color={TILE}
        name={localStr('碳排放')}
        value={(table.totalAmount ?? 0).toFixed(2)}
        unit={UNIT}
      />
      <View style={styles.bar}>
        {categories.map(({ rate }, index) => (
          <View key={index} style={{ flex: rate ?? 0, backgroundColor: colorAt(index) }} />
        ))}
      </View>
      {categories.map(({ name, value, rate }, index) => (
        <View key={index} style={styles.row}>
          <View style={[styles.dot, { backgroundColor: colorAt(index) }]} />
          <PlainText numberOfLines={2} style={styles.name}>
            {name}
          </PlainText>
          <PlainText style={styles.value}>{`${toFixed(value ?? 0, 2)}${UNIT}`}</PlainText>
          <PlainText style={styles.share}>{getPercentageFormatValue(rate)}</PlainText>
        </View>
      ))}
    </>
  )
}

/**
 * The pieces of the bar are square, and overflow on the bar clips the outer ones to its round
 * ends. The minimum width of share, with its text set to the right, keeps short percentages in one
 * column.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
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
