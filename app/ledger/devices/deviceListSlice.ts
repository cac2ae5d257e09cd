/*
 * Keeps two parts of the store under 'device': the paged device list, and the answers about
 * alarms, mappings, monitoring and maintenance. A list request sets isFetching; its answer merges
 * the rows and sets needLoadStatus, and the status answer then updates or removes rows and lowers
 * both flags. The two answers have to come in this order, since statuses are applied to the rows
 * already held. The detail reducer stores payloads as they come, apart from the alarms, which it
 * gathers page by page.
 */
import { isRecord } from '@/app/core/common/json'
import { payloadOf, recordsIn, recordsOf, type AppAction } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { combineSlices, commonReducer, type Slice } from '@/app/core/common/slices'
import {
  clearDeviceListInput,
  loadAlarmList,
  loadDeviceList,
  loadDeviceStatus,
  loadMaintenanceInfo,
  loadMonitorInfo,
  queryDeviceMappingList,
  saveDeviceAlarmsInput,
  saveDeviceListInput,
  saveDeviceListSearch,
  type AlarmQuery,
  type DeviceQuery,
} from './deviceListRequests'
import { readRow, withStatus, type DeviceRow, type DeviceStatus } from './deviceRows'

type Section = { readonly data: readonly DeviceRow[] }

export type DeviceListState = {
  /** Until the rows have their states. */
  readonly isFetching: boolean
  /**
   * A failed request leaves this as it was, so it can still be true when isFetching is already
   * false.
   */
  readonly needLoadStatus: boolean
  readonly input: DeviceQuery
  /** One section, or none without rows. */
  readonly data?: readonly Section[]
  /**
   * The number that the answer gives, not the one asked for; undefined if the answer has none.
   */
  readonly page?: number
  readonly searchText?: string
}

const NO_DEVICES: DeviceListState = {
  isFetching: false,
  needLoadStatus: false,
  input: { pageIndex: 1, pageSize: 100 },
}

const sectionsOf = (rows: readonly DeviceRow[]): readonly Section[] =>
  rows.length > 0 ? [{ data: rows }] : []

const rowsOf = ({ data }: DeviceListState) => data?.[0]?.data ?? []

/**
 * Reads a payload as a page without checking its fields. Anything but a record becomes an empty
 * object, so a missing answer gives undefined fields instead of throwing.
 */
const pageOf = <Row>(action: AppAction) => {
  const payload = payloadOf(action)
  type Page = { pageIndex?: number; pageNum?: number; list?: readonly Row[] | null }
  return (isRecord(payload) ? payload : {}) as Page
}

const listReducer = reducerOf(NO_DEVICES, on => [
  on(loadDeviceList.asked, state => ({ ...state, isFetching: true })),
  on(loadDeviceList.answered, (state, action) => {
    const answer = pageOf<DeviceRow>(action)
    const rows = recordsIn(answer, 'list').map(readRow)
    // A page can come twice, first from memory.
    const fresh = new Set(rows.map(({ id }) => String(id)))
    // Held rows that come again give way to the new ones. With 1, 2, 3 held and a page of 3, 4,
    // the rows 1, 2 stay and the result is 1, 2, 3, 4 with the new 3. Ids are compared as text, so
    // 12 and "12" are the same device.
    const before = rowsOf(state).filter(({ id }) => !fresh.has(String(id)))
    // The page asked for decides: page 1 replaces the whole list, as on a refresh, and a later one
    // is added at the end.
    const data = sectionsOf(action.body.pageIndex === 1 ? rows : [...before, ...rows])
    return { ...state, needLoadStatus: true, page: answer.pageIndex, data }
  }),
  on([loadDeviceList.failed, loadDeviceStatus.failed], state => ({ ...state, isFetching: false })),
  on(loadDeviceStatus.answered, (state, action) => ({
    ...state,
    isFetching: false,
    needLoadStatus: false,
    data: sectionsOf(withStatus(rowsOf(state), recordsOf<DeviceStatus>(payloadOf(action)))),
  })),
  on(saveDeviceListInput, (state, { input }) => ({ ...state, input })),
  on(saveDeviceListSearch, (state, { search }) => ({ ...state, searchText: search })),
  on(clearDeviceListInput, () => NO_DEVICES),
])

export const deviceListSlice: Slice<DeviceListState> = {
  reducer: commonReducer(listReducer, NO_DEVICES),
}

/** What the older service knows of a device, as it came. */
export type DeviceDetailState = {
  readonly alarmsInput: AlarmQuery
  readonly alarmList?: readonly unknown[]
  readonly page?: number
  readonly mappingList?: unknown
  readonly monitorData?: unknown
  readonly maintenanceData?: unknown
}
const NO_DETAIL: DeviceDetailState = { alarmsInput: { deviceId: '', pageNum: 1, pageSize: 20 } }

const detailReducer = reducerOf(NO_DETAIL, on => [
  on(loadAlarmList.answered, (state, action) => {
    const { pageNum: page, list } = pageOf<unknown>(action)
    // Here too the request decides: page 1 starts the list anew. A null or missing list in the
    // answer adds nothing.
    const before = action.body.pageNum === 1 ? [] : (state.alarmList ?? [])
    return { ...state, page, alarmList: [...before, ...(list ?? [])] }
  }),
  on(saveDeviceAlarmsInput, (state, { data }) => ({ ...state, alarmsInput: data })),
  on(queryDeviceMappingList.answered, (state, action) => ({
    ...state,
    mappingList: payloadOf(action),
  })),
  on(loadMonitorInfo.answered, (state, action) => ({ ...state, monitorData: payloadOf(action) })),
  on(loadMaintenanceInfo.answered, (state, action) => ({
    ...state,
    maintenanceData: payloadOf(action),
  })),
])

/** The ledger's devices page by page. The device screen holds its own answers. */
export const selectDevices = joinStore(
  'device',
  combineSlices({
    deviceList: deviceListSlice,
    deviceDetail: { reducer: commonReducer(detailReducer, NO_DETAIL) },
  }),
)
