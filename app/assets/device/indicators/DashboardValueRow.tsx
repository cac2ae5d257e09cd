/*
 * Draws one tile of the indicator page in one of three states: being fetched, without a valid
 * value, or with value and unit. The row keeps no state and asks for nothing; the indicator it is
 * given decides all of it.
 */
import { StyleSheet, View } from 'react-native'
import type { DashboardIndicator } from '@/app/assets/data/slices/deviceIndicatorSlice'
import { NO_VALUE } from '@/app/assets/data/slices/deviceValueText'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = { readonly indicator: DashboardIndicator }

/** One indicator: its name, and its value over the chosen days. */
export const DashboardValueRow = ({ indicator }: Props) => {
  const { CalcType, Name, Unit, Value, isFetching } = indicator
  // Fetching is checked first, so a value from the former days is not shown while a new one is on
  // its way. The unit sits inside the value's text to stay on its line: 12 and "kWh" read "12
  // kWh".
  return (
    <View testID={`device.indicator.${CalcType}`} style={styles.tile}>
      <PlainText style={styles.name}>{Name}</PlainText>
      {isFetching ? (
        <LoadingView />
      ) : Value === NO_VALUE ? (
        <PlainText style={styles.invalid}>无效值</PlainText>
      ) : (
        <PlainText style={styles.value}>
          {Value}
          <PlainText style={styles.unit}>{` ${Unit}`}</PlainText>
        </PlainText>
      )}
    </View>
  )
}

/**
 * A basis of 40% lets two tiles share a row, as three would need 120%. Growing fills the rest, so
 * a last odd tile takes the full width.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    tile: {
      flexBasis: '40%',
      flexGrow: 1,
      minHeight: 140,
      alignItems: 'center',
      justifyContent: 'center',
      rowGap: 8,
      padding: 12,
      borderRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    name: { ...textRoles.note, color: appTheme.vhTextPrimary },
    invalid: { ...textRoles.title, fontWeight: 'normal', color: appTheme.vhTextDisabled },
    value: { ...textRoles.figure, fontWeight: 'normal', color: appTheme.vhBrandNomarl },
    unit: textRoles.note,
  }),
)
