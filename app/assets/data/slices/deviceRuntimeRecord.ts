/*
 * Shapes the runtime reply of a device into sections to draw: first its aging, then its protection
 * settings, then its groups of maintenance parameters. Each part yields a list of sections, empty
 * when it has nothing to show, so that they can simply be joined. Maintenance parameters are read
 * twice, once for the demands that are set against the long-delay setting and once for the groups
 * themselves. The sections of the previous read are passed back in, because only they know which
 * groups the user has opened.
 */
import { recordsIn } from '@/app/core/common/actions'
import type { RuntimeOptions } from '@/app/assets/data/actions/deviceActions'
import type { InfoRow } from '@/app/assets/data/infoRows'
import type { Entered } from '@/app/assets/data/nodeRecords'
import { named } from './deviceRecord'
import { toAging, type AgingReply } from './deviceAging'
import { formatParamValue, roundUp } from './deviceValueText'

type Maintenance = {
  readonly Name: string
  readonly FinVal?: Entered
  readonly Unit?: string | null
}

type MaintenanceGroup = {
  readonly GroupName?: string | null
  readonly MaintenanceParameters?: readonly Maintenance[] | null
}

export type Setting = {
  readonly Name: string
  readonly Value?: Entered
  readonly Unit?: string | null
  readonly TrippingCurve?: string | null
}

export type RuntimeReply = {
  readonly AgingData?: AgingReply | null
  readonly MaintenanceParameterGroups?: readonly MaintenanceGroup[] | null
  readonly SettingParameters?: readonly Setting[] | null
  /** A share, or "" where it cannot be calculated. */
  readonly DemandRequestRatio?: Entered
  readonly AllParameters?: readonly Setting[] | null
}

/** A parameter, or something that is drawn. */
export type RuntimeRow = InfoRow & {
  readonly chart?: 'aging' | 'demandRatio' | 'curve'
  /** What the chart shows: the aging as a share, the ratio in percent. */
  readonly amount?: number | null
  readonly errStr?: string
}

export type RuntimeSection = {
  readonly key: string
  readonly title: string
  /** Only groups of parameters can be closed. */
  readonly isExpanded?: boolean
  readonly data: readonly RuntimeRow[]
}

/**
 * Both are looked for as a part of the name, so 'A相电流最大需量' counts as a demand and '长延时保护电流(lr)' as
 * a limit.
 */
const DEMAND = '相电流最大需量'
const LONG_DELAY = '长延时保护电流'
const LOW = 30
const HIGH = 80

const maintenanceIn = (group: MaintenanceGroup) => named(recordsIn(group, 'MaintenanceParameters'))

const parameterRow = (title: string, value: Entered | undefined, unit?: string | null) => ({
  title,
  value: formatParamValue(value, unit),
})

/**
 * Blank text has to be ruled out first, since Number('') is 0 and would pass for a reading.
 */
const isNumber = (value: Entered | undefined) =>
  String(value ?? '').trim() !== '' && !Number.isNaN(Number(value))

/** What is wrong with the long-delay setting of a breaker, seen against what it has carried. */
function demandFault(
  ratio: Entered | undefined,
  percent: number | null,
  setting: Entered | undefined,
): string | undefined {
  // Without a usable setting there is a fault only if the ratio is exactly ''. A ratio that is
  // undefined or null stays silent.
  if (!isNumber(setting)) {
    if (ratio !== '') return undefined
    return setting ? '长延时保护电流(lr)为无效值' : '长延时保护电流(lr)为空'
  }
  if (!isNumber(ratio)) return undefined
  // High use means that the setting is too low for the load, and low use that it is too high. Both
  // bounds belong to the fault: 80 and 30 are reported, 31 to 79 are not.
  if (percent !== null && percent >= HIGH) return '长延时保护电流(lr)设定过小'
  return percent === null || percent <= LOW ? '长延时保护电流(lr)设定过大' : undefined
}

