import type { Id } from '@/app/core/common/id'
import { event, loads } from '@/app/core/common/requests'
import type { Criteria, FilterForm } from './filter/criteria'

export const loadAlarmById = loads('ALARM_LOAD_BYID', (alarmId: Id) => ({
  url: '/bff/zt/rest/getAlarmInfo',
  body: { id: alarmId },
  data: { alarmId },
}))
/** The alarm's screen has closed. */
export const resetAlarm = event('ALARM_RESET')

// The search

export const loadAlarm = loads('ALARM_LOAD', (body: Criteria) => ({
  url: '/qoxapi/api/alarm/search/list',
  body,
}))

export const loadAlarmCode = loads('ALARM_CODE', () => ({
  url: '/qoxapi/api/alarm/codes',
  body: {},
}))
export const loadAlarmBuildings = loads('ALARM_BUILDING', () => ({
  url: '/qoxapi/api/building/myBuildings',
  body: {},
}))

export const filterChanged = event<Partial<FilterForm>>('ALARM_FILTER_CHANGED')
export const resetFilter = event('ALARM_FILTER_PARAM_RESET')
/** The search follows the form from now on. */
export const applyFilter = event('ALARM_FILTER_DIDCHANGED')
/** What was not applied is forgotten. */
export const filterClosed = event('ALARM_FILTER_CLOSED')
/** Not for a filter that closes: without its codes, the search loses its categories. */
export const clearBuildingsData = event('ALARM_FILTER_REMOVE_BUILDING_DATA')
/** The search begins anew, without a filter. */
export const clearFilterResult = event('ALARM_FILTER_CLEAR_RESULT')
/** Opens or closes the buildings of a customer. */
export const alarmBuldingFolder = event('ALARM_BUILDING_FOLDER', (cid: Id) => ({ cid }))
export const firstPage = event('ALARM_FIRSTPAGE')
export const nextPage = event('ALARM_NEXTPAGE')
export const alarmChangeTab = event('ALARM_CHANGE_TAB', (index: number) => ({ index }))
