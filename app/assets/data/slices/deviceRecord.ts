/*
 * Describes the service's reply for a device and derives from it the record that the app keeps.
 * toDeviceDetail adds to the general node detail the flags for what there is to show, the
 * environment values, and the options by which runtime settings are read. The small readers next
 * to it are exported as well; shownIndicators serves both hasIndicators here and the indicator
 * slice, so the two agree on which indicators count.
 */
import { listIn, recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { DeviceEnvironment, RuntimeOptions } from '@/app/assets/data/actions/deviceActions'
import { toNodeDetail, type NodeDetail } from '@/app/assets/data/infoRows'
import type { Entered, NodeReply } from '@/app/assets/data/nodeRecords'

/** Frequency converters and drives. */
const DRIVE = '变频与驱动'
const TRIP_UNIT = '脱扣单元类型'
const SMART_BREAKER = 'Smart QRV'

/** How a device came into the ledger. */
const TRUNIX_510 = 2
const SCANNED = [4, 7]
const BY_HAND = 9

/**
 * Any other value that is set means low traffic here, whereas for circuits any set value other
 * than 1 means high traffic.
 */
const HIGH_TRAFFIC = 2

export type LedgerParameter = {
  readonly Name: string
  readonly Values?: readonly string[] | null
}

export type MonitorParameter = {
  readonly UniqueId: Id
  readonly TagId?: number | null
  readonly Name: string
  readonly Unit?: string | null
  /**
   * The realtime slice compares this in lower case with min, max and avg; anything else gets no
   * label.
   */
  readonly EdgeFormula?: string | null
}

type MonitorGroup = {
  readonly Name?: string | null
  readonly MonitorParameters?: readonly MonitorParameter[] | null
}

/** An indicator that the service can calculate for the device. */
export type Calculable = { readonly CalcType: number; readonly DisplayInstrument?: unknown }

export type DeviceReply = NodeReply & {
  readonly Id?: Id
  readonly CustomerId?: Id | null
  readonly JoinType?: number | null
  readonly Class?: string | null
  readonly DeviceType?: string | null
  readonly Specification?: string | null
  readonly Description?: string | null
  readonly ProductDescription?: string | null
  readonly SN?: string | null
  readonly CR?: string | null
  readonly WebUrl?: string | null
  readonly Factory?: string | null
  readonly SerialNumber?: string | null
  readonly LedgerParameters?: readonly LedgerParameter[] | null
  readonly RuntimeSettingParameter?: {
    readonly MaintenanceParameters?: readonly unknown[] | null
    readonly SettingParameters?: readonly unknown[] | null
  } | null
  readonly EnvData?: Readonly<
    Partial<Record<'Temperature1' | 'Temperature2' | 'Temperature3', Entered>>
  > | null
  readonly MonitorParameterGroups?: readonly MonitorGroup[] | null
  readonly ParameterCanCalculates?: readonly Calculable[] | null
  readonly NetworkType?: number | null
}

export type DeviceDetail = NodeDetail & {
  /** As the service sent it, for its information page and its editor. */
  readonly detail: DeviceReply
  readonly envObj: DeviceEnvironment
  readonly hasRealtime: boolean
  /**
   * One of the two lists, maintenance or setting parameters, is enough to make this true.
   */
  readonly hasRuntime: boolean
  readonly hasIndicators: boolean
  /** How its runtime settings are read. */
  readonly runtime: RuntimeOptions
  /** Whether its gateway sends values every few seconds; undefined where nobody has said it. */
  readonly hasHighTraffic?: boolean
}

/**
 * A missing JoinType counts as not scanned: Number turns null into 0 and undefined into NaN, and
 * neither is in the list.
 */
export const wasScanned = ({ JoinType }: DeviceReply): boolean => SCANNED.includes(Number(JoinType))

/** Nobody can tell what a nameless parameter is. */
export const named = <P extends { readonly Name: string }>(parameters: readonly P[]) =>
  parameters.filter(({ Name }) => Name)

/** What the ledger says of a device. */
export const parametersOf = (device: Pick<DeviceReply, 'LedgerParameters'>) =>
  named(recordsIn(device, 'LedgerParameters'))

export const valuesOf = (parameter: LedgerParameter): readonly string[] =>
  listIn(parameter, 'Values').filter(value => value !== null)

/**
 * DisplayInstrument is only tested for truth, so null, 0 and an empty string all hide the
 * indicator.
 */
export const shownIndicators = (reply: DeviceReply): readonly Calculable[] =>
  recordsIn(reply, 'ParameterCanCalculates').filter(({ DisplayInstrument }) => DisplayInstrument)

/**
 * The earlier record is handed to toNodeDetail alone; the fields set after that spread are built
 * afresh from the reply and win over it. deviceId goes into envObj, as the reply's own Id is
 * optional.
 */
export function toDeviceDetail(
  detail: DeviceReply,
  deviceId: Id,
  before?: DeviceDetail,
): DeviceDetail {
  const { EnvData, RuntimeSettingParameter: settings } = detail
  // If the name occurs twice, the last entry wins. Its values are joined without a separator, so
  // 'ab' and 'c' give 'abc'; without such an entry strTkdy is undefined.
  const tripUnit = parametersOf(detail).findLast(({ Name }) => Name === TRIP_UNIT)
  // Decides two things below: only a drive can have hasIndicators, whatever the reply lists as
  // calculable, and any other class is read as a common device.
  const isDrive = detail.Class === DRIVE
  return {
    ...toNodeDetail(detail, before),
    isLogbook: wasScanned(detail) || Number(detail.JoinType) === BY_HAND,
    detail,
    // What nobody has changed is saved as it came, and not as it is shown.
    envObj: {
      Temperature1: EnvData?.Temperature1 ?? null,
      Temperature2: EnvData?.Temperature2 ?? null,
      Temperature3: EnvData?.Temperature3 ?? null,
      DeviceId: deviceId,
    },
    hasRealtime: recordsIn(detail, 'MonitorParameterGroups').length > 0,
    hasRuntime:
      recordsIn(settings, 'MaintenanceParameters').length > 0 ||
      recordsIn(settings, 'SettingParameters').length > 0,
    hasIndicators: isDrive && shownIndicators(detail).length > 0,
    runtime: {
      strTkdy: tripUnit && valuesOf(tripUnit).join(''),
      isCommonDevice: !isDrive,
      isTrunix510Device: Number(detail.JoinType) === TRUNIX_510,
      isSmartQRV: detail.Specification === SMART_BREAKER,
    },
    hasHighTraffic: detail.NetworkType ? Number(detail.NetworkType) === HIGH_TRAFFIC : undefined,
  }
}