function ratioRow(ratio: Entered | undefined, setting: Entered | undefined): RuntimeRow {
  const share = Number(ratio)
  // A ratio of 0 gives null here, just as one that is no number does. demandFault tells them
  // apart: 0 is still a number and is reported as a setting that is too large, while undefined is
  // not judged.
  const percent = share ? Math.min(100, roundUp(100 * share)) : null
  const errStr = demandFault(ratio, percent, setting)
  return { title: 'DemandRequestRatio', chart: 'demandRatio', amount: percent, errStr }
}

/** The settings at which a device protects, and what it has carried against them. */
function settingSection(reply: RuntimeReply, options: RuntimeOptions): readonly RuntimeSection[] {
  // Without a list of settings the whole section is left out, even if demands were sent.
  if (!reply.SettingParameters || options.isTrunix510Device) return []
  const settings = named(recordsIn(reply, 'SettingParameters'))
  const maintenance = recordsIn(reply, 'MaintenanceParameterGroups').flatMap(maintenanceIn)
  const limits = settings.filter(({ Name }) => Name.includes(LONG_DELAY))
  // A limit that stands only among the maintenance parameters is enough for a comparison, but its
  // value is not used: ratioRow then gets undefined as the setting.
  const hasLimit = limits.length > 0 || maintenance.some(({ Name }) => Name.includes(LONG_DELAY))
  const demands = maintenance
    .filter(({ Name }) => Name.includes(DEMAND))
    .map(({ Name, FinVal, Unit }) => parameterRow(Name, FinVal, Unit))
    .sort((one, other) => (one.title < other.title ? -1 : 1))
  // The curve row is added unconditionally below, so without this check it would stand alone in a
  // section.
  if (settings.length + demands.length === 0) return []

  const isCompared = demands.length > 0 && hasLimit && options.isCommonDevice
  const compared = isCompared
    ? [ratioRow(reply.DemandRequestRatio, limits.at(-1)?.Value), ...demands]
    : []
  const ofTripUnit = !isCompared && options.strTkdy
  return [
    {
      key: 'settings',
      title: ofTripUnit ? `保护设定值-${options.strTkdy}` : '需量与保护定值比',
      data: [
        ...compared,
        ...settings.map(({ Name, Value, Unit }) => parameterRow(Name, Value, Unit)),
        { title: 'image', chart: 'curve' },
      ],
    },
  ]
}

/** Groups stay open or closed as the user left them; of new ones, the first is open. */
function groupSections(
  reply: RuntimeReply,
  before: readonly RuntimeSection[],
): readonly RuntimeSection[] {
  // Groups are remembered by title, because their keys are only positions and shift when a group
  // comes or goes.
  const known = new Map(before.map(({ title, isExpanded }) => [title, isExpanded]))
  const groups = recordsIn(reply, 'MaintenanceParameterGroups').filter(
    group => group.GroupName && maintenanceIn(group).length > 0,
  )
  // A group that was closed has false in the map, which ?? keeps; only a title that is new falls
  // through to the comparison with this one.
  const firstNew = groups.find(({ GroupName }) => !known.has(GroupName!))
  return groups.map((group, index) => ({
    key: `group ${index}`,
    title: group.GroupName!,
    isExpanded: known.get(group.GroupName!) ?? group === firstNew,
    data: maintenanceIn(group).map(({ Name, FinVal, Unit }) => parameterRow(Name, FinVal, Unit)),
  }))
}

function agingSection({ AgingData }: RuntimeReply): readonly RuntimeSection[] {
  const aging = toAging(AgingData)
  if (!aging) return []
  const { value: amount, errStr } = aging
  const row: RuntimeRow = { title: 'AgingData', chart: 'aging', amount, errStr }
  return [{ key: 'aging', title: '设备老化参数计算', data: [row] }]
}

export const runtimeSections = (
  reply: RuntimeReply,
  options: RuntimeOptions,
  before: readonly RuntimeSection[] = [],
): readonly RuntimeSection[] => [
  ...agingSection(reply),
  ...settingSection(reply, options),
  ...groupSections(reply, before),
]
