import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Answer } from '@/app/core/common/useAnswer'
import { Chart } from '@/app/ui/charts/Chart'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { NoContent } from '@/app/ui/widgets/NoContent'
import type { HistoryPoint } from './askHistory'
import { chartContent } from './chartContent'
import { isEnergy, type Period } from './period'

type Props = {
  readonly history: Answer<readonly HistoryPoint[]>
  readonly period: Period
  readonly name: string
  readonly unit: string
}

const NONE: readonly HistoryPoint[] = []

/** Takes all the height that is left. */
export function HistoryChart({ history, period, name, unit }: Props) {
  const { status, data = NONE, reload } = history
  const [height, setHeight] = useState(0)
  const content = useMemo(
    () => chartContent(data, period, { name, unit }),
    [data, period, name, unit],
  )
  const isEmpty = data.every(({ value }) => value === null)
  return (
    <View
      style={styles.area}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height - 2 * SPACE)}
    >
      {isEmpty ? (
        <NoContent
          status={status}
          onRetry={() => void reload()}
          emptyText={`此时间段内无${isEnergy(unit) ? '能耗数据' : '历史数据'}`}
        />
      ) : (
        height > 0 && <Chart testID="history.chart" height={height} {...content} />
      )}
    </View>
  )
}

const SPACE = 12

const styles = amStyleProxy(() =>
  StyleSheet.create({
    area: { flex: 1, padding: SPACE, backgroundColor: appTheme.vhBgContainer },
  }),
)
