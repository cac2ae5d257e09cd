/*
 * Shows the indicators of a device for a range of days and asks for their values. RangeBar edits
 * the range, but a request goes out only on a search: when the tab is first ready, or on the
 * button. Each answer lands in the store, from which the tiles are drawn. Failed indicators can be
 * asked for again with the days of the last search.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { loadDashboardData } from '@/app/assets/data/actions/deviceActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import { heldIndicators } from '@/app/assets/data/slices/deviceIndicatorSlice'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { useSteady } from '@/app/core/common/useSteady'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { appTheme } from '@/app/ui/theme/appTheme'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { useRoomBelow } from '@/platform/edges'
import { DashboardValueRow } from './DashboardValueRow'
import { lastMonth, type DayRange } from './days'
import { RangeBar } from './RangeBar'

type Props = { readonly id: Id; readonly isShown: boolean }

/** What a drive has done over some days. */
export function IndicatorPage({ id, isShown }: Props) {
  const dispatch = useAppDispatch()
  const paddingBottom = 10 + useRoomBelow()
  // lastMonth is passed uncalled, so React runs it only for the first render.
  const [range, setRange] = useState(lastMonth)
  const indicators = useSelector(
    (root: unknown) => heldIndicators.of(selectAssets(root).dashboardDatas, id).record,
  )
  // What is chosen counts from "查看" on.
  const searched = useRef(range)
  // Each indicator has its own request and none waits for another, so tiles fill one by one and
  // can fail alone.
  const load = (which: typeof indicators, { StartTime: BeginDate, EndTime: EndDate }: DayRange) => {
    for (const { CalcType } of which ?? []) {
      void dispatch(loadDashboardData({ DeviceId: id, CalcType, BeginDate, EndDate }))
    }
  }
  const search = () => {
    searched.current = range
    load(indicators, range)
  }
  // Those already being fetched again are left out, so that a second retry does not ask twice.
  const failed = indicators?.filter(({ hasFailed, isFetching }) => hasFailed && !isFetching) ?? []
  // Comes a moment after the tab was opened, which has asked for all of them.
  const retry = useSteady(() => load(failed, searched.current))
  useOnlineFreshness(retry)
  const searchFirst = useEffectEvent(search)
  // Reduced to a boolean because the indicators change with each answer; an effect hanging on them
  // would search again and again.
  const isReady = isShown && indicators !== undefined
  // Runs again when the tab is shown after being hidden, but not when the range is edited.
  useEffect(() => {
    if (isReady) searchFirst()
  }, [isReady])

  if (!indicators) return <LoadingView />
  return (
    <>
      <RangeBar range={range} onChange={setRange} onSearch={search} />
      {failed.length > 0 && <FailureNotice onRetry={retry} />}
      <ScrollView
        style={{ backgroundColor: appTheme.vhBgLayout }}
        contentContainerStyle={{ paddingBottom }}
      >
        <View style={styles.tiles}>
          {indicators.map(indicator => (
            <DashboardValueRow key={indicator.CalcType} indicator={indicator} />
          ))}
        </View>
      </ScrollView>
    </>
  )
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 10 },
})
