import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import {
  applyFilter,
  filterChanged,
  filterClosed,
  loadAlarmBuildings,
  loadAlarmCode,
  resetFilter,
} from '@/app/alarms/older/olderRequests'
import { selectOlderAlarms } from '@/app/alarms/older/olderSlice'
import { useAppDispatch } from '@/app/core/common/store'
import { useLoad } from '@/app/core/common/useLoad'
import { useTrackedPage } from '@/app/core/common/useTrackedPage'
import { DateRange } from '@/app/ui/form/DateRange'
import { OptionGrid } from '@/app/ui/form/OptionGrid'
import { PlaceFilter } from '@/app/ui/form/PlaceFilter'
import { CATEGORIES, LEVEL_NAMES, type FilterForm } from './criteria'

const CODES = loadAlarmCode()
const BUILDINGS = loadAlarmBuildings()

/** Narrows the search for older alarms, in a `SidePanel`. What is not confirmed is forgotten. */
export function OlderAlarmFilter({ onClose }: { readonly onClose: () => void }) {
  const dispatch = useAppDispatch()
  const { form, buildings } = useSelector(selectOlderAlarms).alarmFilter
  const change = (fields: Partial<FilterForm>) => dispatch(filterChanged(fields))
  useTrackedPage('alarm_filter')
  useLoad(CODES)
  const { status, reload } = useLoad(BUILDINGS)
  useEffect(() => () => void dispatch(filterClosed()), [dispatch])

  const apply = () => {
    dispatch(applyFilter())
    onClose()
  }
  const period = (
    <View style={styles.period}>
      <DateRange
        testID="filter.time"
        isBounded
        isPast
        title="时间（若不填写，则筛选范围为全部时间）"
        labels={{ start: '开始时间', end: '结束时间' }}
        start={form.start}
        end={form.end}
        onChange={(end, date) => change({ [end]: date })}
      />
    </View>
  )
  const levels = (
    <OptionGrid
      testID="filter.level"
      title="级别"
      options={LEVEL_NAMES}
      chosen={form.levels}
      onChange={chosen => change({ levels: chosen })}
    />
  )
  const categories = (
    <OptionGrid
      testID="filter.category"
      title="类别"
      options={CATEGORIES}
      chosen={form.categories}
      onChange={chosen => change({ categories: chosen })}
    />
  )
  return (
    <PlaceFilter
      fields={[
        ['时间', period],
        ['级别', levels],
        ['类别', categories],
      ]}
      groups={buildings}
      chosen={form.buildings}
      onChoose={chosen => change({ buildings: chosen })}
      status={status}
      onRetry={reload}
      onReset={() => dispatch(resetFilter())}
      onApply={apply}
    />
  )
}

// As far from what is above as the options keep themselves.
const styles = StyleSheet.create({ period: { marginTop: 20 } })
