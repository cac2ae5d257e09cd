/*
 * Turns the service's reply about a circuit into the record its overview shows, and later puts new
 * readings into that record. `toOverview` sorts the parameters by kind, sets the four power values
 * apart from the groups, and carries over from the record before it what the reply does not tell.
 * `withReadings` then changes only values, matching them by parameter id, so the ids collected by
 * the first are what the second depends on.
 */
import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { keepSame } from '@/app/core/common/keepSame'
import type { Entered } from '@/app/assets/data/nodeRecords'
import { toAging, type Aging, type AgingReply } from './deviceAging'
import { NO_VALUE } from './deviceValueText'

type Parameter = {
  /** Whether it is measured or a setting, which the service answers in different places. */
  readonly Type: number
  readonly UniqueId: Id
  readonly DeviceId: Id
  readonly DeviceParameterName: string
  /**
   * The power values start from `Value`, while the rows of the groups show `FinVal`.
   */
  readonly Value?: Entered
  readonly FinVal?: Entered
  readonly Unit?: string | null
}

export type Sensor = {
  readonly DeviceId?: Id | null
  readonly DeviceName?: string | null
  readonly MonitorParameters?:
    | readonly {
        readonly UniqueId: Id
        readonly TagId?: Id | null
        readonly Name?: string | null
        readonly Unit?: string | null
        readonly EdgeFormula?: string | null
      }[]
    | null
}

export type ParametersReply = {
  readonly DeviceAgingData?: AgingReply | null
  readonly BreakerDeviceId?: Id | null
  readonly Parameters?:
    | readonly {
        readonly GroupOrder?: number | null
        readonly Name?: string | null
        readonly MonitorParameters?: readonly Parameter[] | null
      }[]
    | null
  readonly Sensors?: readonly Sensor[] | null
}

type ParamRow = {
  readonly title: string
  readonly value: string
  readonly id: Id
  readonly unit?: string | null
}

export type ParamGroup = {
  readonly key: string
  readonly title: string
  readonly isExpanded: boolean
  readonly data: readonly ParamRow[]
}

/** One parameter of a sensor; a time is in seconds. */
export type TrendSeries = {
  readonly ParameterData?:
    readonly { readonly Value?: number | null; readonly Time: number }[] | null
}

export type SensorTrend = {
  readonly status: 'loading' | 'ready' | 'failed'
  readonly data: readonly TrendSeries[]
  /** Of the request that counts. */
  readonly requestId?: unknown
}

type PowerValue = { readonly value?: Entered; readonly uid: Id }

/** What is measured in a circuit and how its breaker is set. */
export type CircuitOverview = {
  /** The breaker. */
  readonly bid?: Id
  readonly sensors: readonly Sensor[]
  /**
   * The ids of the measured parameters. `monitorDeviceIds` runs parallel to it: the same index
   * belongs to the same parameter, so neither may be sorted or freed of duplicates alone.
   */
  readonly monitorDot: readonly Id[]
  readonly monitorDeviceIds: readonly Id[]
  readonly runtimeDot: readonly Id[]
  /** The long-delay setting, and the highest demand of each phase; empty where one is missing. */
  readonly power: readonly PowerValue[]
  readonly paramGroup: readonly ParamGroup[]
  readonly agingData?: Aging
  /** The alarms at the sensors. */
  readonly redDot: readonly { readonly DeviceId?: Id | null }[]
  /** The last day of each sensor that was looked at, by its device. */
  readonly sensorData: Readonly<Record<string, SensorTrend>>
}

const MEASURED = 2
const SETTING = 5
/**
 * The names must match the service's exactly, and their order is the order of `power`.
 */
const POWER = ['长延时保护电流（Ir）', 'A相电流最大需量', 'B相电流最大需量', 'C相电流最大需量']

/**
 * Only null and undefined count as no value, so 0 is shown as 0. The unit is added even behind the
 * sign for no value.
 */
const textOf = (value: Entered | undefined, unit?: string | null) =>
  `${value ?? NO_VALUE}${unit ?? ''}`

/**
 * These have a place of their own in `power` and are left out of the groups.
 */
const isPower = ({ DeviceParameterName }: Parameter) => POWER.includes(DeviceParameterName)

