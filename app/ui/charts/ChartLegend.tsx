import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Reading } from './readings'
import { colorOf, type Series } from './series'

type Props = {
  readonly series: readonly Series[]
  /** One for each series, once the user has pointed at a place. */
  readonly readings: readonly Reading[]
}

/** Names the series, and says their values where the user points. */
export const ChartLegend = ({ series, readings }: Props) => (
  <View style={styles.legend}>
    {series.map((one, index) => (
      <View key={index} style={styles.series}>
        <View style={styles.item}>
          <View style={[styles.mark, { backgroundColor: colorOf(one, index) }]} />
          <PlainText style={styles.name}>{one.name}</PlainText>
        </View>
        {/* Its room is kept, so that the chart stays where it is under the finger. */}
        <PlainText numberOfLines={1} style={styles.value}>
          {readings[index]?.text || '\u00a0'}
        </PlainText>
      </View>
    ))}
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    legend: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      columnGap: 12,
      rowGap: 4,
      marginBottom: 6,
    },
    // Room for a value, so that no row breaks when one comes.
    series: { minWidth: 104 },
    item: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    mark: { width: 8, height: 2, borderRadius: 1 },
    name: { fontSize: 12, color: appTheme.vhTextPrimary },
    value: { marginLeft: 14, fontSize: 12, lineHeight: 16, color: appTheme.vhTextTitle },
  }),
)
