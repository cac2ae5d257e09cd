import type { Id } from '@/app/core/common/id'
import { event, loadsFresh, writes } from '@/app/core/common/requests'
import { findRemoved, sureEdit } from './lostAnswers'

// The service writes some of these paths with a capital, and some without.

/** A record that its editor has made, or a query of the screen's own. */
type Body = Readonly<Record<string, unknown>>

const ofCircuit = (circuitId: Id) => ({
  url: `/qoxapi/api/Circuit/${encodeURIComponent(circuitId)}`,
  data: { circuitId },
})

export const loadCircuitDetail = loadsFresh('CIRCUIT_LOAD', ofCircuit)

export const loadCircuitAllParameters = loadsFresh(
  'CIRCUIT_LOAD_ALL_PARAMETERS',
  (circuitId: Id) => ({
    url: `/qoxapi/api/circuit/${encodeURIComponent(circuitId)}/allGroupParameters`,
    data: { circuitId },
  }),
)

type MonitorQuery = {
  readonly UniqueIds: readonly Id[]
  readonly DeviceIds: readonly Id[]
  readonly GatewayUniqueId?: Id | null
}

export const loadCircuitMonitorData = loadsFresh(
  'CIRCUIT_LOAD_MONITOR_DATA',
  (circuitId: Id, body: MonitorQuery) => ({
    url: '/qoxapi/api/Circuit/monitorparameterdata',
    body,
    data: { circuitId },
  }),
)

type SettingQuery = { readonly BreakerDeviceId?: Id | null; readonly UniqueIds: readonly Id[] }

export const loadCircuitRuntimeSettingData = loadsFresh(
  'CIRCUIT_LOAD_RUNTIME_SETTING_DATA',
  (circuitId: Id, body: SettingQuery) => ({
    url: '/qoxapi/api/Circuit/runtimesettingparameterdata',
    body,
    data: { circuitId },
  }),
)

/** Which parts of a circuit have an alarm. */
export const loadCircuitRedDotData = loadsFresh('CIRCUIT_LOAD_REDDOT_DATA', (circuitId: Id) => ({
  url: `/qoxapi/api/circuit/${encodeURIComponent(circuitId)}/alarms`,
  data: { circuitId },
}))

type SensorQuery = {
  /** The customer. */
  readonly AccountId?: Id
  readonly DeviceId: Id
  /** In seconds. */
  readonly EndTime: number
  readonly MonitorParameters: readonly { readonly UniqueId: Id; readonly TagId?: Id | null }[]
}

export const loadCircuitSensorData = loadsFresh(
  'CIRCUIT_LOAD_SENSOR_DATA',
  (circuitId: Id, body: SensorQuery) => ({
    url: '/qoxapi/api/Circuit/thermalsensordata',
    body,
    data: { circuitId },
  }),
)

export const loadCircuitRiskHistoryData = loadsFresh(
  'CIRCUIT_LOAD_RISK_HISTORY_DATA',
  (circuitId: Id, body: Body) => ({
    url: '/qoxapi/api/diagnose/buildinghealth/historicalData',
    body,
    data: { circuitId },
  }),
)

/** `date` is a day, as "YYYY-MM-DD". */
export const changeCircuitRiskDate = event(
  'CIRCUIT_CHANGE_RISK_DATE',
  (circuitId: Id, date: string) => ({ circuitId, date }),
)

export const addLogbookCircle = writes('LOGBOOK_ADD_CIRCLE', (body: Body) => ({
  url: '/qoxapi/api/Circuit/create',
  body,
}))

export const updateLogbookCircle = writes(
  'LOGBOOK_UPDATE_CIRCLE',
  (body: { readonly Name: string; readonly Id: Id }) => ({
    url: '/qoxapi/api/Circuit/update',
    body,
    ...sureEdit(ofCircuit(body.Id), { Name: body.Name }),
  }),
)

export const deleteLogbookCircle = writes('LOGBOOK_DELETE_CIRCLE', (id: Id) => ({
  url: `/qoxapi/api/Circuit/delete/${encodeURIComponent(id)}`,
  body: { id },
  find: findRemoved(ofCircuit(id)),
}))

/** Opens or closes a group of parameters. */
export const expandCircuitParam = event('CIRCUIT_PARAM_EXPAND', (key: string) => ({ key }))
