import dayjs from 'dayjs'
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { appTheme } from '@/app/ui/theme/appTheme'
import { TabStrip } from '@/app/ui/widgets/TabStrip'
import { holdOrientation, releaseOrientation } from '@/platform/orientation'
import { askHistory } from './askHistory'
import { HistoryChart } from './HistoryChart'
import { isEnergy, periodOf, stepsOf, today } from './period'
import { PeriodBar } from './PeriodBar'

export type HistoryInputs = {
  /** What was measured. Without a number nothing is asked. */
  readonly tagId?: number | null
  readonly unit?: string | null
  readonly name: string
}

const STEP_NAMES = { day: '天', hours: '小时', week: '周', month: '月', year: '年' } as const

/** How one value has changed, with the phone held sideways. */
export function HistoryScreen({ tagId, name, ...props }: SceneProps & HistoryInputs) {
  const { unit: givenUnit, ...screen } = props
  const unit = givenUnit ?? ''
  const { Id: customerId } = useSelector(selectCustomer)
  const [period, show] = useState(today)
  const ask = useCallback(
    // What is measured by no meter has no history.
    async () => (typeof tagId === 'number' ? askHistory(tagId, period, customerId) : []),
    [tagId, period, customerId],
  )
  const history = useOnlineAnswer(ask)

  useEffect(() => {
    void holdOrientation('landscape')
    return () => void releaseOrientation()
  }, [])

  const steps = stepsOf(unit)
  // Energy is looked at up to now; of a value, the day that is shown stays.
  const choose = (index: number) => {
    const step = steps[index]!
    if (step !== period.step) show(periodOf(step, isEnergy(unit) ? dayjs() : period.start))
  }
  const kind = isEnergy(unit) ? '能耗数据' : '历史数据'
  return (
    <Screen {...screen} title={`${name}-${kind}(${unit})`}>
      <View style={[styles.bar, { backgroundColor: appTheme.vhBgContainer }]}>
        <TabStrip
          array={steps.map(step => STEP_NAMES[step])}
          currentIndex={steps.indexOf(period.step)}
          onClick={choose}
          barStyle={styles.steps}
        />
        <PeriodBar period={period} onChange={show} />
      </View>
      <HistoryChart history={history} period={period} name={name} unit={unit} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  steps: { width: 200 },
})