function powerOf(parameters: readonly Parameter[]): readonly PowerValue[] {
  // Where a name occurs more than once, the last one counts.
  const found = POWER.map(name =>
    parameters.findLast(({ DeviceParameterName }) => DeviceParameterName === name),
  )
  const power = found.flatMap(each => (each ? [{ value: each.Value, uid: each.UniqueId }] : []))
  // Missing ones were dropped above, so a shorter list means a gap: three found out of four give
  // an empty list, as the places would no longer tell which value is which.
  return power.length === POWER.length ? power : []
}

/** All are open until the user closes them. */
function groupsOf(
  reply: ParametersReply,
  before: readonly ParamGroup[] = [],
): readonly ParamGroup[] {
  // Closed groups are recognised by title, because the key is only a place in the reply and may
  // shift. Groups with the same title are therefore closed together.
  const closed = before.filter(({ isExpanded }) => !isExpanded).map(({ title }) => title)
  return recordsIn(reply, 'Parameters').flatMap((group, index) => {
    const { Name: title, GroupOrder } = group
    // A group without an order counts as -1 and is left out, like any negative one; 0 is kept.
    if (!title || (GroupOrder ?? -1) < 0) return []
    const data = recordsIn(group, 'MonitorParameters')
      .filter(each => !isPower(each))
      .map(({ DeviceParameterName, FinVal, Unit, UniqueId }) => ({
        title: DeviceParameterName,
        value: textOf(FinVal, Unit),
        id: UniqueId,
        unit: Unit,
      }))
    // A group that held nothing but power values would show an empty heading.
    if (data.length === 0) return []
    return [{ key: `${index}`, title, isExpanded: !closed.includes(title), data }]
  })
}

export function toOverview(reply: ParametersReply, before?: CircuitOverview): CircuitOverview {
  const { BreakerDeviceId, DeviceAgingData } = reply
  const parameters = recordsIn(reply, 'Parameters').flatMap(group =>
    recordsIn(group, 'MonitorParameters'),
  )
  const sensors = recordsIn(reply, 'Sensors')
  const isEmpty = !DeviceAgingData && !BreakerDeviceId && !parameters.length && !sensors.length
  // An entirely empty reply does not wipe what is already shown. Without a record before it, it
  // gives an overview with empty lists.
  if (isEmpty && before) return before
  // Both lists below are drawn from this one, which keeps their indexes in step.
  const measured = parameters.filter(({ Type }) => Type === MEASURED)
  return {
    bid: BreakerDeviceId ?? undefined,
    sensors,
    monitorDot: measured.map(({ UniqueId }) => UniqueId),
    monitorDeviceIds: measured.map(({ DeviceId }) => DeviceId),
    runtimeDot: parameters.filter(({ Type }) => Type === SETTING).map(({ UniqueId }) => UniqueId),
    power: powerOf(parameters),
    paramGroup: groupsOf(reply, before?.paramGroup),
    agingData: toAging(DeviceAgingData) ?? before?.agingData,
    redDot: before?.redDot ?? [],
    sensorData: before?.sensorData ?? {},
  }
}

export type Reading = { readonly id: Id; readonly value?: Entered; readonly unit?: string | null }

/** The service's next values; a reading without a unit takes that of its row. */
export function withReadings(
  overview: CircuitOverview,
  readings: readonly Reading[],
): CircuitOverview {
  // Ids are compared as text, so 7 and "7" meet. If an id comes twice, the later reading wins.
  const byId = new Map(readings.map(reading => [String(reading.id), reading]))
  const paramGroup = overview.paramGroup.map(group => ({
    ...group,
    data: group.data.map(row => {
      const reading = byId.get(String(row.id))
      if (!reading) return row
      // The row's unit steps in only where the reading has none at all; a null unit shows the
      // value bare. The row keeps its own unit either way, for the next reading.
      const { value, unit = row.unit } = reading
      return { ...row, value: textOf(value, unit) }
    }),
  }))
  const power = overview.power.map(one => {
    const reading = byId.get(String(one.uid))
    // A reading without a value overwrites the old one here, too; only a parameter with no reading
    // stays as it was.
    return reading ? { ...one, value: reading.value } : one
  })
  // The maps above make new arrays even when no value has changed, so the result is compared with
  // the old overview through `keepSame`.
  return keepSame(overview, { ...overview, paramGroup, power })
}
