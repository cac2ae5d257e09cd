/*
 * Keeps the measured points of a device in titled sections and lays live readings over them as
 * text. The device detail sets up the sections and the list of ids, answers with realtime data
 * fill in the values, and leaving the node takes the values out but keeps the rows. A reload after
 * the first readings and each batch of readings go through withValues, which hands back the same
 * objects where no text has changed. Its comparisons are by reference, so this has to hold at each
 * level from row to list.
 */
import { payloadOf, recordsIn, recordsOf } from '@/app/core/common/actions'
import { heldRecord, type Held } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import { keepSame } from '@/app/core/common/keepSame'
import { isKind } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { loadDeviceDetail, loadDeviceRealtimeData } from '@/app/assets/data/actions/deviceActions'
import { leaveNode } from '@/app/assets/data/actions/nodeActions'
import type { InfoRow, InfoSection } from '@/app/assets/data/infoRows'
import type { Entered } from '@/app/assets/data/nodeRecords'
import type { DeviceReply, MonitorParameter } from './deviceRecord'
import { formatParamValue, NO_VALUE } from './deviceValueText'
import { changed } from './nodeClauses'

type Reading = { readonly Id: Id; readonly Val?: Entered }

export type DeviceRealtime = {
  readonly monitorGroupIds: readonly Id[]
  /** What is measured, in the service's groups; the values come with the first readings. */
  readonly data: readonly InfoSection[]
  readonly hasReadings: boolean
}

const FORMULAS: Readonly<Record<string, string>> = {
  min: '（最小值）',
  max: '（最大值）',
  avg: '（平均值）',
}

const toRow = (parameter: MonitorParameter): InfoRow => ({
  title: parameter.Name,
  unit: parameter.Unit,
  type: 'historydata',
  formula: FORMULAS[parameter.EdgeFormula?.toLowerCase() ?? ''],
  uniqueId: parameter.UniqueId,
  tagId: parameter.TagId ?? undefined,
  // A point without a tag has no history that could open.
  isNav: Boolean(parameter.TagId),
})

function sectionsOf(reply: DeviceReply): readonly InfoSection[] {
  return recordsIn(reply, 'MonitorParameterGroups').flatMap((group, index) => {
    // A point listed twice in a group keeps its first place but takes the fields of its last
    // entry, as a Map does.
    const parameters = new Map(
      recordsIn(group, 'MonitorParameters').map(each => [String(each.UniqueId), each]),
    )
    if (!group.Name || parameters.size === 0) return []
    // The index counts the groups of the reply before any are dropped, so keys can have gaps: if
    // the first of two groups is nameless, the other has key '1'.
    return { key: `${index}`, title: group.Name, data: [...parameters.values()].map(toRow) }
  })
}

type Values = ReadonlyMap<string, InfoRow['value']>

/**
 * Gives back the old list when each new item is the same object in the same place. Only next is
 * walked, so a shorter list that matches the start of before would pass as equal; both callers map
 * over before, which keeps the lengths the same.
 */
const keepList = <T>(before: readonly T[], next: readonly T[]): readonly T[] =>
  next.every((one, index) => one === before[index]) ? before : next

/** Of hundreds of rows few change each time: the others stay the records that the screen has drawn. */
const withValues = (data: readonly InfoSection[], values: Values): readonly InfoSection[] =>
  keepList(
    data,
    data.map(section => {
      const rows = section.data.map(row => {
        // The map is taken as the full set of values and not as a patch: a row that it does not
        // mention falls back to NO_VALUE, even if it had a value.
        const value = values.get(String(row.uniqueId)) ?? NO_VALUE
        return value === row.value ? row : { ...row, value }
      })
      const kept = keepList(section.data, rows)
      return kept === section.data ? section : { ...section, data: kept }
    }),
  )

function toRealtime(reply: DeviceReply, before?: DeviceRealtime): DeviceRealtime {
  const data = sectionsOf(reply)
  const monitorGroupIds = [
    ...new Set(data.flatMap(section => section.data.map(({ uniqueId }) => uniqueId!))),
  ]
  // Before the first readings, and again after leaveNode, there is nothing to carry over, so the
  // rows stay without a value instead of showing NO_VALUE.
  if (!before?.hasReadings) return { monitorGroupIds, data, hasReadings: false }
  // The last values stay until the next come.
  const last = before.data.flatMap(section => section.data)
  const values = new Map(last.map(({ uniqueId, value }) => [String(uniqueId), value]))
  return keepSame(before, { monitorGroupIds, data: withValues(data, values), hasReadings: true })
}

function withReadings(before: DeviceRealtime, readings: readonly Reading[]): DeviceRealtime {
  const rows = before.data.flatMap(({ data }) => data)
  const units = new Map(rows.map(row => [String(row.uniqueId), row.unit]))
  const values = new Map(
    readings.map(({ Id: id, Val }) => [String(id), formatParamValue(Val, units.get(String(id)))]),
  )
  const data = withValues(before.data, values)
  // A batch that changes nothing returns the same record, except for the first one: hasReadings
  // must become true even where there are no rows to change.
  const isSame = data === before.data && before.hasReadings
  return isSame ? before : { ...before, data, hasReadings: true }
}

/** The live values of a device. */
export const heldRealtime = heldRecord(
  loadDeviceDetail,
  {
    idOf: ({ body }) => body.deviceId,
    read: (reply, _, before?: DeviceRealtime) =>
      reply ? toRealtime(reply as DeviceReply, before) : undefined,
  },
  on => [
    on(leaveNode, (state: Held<DeviceRealtime>, { data: id }) =>
      changed(state, id, ({ monitorGroupIds, data }) => ({
        monitorGroupIds,
        data: data.map(section => ({
          ...section,
          data: section.data.map(row => ({ ...row, value: undefined })),
        })),
        hasReadings: false,
      })),
    ),
    on(loadDeviceRealtimeData.answered, (state: Held<DeviceRealtime>, action) =>
      changed(state, action.body.DeviceId, realtime =>
        withReadings(realtime, recordsOf(payloadOf(action))),
      ),
    ),
  ],
)

export const deviceRealtime: Slice<Held<DeviceRealtime>> = {
  ...heldRealtime.slice,
  // The next values come in a few seconds.
  restateError: action => (isKind(action, loadDeviceRealtimeData.failed) ? null : action.error),
}
