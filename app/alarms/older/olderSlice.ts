import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { filterSlice } from './filter/filterSlice'
import { openedAlarmSlice } from './openedAlarmSlice'
import { searchSlice } from './searchSlice'

export const selectOlderAlarms = joinStore(
  'alarm',
  combineSlices({ alarmList: searchSlice, alarmFilter: filterSlice, alarm: openedAlarmSlice }),
)
