/*
 * Builds the requests and the one event that the device screens dispatch. Loads name an address
 * and what goes with it; writes may also carry a `find`, which asks the service whether a write
 * whose answer got lost has arrived. Edits and environment saves get it from `sureEdit` or
 * `sureValues` together with `work`, the key that makes saves of one device wait for each other.
 * These questions are built by `ofDevice`, so they read the same record as `loadDeviceDetail`.
 */
import type { Id } from '@/app/core/common/id'
import { event, loadsFresh, writes } from '@/app/core/common/requests'
import { contentOfDevice, type DeviceLedgerRecord } from '@/app/assets/data/ledgerRecords'
import { findRemoved, sureEdit, sureValues } from './lostAnswers'

/**
 * Serves as a load and as the question after a lost answer. Its url is also the `work` key, so
 * device 7 has one key for its name, ledger and environment. The body has to stay: `askNode` posts
 * when there is one and would otherwise send a get.
 */
const ofDevice = (deviceId: Id) => ({
  url: `/qoxapi/api/device/${encodeURIComponent(deviceId)}`,
  body: { deviceId },
})

/** A record that its editor has made. */
type Draft = Readonly<Record<string, unknown>>

export type DeviceEnvironment = {
  readonly Temperature1?: Id | null
  readonly Temperature2?: Id | null
  readonly Temperature3?: Id | null
  readonly DeviceId: Id
}

export const loadDeviceDetail = loadsFresh('DEVICE_LOAD', ofDevice)

export const getLogbookDevice = loadsFresh('LOGBOOK_DEVICE', (id: Id) => ({
  url: `/qoxapi/api/device/logbookInfo/${encodeURIComponent(id)}`,
  body: { id },
}))

/**
 * The check compares the temperatures with the device's `EnvData`; `DeviceId` is left out there
 * because its name ends in "Id".
 */
export const saveDeviceEnv = writes('DEVICE_SAVE_ENV', (body: DeviceEnvironment) => ({
  url: '/qoxapi/api/device/environment/save',
  body,
  ...sureValues(ofDevice(body.DeviceId), body),
}))

export const loadDeviceRealtimeData = loadsFresh(
  'DEVICE_REALTIME',
  (body: { readonly ParamUniqueIds: readonly Id[]; readonly DeviceId: Id }) => ({
    url: '/qoxapi/api/data/realtime/get/v2',
    body,
  }),
)

/** What a device is, as far as its runtime settings are read by it. */
export type RuntimeOptions = {
  readonly strTkdy?: string | null
  readonly isCommonDevice?: boolean
  readonly isTrunix510Device?: boolean
  readonly isSmartQRV?: boolean
}

/**
 * Takes only the address from `ofDevice`; the id and the options go under `data`, not `body`.
 */
export const loadDeviceRuntimeSetting = loadsFresh(
  'DEVICE_SETTING',
  (deviceId: Id, datas: RuntimeOptions) => ({
    url: `${ofDevice(deviceId).url}/runtimesettinggroupparameters`,
    data: { deviceId, datas },
  }),
)

type IndicatorQuery = {
  readonly DeviceId: Id
  readonly CalcType: Id
  readonly BeginDate: string
  readonly EndDate: string
}

/** One indicator of a device, calculated over some days. */
export const loadDashboardData = loadsFresh('DEVICE_DASHBOARD', (body: IndicatorQuery) => ({
  url: '/qoxapi/api/data/parameter/calculate',
  body,
}))

export const getDeviceModels = loadsFresh('LOAD_DEVICE_MODELS', () => ({
  url: '/qoxapi/api/Device/getforcreate',
}))

/**
 * A draft promises no id, so there is nothing to build an `ofDevice` question from, and no `find`
 * is given.
 */
export const addLogbookDevice = writes('LOGBOOK_ADD_DEVICE', (body: Draft) => ({
  url: '/qoxapi/api/device/Create',
  body,
}))

export const manualAddDevice = writes('MANUAL_ADD_DEVICE', (body: Draft) => ({
  url: '/qoxapi/api/device/manaualcreate',
  body,
}))

type EditedDevice = DeviceLedgerRecord & {
  readonly Id: Id
  readonly ParentId?: Id | null
  readonly CustomerId?: Id | null
}

/**
 * `contentOfDevice` narrows the check: the ids, `JoinType` and `Type` are sent but not compared.
 */
export const manualUpdateDevice = writes('MANUAL_UPDATE_DEVICE', (body: EditedDevice) => ({
  url: '/qoxapi/api/device/manaualupdate',
  body,
  ...sureEdit(ofDevice(body.Id), contentOfDevice(body)),
}))

export const updateLogbookDevice = writes('LOGBOOK_UPDATE_DEVICE', (Id: Id, Name: string) => ({
  url: '/qoxapi/api/device/update',
  body: { Id, Name },
  ...sureEdit(ofDevice(Id), { Name }),
}))

/**
 * Counts as done once asking for the device fails with 404; while the device is still found the
 * answer stays undefined, and other errors are passed on.
 */
export const delLogbookDevice = writes('LOGBOOK_DEL_DEVICE', (id: Id) => ({
  url: `/qoxapi/api/device/delete/${encodeURIComponent(id)}`,
  body: { id },
  find: findRemoved(ofDevice(id)),
}))

/** Opens or closes a group of runtime parameters. */
export const updateMaintenExpandInfo = event<{ readonly value: { readonly key: string } }>(
  'MAINTEN_SELECT_CHANGED',
)
