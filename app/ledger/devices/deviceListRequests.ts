/*
 * Declares the requests and events for the device list and for the details of one device. Each
 * request joins three type names, for its start, success and failure, with a function that builds
 * the address and body from the caller's argument.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads } from '@/app/core/common/requests'

type Body = Readonly<Record<string, unknown>>

/**
 * The two helpers differ only in the case of the endings. The strings must stay exactly as they
 * are wherever they are matched, and the order is request, success, failure.
 */
const named = (name: string) => [`${name}_REQUEST`, `${name}_SUCCESS`, `${name}_FAILED`] as const
const mixed = (name: string) => [`${name}_Request`, `${name}_Success`, `${name}_Failed`] as const

export type DeviceQuery = { readonly pageIndex: number; readonly pageSize: number }

export const loadDeviceList = loads(named('LOAD_DEVICE_LIST'), (body: DeviceQuery & Body) => ({
  url: '/bff/zt/rest/getDevicePage',
  body,
}))
export const loadDeviceStatus = loads(named('LOAD_DEVICE_STATUS'), (body: Body) => ({
  url: '/bff/zt/rest/common/getDeviceStatus',
  body,
}))
export const saveDeviceListInput = event('SAVE_DEVICE_LIST_INPUT', (input: DeviceQuery) => ({
  input,
}))
export const saveDeviceListSearch = event('SAVE_DEVICE_LIST_SEARCH', (search: string) => ({
  search,
}))
export const clearDeviceListInput = event('CLEAR_DEVICE_LIST_INPUT')

// What the older service knows of one device

const EQUIPMENT = '/kiba-bff/bff/ledger/rest/mobile/device/queryEquipDataApi'

export const loadMonitorInfo = loads(mixed('DeviceDetail_QueryEquipDataApi'), (body: Body) => ({
  url: EQUIPMENT,
  body,
}))
/**
 * Goes to the same address as loadMonitorInfo; the separate type names keep the two answers apart.
 */
export const loadMaintenanceInfo = loads(
  mixed('DeviceDetail_QueryEquipDataApi_YWCS'),
  (body: Body) => ({ url: EQUIPMENT, body }),
)
export const queryDeviceMappingList = loads(mixed('DeviceDetail_MappingList'), (id: Id) => ({
  url: '/kiba-bff/bff/ledger/rest/getDeviceMappingList',
  body: { id },
}))

export type AlarmQuery = {
  readonly deviceId: Id
  readonly pageNum: number
  readonly pageSize: number
}
/**
 * The paging fields and the device are required, and further filters may be added to the body.
 */
export const loadAlarmList = loads(
  mixed('DeviceDetail_Load_AlarmList'),
  (body: AlarmQuery & Body) => ({ url: '/bff/zt/rest/getAlarmList', body }),
)
export const saveDeviceAlarmsInput = event<AlarmQuery>('DeviceDetail_Save_Alarms_Input')
