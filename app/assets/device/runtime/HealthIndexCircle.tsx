/*
 * Draws a share of aging as a ring with its percentage in the middle. ProgressCircle does the
 * drawing: the aged share takes the offset colour and what is left is green. A null value or an
 * error text puts 无效值 in the middle instead of a number, and an error text also stands below the
 * ring.
 */
import { StyleSheet, View } from 'react-native'
import type { Aging } from '@/app/assets/data/slices/deviceAging'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { ProgressCircle } from './ProgressCircle'

const NEARLY_OVER = 0.9

/** How far a breaker has aged, or why nobody knows. */
export function HealthIndexCircle({ value, errStr }: Aging) {
  // Compares the unrounded share, so 0.897 reads 90% and still keeps the title colour, while 0.9
  // turns red.
  const color = value !== null && value >= NEARLY_OVER ? colors.CHART_RED : appTheme.vhTextTitle
  // For null, ringArcs returns one arc filling the ring and a gap at the top; that gap then starts
  // from the same colour constant as the arc.
  const gap = value === null ? colors.CHART_OFFSET_COLOR : colors.CHART_NGRAY
  return (
    <View testID="device.aging" style={styles.column}>
      <ProgressCircle
        progress={value}
        size={100}
        thickness={11}
        color={colors.CHART_OFFSET_COLOR}
        unfilledColor={colors.CHART_GREEN}
        offsetColor={schemeColor(gap, 'vhBgContainer')}
      >
        {value === null || errStr ? (
          <PlainText allowFontScaling={false} style={[styles.invalid, { color }]}>
            无效值
          </PlainText>
        ) : (
          <PlainText allowFontScaling={false} style={[styles.percent, { color }]}>
            {Math.round(100 * value)}
            <PlainText style={styles.sign}>%</PlainText>
          </PlainText>
        )}
      </ProgressCircle>
      {errStr && <PlainText style={styles.reason}>{errStr}</PlainText>}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    column: { alignItems: 'center', paddingVertical: 20, rowGap: 12 },
    percent: { fontSize: 26 },
    sign: { fontSize: 14 },
    invalid: { fontSize: 16 },
    reason: { ...textRoles.note, textAlign: 'center', color: appTheme.vhErrorNormal },
  }),
)
