import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { filterSlice } from './filter/filterSlice'
import { openedAlarm } from './openedAlarmSlice'
import { searchSlice } from './searchSlice'

export const selectOlderAlarms = joinStore(
  'alarm',
  combineSlices({ alarmList: searchSlice, alarmFilter: filterSlice, alarm: openedAlarm.slice }),
)
