/*
 * Turns the service's reply for a panel into the rows and values that its screen shows, and holds
 * them by panel id. A reply goes through toPanel, which gathers facts, statistics, environment and
 * bus sensors; panelSections lays these out later. Between loads, saved environment values, sensor
 * readings and edits change the held record by copying it. Readings come by a request of their own
 * and are kept apart from the reply, so a reload carries them over, while leaving the node empties
 * them.
 */
import { payloadOf, recordsIn, recordsOf } from '@/app/core/common/actions'
import { heldRecord } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'
import { isKind } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { leaveNode } from '@/app/assets/data/actions/nodeActions'
import {
  getPanelSensorTemp,
  loadPanelDetail,
  savePanelEnv,
  updateLogbookPanel,
} from '@/app/assets/data/actions/panelActions'
import { environmentRows, type EnvironmentField } from '@/app/assets/data/environment'
import {
  documentSection,
  factRow,
  parentSection,
  statisticRows,
  toNodeDetail,
  type InfoRow,
  type InfoSection,
  type NodeDetail,
} from '@/app/assets/data/infoRows'
import type { PropertyGroup } from '@/app/assets/data/ledgerRecords'
import type { Entered, NodeReply, PanelEnvironment } from '@/app/assets/data/nodeRecords'
import { busSensorsIn, type BusSensor, type ThermalSensor } from './busSensors'
import { changed, nodeClauses, savedEnvironment } from './nodeClauses'
import { nodeFailures, withSaveFailures } from './nodeFailures'

export type PanelReply = NodeReply & {
  readonly Id?: Id
  readonly Factory?: string | null
  readonly FactoryType?: Id | null
  readonly PanelClass?: string | null
  readonly PropertyGroups?: readonly PropertyGroup[] | null
  readonly SubType?: number | null
  readonly SerialNumber?: string | null
  readonly PanelType?: string | null
  readonly PanelComponentSettings?:
    readonly { readonly Name?: string | null; readonly Type?: string | null }[] | null
  readonly WebUrl?: string | null
  readonly EnvData?: Omit<PanelEnvironment, 'PanelId'> | null
  readonly ThermalSensorInfo?: readonly ThermalSensor[] | null
}

type Reading = { readonly Id: Id; readonly Val?: Entered }

export type PanelDetail = NodeDetail & {
  readonly facts: readonly InfoRow[]
  readonly statistics: readonly InfoRow[]
  readonly panelType?: string
  readonly envObj: PanelEnvironment
  readonly busTemp: readonly BusSensor[]
  /** The last readings of the bus sensors, by their ids. */
  readonly readings: Readonly<Record<string, Entered>>
  /** Somebody reads the bus bar's temperature and enters it. */
  readonly hasBusValue: boolean
  /** The record as it came, for its editor. */
  readonly detail: PanelReply
}

/** Kinds of panels without a bus bar. */
const WITHOUT_BUS = [10, 30]

/**
 * Each entry ties a row to a key of PanelEnvironment. panelSections filters on the type
 * 'busTemperature', so a new name for it has to be given there too.
 */
export const PANEL_ENVIRONMENT: readonly EnvironmentField<keyof PanelEnvironment>[] = [
  { type: 'busTemperature', title: '母排温度', field: 'BusLineTemperature', kind: 'temperature' },
  { type: 'temperature', title: '柜内温度', field: 'InpanelTemperature', kind: 'temperature' },
  { type: 'humidity', title: '柜内湿度', field: 'InpanelHumidity', kind: 'humidity' },
  { type: 'dust', title: '柜内粉尘浓度', field: 'InpanelDustDegree', kind: 'dust' },
]

/**
 * Facts that may be absent are spread in as lists, so a missing one leaves no gap. The row of
 * settings depends on the raw field: an empty list still gives a row, null gives none.
 */
function factsOf(reply: PanelReply): readonly InfoRow[] {
  // A setting with Name 'Relay' and Type 'A' reads 'Relay(A)'; without a Type it reads 'Relay()'.
  const settings = recordsIn(reply, 'PanelComponentSettings').map(
    ({ Name, Type }) => `${Name ?? ''}(${Type ?? ''})`,
  )
  return [
    ...factRow('资产编号', reply.SerialNumber),
    ...factRow('型号', reply.PanelType),
    ...(reply.PanelComponentSettings
      ? [
          {
            title: '关键配置信息',
            isNav: true,
            type: 'PanelComponentSettings' as const,
            data: settings,
          },
        ]
      : []),
    ...(Number(reply.IsLogbook) === 1
      ? [{ title: '配电柜网址', value: reply.WebUrl, type: 'web' as const, actionLabel: '访问' }]
      : []),
  ]
}

/**
 * A value that was not sent becomes null, but for a kind without a bus bar the key
 * BusLineTemperature is left out altogether.
 */
