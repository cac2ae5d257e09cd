/*
 * Holds the overview of one circuit and lays later answers over it. Loading all parameters builds
 * the record; after that, monitor values and runtime settings are merged by withReadings, red dots
 * replace their list, and sensor trends are kept per device. These later answers go through
 * changed with the circuit id of their request, so one that belongs to another circuit leaves the
 * held record alone. Expanding a group only flips a flag in the record and needs no id. At the end
 * the overview is combined with the circuit and its risk into one state.
 */
import { listIn, payloadOf, recordsIn, recordsOf, type AppAction } from '@/app/core/common/actions'
import { heldRecord, type Held } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import { isKind, type FieldsOf } from '@/app/core/common/requests'
import { combineSlices, type Slice } from '@/app/core/common/slices'
import {
  expandCircuitParam,
  loadCircuitAllParameters,
  loadCircuitMonitorData,
  loadCircuitRedDotData,
  loadCircuitRuntimeSettingData,
  loadCircuitSensorData,
} from '@/app/assets/data/actions/circuitActions'
import type { Entered } from '@/app/assets/data/nodeRecords'
import {
  toOverview,
  withReadings,
  type CircuitOverview,
  type ParametersReply,
  type SensorTrend,
  type TrendSeries,
} from './circuitOverviewRecord'
import { heldRisk } from './circuitRiskSlice'
import { heldCircuit } from './circuitSlice'
import { changed, forgottenWhenLeft } from './nodeClauses'
import { nodeFailures } from './nodeFailures'

type Measured = { readonly Id: Id; readonly Val?: Entered }
type Trends = { readonly ThermalSensorData?: readonly TrendSeries[] | null }
type Settings = {
  readonly Parameters?:
    | readonly { readonly UniqueId: Id; readonly FinVal?: Entered; readonly Unit?: string | null }[]
    | null
}

type SensorAction = AppAction & FieldsOf<typeof loadCircuitSensorData.asked>

/**
 * The asked, answered and failed phases of a sensor request all come through here. The entry is
 * replaced whole and data falls back to an empty list, so a new request or a failure clears the
 * series that the last answer brought.
 */
function withTrend(
  state: Held<CircuitOverview>,
  { data: { circuitId }, body, requestId }: SensorAction,
  status: SensorTrend['status'],
  data: SensorTrend['data'] = [],
): Held<CircuitOverview> {
  const key = String(body.DeviceId)
  return changed(state, circuitId, held => {
    // A slow answer must not take the place of a later one.
    if (status !== 'loading' && held.sensorData[key]?.requestId !== requestId) return held
    // The stored requestId is what the next result is compared with: after requests 1 and 2 the
    // entry holds 2, so a failure of 1 changes nothing.
    return { ...held, sensorData: { ...held.sensorData, [key]: { status, data, requestId } } }
  })
}

export const heldOverview = heldRecord(
  loadCircuitAllParameters,
  {
    idOf: ({ data }) => data.circuitId,
    read: (reply, _, before?: CircuitOverview) =>
      toOverview((reply ?? {}) as ParametersReply, before),
    failures: nodeFailures,
  },
  on => [
    forgottenWhenLeft(on),
    on(loadCircuitMonitorData.answered, (state: Held<CircuitOverview>, action) => {
      const readings = recordsOf<Measured>(payloadOf(action)).map(({ Id: id, Val: value }) => ({
        id,
        value,
      }))
      return changed(state, action.data.circuitId, held => withReadings(held, readings))
    }),
    on(loadCircuitRuntimeSettingData.answered, (state, action) => {
      // Settings bring a unit with each value, unlike the monitor readings above, which have only
      // an id and a value.
      const readings = recordsIn(payloadOf<Settings>(action), 'Parameters').map(
        ({ UniqueId: id, FinVal: value, Unit }) => ({ id, value, unit: Unit ?? null }),
      )
      return changed(state, action.data.circuitId, held => withReadings(held, readings))
    }),
    on(loadCircuitRedDotData.answered, (state, action) =>
      changed(state, action.data.circuitId, held => ({
        ...held,
        redDot: recordsOf(payloadOf(action)),
      })),
    ),
    on(loadCircuitSensorData.asked, (state, action) => withTrend(state, action, 'loading')),
    on(loadCircuitSensorData.answered, (state, action) =>
      withTrend(state, action, 'ready', listIn(payloadOf<Trends>(action), 'ThermalSensorData')),
    ),
    on(loadCircuitSensorData.failed, (state, action) => withTrend(state, action, 'failed')),
    on(expandCircuitParam, (state, { key }) =>
      state.record
        ? {
            ...state,
            record: {
              ...state.record,
              paramGroup: state.record.paramGroup.map(group =>
                group.key === key ? { ...group, isExpanded: !group.isExpanded } : group,
              ),
            },
          }
        : state,
    ),
  ],
)

/** The next values come in a few seconds, and a sensor says for itself that it has none. */
const SILENT = [
  loadCircuitMonitorData.failed,
  loadCircuitRuntimeSettingData.failed,
  loadCircuitRedDotData.failed,
  loadCircuitSensorData.failed,
]

const circuitOverview: Slice<Held<CircuitOverview>> = {
  ...heldOverview.slice,
  // The four silent kinds give null in place of an error, while a failed load of the parameters
  // still gets the restatement of heldOverview. This member has to follow the spread, which would
  // otherwise put the original back.
  restateError: (action, state) =>
    isKind(action, ...SILENT) ? null : heldOverview.slice.restateError!(action, state),
}

/** The circuit and what is measured in it come by themselves. */
export const circuitDetailData = combineSlices({
  circuit: heldCircuit.slice,
  overview: circuitOverview,
  risk: heldRisk.slice,
})
