import type { Id } from '@/app/core/common/id'
import { event, kindsOf, loads } from '@/app/core/common/requests'
import type { CommandBill } from './billRecords'

// What the older lists of bills and alarms ask for. No screen shows them yet.

const PATHS = ['ticket/list/commandticket', 'ticket/list/operationticket', 'work/list'] as const

export type PageFilter = { readonly CurrentPage: number; readonly ItemsPerPage: number }

/** Command bills (0), operation bills (1) or work bills (2), page by page. */
export const loadMonitions = loads('MONITION_LOAD', (body: PageFilter, tabIndex: 0 | 1 | 2) => ({
  url: `/ticketapi/v1/${PATHS[tabIndex]}`,
  body,
}))

export const loadAlarmById = loads('MONITION_LOAD_BYID', (alarmId: Id, isShort?: boolean) => ({
  url: `/qoxapi/api/alarm/${isShort ? '' : 'detail/'}${encodeURIComponent(alarmId)}`,
  data: { alarmId },
}))
export const loadAlarmCode = loads('MONITION_CODE', (body: object = {}) => ({
  url: '/qoxapi/api/alarm/codes',
  body,
}))
export const loadAlarmBuildings = loads('MONITION_BUILDING', () => ({
  url: '/qoxapi/api/building/myBuildings',
  body: {},
}))

/** One of the main tabs, or of the two within it. */
export const monitionChangeTab = event<{ readonly tabIndex: number; readonly isMain: boolean }>(
  'MONITION_CHANGE_TAB',
)
export const firstPage = event('MONITION_FIRSTPAGE')
export const nextPage = event('MONITION_NEXT_PAGE')
export const filterChanged = event<unknown>('MONITION_FILTER_CHANGED')
export const filterDidChanged = event<unknown>('MONITION_FILTER_DIDCHANGED')
export const filterClosed = event('MONITION_FILTER_CLOSED')
export const clearFilterResult = event('MONITION_FILTER_CLEAR_RESULT')
export const clearBuildingsData = event('MONITION_FILTER_REMOVE_BUILDING_DATA')
export const resetCurrentAlarmFilterParam = event('MONITION_FILTER_PARAM_RESET')
export const resetAlarm = event<unknown>('MONITION_RESET')
export const alarmBuldingFolder = event('MONITION_BUILDING_FOLDER', (cid: Id) => ({ cid }))

/** Drops all bills that are held. */
export const restoreBillInit = event('BILL_RESTORE_INIT', (initData?: CommandBill) => ({
  initData,
}))

/** The pages of bills make the next one themselves. The store would still follow these requests. */
const retired = (name: string, types: string) =>
  Object.assign(() => console.error(`${name} has been deprecated`), kindsOf(types))
export const generateJobBill = retired('generateJobBill', 'COMMAND_BILL_GENERATE_JOB_BILL')
export const generateOperateBill = retired(
  'generateOperateBill',
  'COMMAND_BILL_GENERATE_OPERATE_BILL',
)