function environmentOf({ EnvData, SubType }: PanelReply, PanelId: Id): PanelEnvironment {
  // Number lets '10' count like 10. A missing SubType becomes NaN or 0, which is not in the list,
  // so such a panel counts as having a bus bar.
  const hasBus = !WITHOUT_BUS.includes(Number(SubType))
  return {
    ...(hasBus && { BusLineTemperature: EnvData?.BusLineTemperature ?? null }),
    InpanelTemperature: EnvData?.InpanelTemperature ?? null,
    InpanelHumidity: EnvData?.InpanelHumidity ?? null,
    InpanelDustDegree: EnvData?.InpanelDustDegree ?? null,
    PanelId,
  }
}

/**
 * The id comes from the request, since the reply's EnvData carries none. Readings are taken from
 * `before` and start empty without it. hasBusValue needs two things, no sensor and a kind with a
 * bus bar: without sensors, SubType 20 gives true and SubType 10 gives false.
 */
function toPanel(reply: PanelReply, panelId: Id, before?: PanelDetail): PanelDetail {
  const busTemp = busSensorsIn(recordsIn(reply, 'ThermalSensorInfo'))
  return {
    ...toNodeDetail(reply, before),
    facts: factsOf(reply),
    statistics: statisticRows(reply),
    panelType: reply.PanelType ?? undefined,
    envObj: environmentOf(reply, panelId),
    busTemp,
    // They stay until the next come.
    readings: before?.readings ?? {},
    hasBusValue: busTemp.length === 0 && !WITHOUT_BUS.includes(Number(reply.SubType)),
    detail: reply,
  }
}

/** Only rooms and floors open from here. */
export function panelSections(panel: PanelDetail, mayEdit: boolean): readonly InfoSection[] {
  const { facts, statistics, busTemp, readings, hasBusValue, envObj } = panel
  // Where sensors measure the bus bar, or there is none, the field to enter its temperature goes
  // and the other three stay.
  const fields = PANEL_ENVIRONMENT.filter(({ type }) => hasBusValue || type !== 'busTemperature')
  // Statistics vanish when there are none, but the section of the bus bar stays even without rows.
  // A sensor whose reading is missing or null shows '--' before its unit.
  return [
    { key: 'facts', data: facts },
    documentSection(panel),
    ...(statistics.length > 0
      ? [{ key: 'statistics', title: '设备统计信息', data: statistics }]
      : []),
    {
      key: 'bus',
      title: '母排温度',
      hasHistory: busTemp.some(({ tagId }) => tagId !== undefined),
      data: busTemp.map(({ uid, title, unit }) => ({
        title,
        value: `${readings[uid] ?? '--'}${unit}`,
      })),
    },
    { key: 'environment', title: '环境数据', data: environmentRows(fields, envObj, mayEdit) },
    parentSection(panel, ['room']),
  ]
}

export const heldPanel = heldRecord(
  loadPanelDetail,
  {
    idOf: ({ body }) => body.panelId,
    // The panel is built with the id that it is held under, so envObj.PanelId fits that key
    // whatever the reply says. An empty reply gives no record.
    read: (reply, { body }, before?: PanelDetail) =>
      reply ? toPanel(reply as PanelReply, body.panelId, before) : undefined,
    failures: nodeFailures,
  },
  on => [
    ...nodeClauses(on, 'panel'),
    on(savePanelEnv.answered, (state, action) =>
      changed(state, action.body.PanelId, panel => ({
        ...panel,
        envObj: savedEnvironment(action),
      })),
    ),
    on(leaveNode, (state, { data: id }) =>
      changed(state, id, panel => ({ ...panel, readings: {} })),
    ),
    on(getPanelSensorTemp.answered, (state, action) =>
      changed(state, action.panelId, panel => {
        // A reading without Val becomes null rather than being skipped, so it takes the place of
        // an older number and the row falls back to '--'.
        const news = recordsOf<Reading>(payloadOf(action)).map(({ Id: id, Val }) => [
          id,
          Val ?? null,
        ])
        // The news is spread last and wins, while sensors that it does not name keep their value:
        // { 1: 20, 2: 21 } with 22 for sensor 2 gives { 1: 20, 2: 22 }.
        return { ...panel, readings: { ...panel.readings, ...Object.fromEntries(news) } }
      }),
    ),
    on(updateLogbookPanel.answered, (state, action) => {
      // When the service sends a record back, the panel is rebuilt from it, with the held one
      // passed along so that its readings survive. Otherwise the fields that were sent are laid
      // over `detail`, from which the editor starts.
      const reply = payloadOf(action)
      const id = action.body.Id
      return changed(state, id, panel =>
        isRecord(reply)
          ? toPanel(reply, id, panel)
          : { ...panel, detail: { ...panel.detail, ...action.body } },
      )
    }),
  ],
)

const saving = withSaveFailures(heldPanel.slice, savePanelEnv)

/**
 * A failed reading is restated to null, which keeps it from the alert; other failures go on to the
 * handler of `saving`. The spread has to come first, or that handler would replace this one.
 */
export const panelDetailData: Slice<ReturnType<typeof saving.reducer>> = {
  ...saving,
  // The next reading comes in a few seconds.
  restateError: (action, state) =>
    isKind(action, getPanelSensorTemp.failed) ? null : saving.restateError!(action, state),
}
