/*
 * Keeps the calculated indicators of a device, each with its own text and loading state. The
 * device detail decides which indicators there are; a dashboard request then marks one of them as
 * fetching, and its answer or failure fills in the text. Both steps find the indicator by the
 * DeviceId and CalcType of the request body, and the requestId stored on asking decides whether a
 * result still counts.
 */
import { payloadOf } from '@/app/core/common/actions'
import { heldRecord, type Held } from '@/app/core/common/heldRecord'
import { isKind } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { loadDashboardData, loadDeviceDetail } from '@/app/assets/data/actions/deviceActions'
import type { Entered } from '@/app/assets/data/nodeRecords'
import { shownIndicators, type DeviceReply } from './deviceRecord'
import { indicatorText, NO_VALUE } from './deviceValueText'
import { changed } from './nodeClauses'

export type DashboardIndicator = {
  readonly CalcType: number
  readonly Name: string
  readonly Unit: string
  readonly isFetching: boolean
  readonly Value?: string
  /** Its last request got no value, as opposed to one that is none. */
  readonly hasFailed?: boolean
  /** Of the request that counts: one for other days may be answered later. */
  readonly requestId?: unknown
}

type Indicators = readonly DashboardIndicator[]

const INDICATORS: Readonly<Record<number, Pick<DashboardIndicator, 'Name' | 'Unit'>>> = {
  1: { Name: '平均运行频率', Unit: 'Hz' },
  2: { Name: '平均电机电流', Unit: 'A' },
  3: { Name: '平均节电率', Unit: '%' },
  4: { Name: '瞬时节电率', Unit: '%' },
  5: { Name: '累积运行时间', Unit: 'h' },
  6: { Name: '重故障次数', Unit: '次' },
}

const toIndicators = (reply: DeviceReply): Indicators =>
  shownIndicators(reply)
    .flatMap(({ CalcType }) => {
      // A CalcType outside the table is dropped, as it has no name or unit to show: types 6, 9 and
      // 1 end up as 1 and 6.
      const known = INDICATORS[CalcType]
      return known ? [{ CalcType, ...known, isFetching: true }] : []
    })
    .sort((one, other) => one.CalcType - other.CalcType)

type Query = ReturnType<typeof loadDashboardData>['body']
type Asked = { readonly body: Query; readonly requestId?: unknown }

/**
 * Only the indicator with the request's CalcType becomes a new object; the others in the list stay
 * the same ones.
 */
const withIndicator = (
  state: Held<Indicators>,
  { DeviceId, CalcType }: Query,
  change: (indicator: DashboardIndicator) => Partial<DashboardIndicator>,
) =>
  changed(state, DeviceId, indicators =>
    indicators.map(one => (one.CalcType === CalcType ? { ...one, ...change(one) } : one)),
  )

/**
 * What valueOf returns is spread last, so the hasFailed of a failure overrides the false before
 * it. An outdated result gives an empty change, which leaves isFetching true for the request that
 * is still under way.
 */
const withValue = (
  state: Held<Indicators>,
  { body, requestId }: Asked,
  valueOf: (indicator: DashboardIndicator) => Pick<DashboardIndicator, 'Value' | 'hasFailed'>,
) =>
  withIndicator(state, body, one =>
    one.requestId === requestId ? { isFetching: false, hasFailed: false, ...valueOf(one) } : {},
  )

/** What the service has calculated of a drive, over some days. */
export const heldIndicators = heldRecord(
  loadDeviceDetail,
  {
    idOf: ({ body }) => body.deviceId,
    // Indicators already held win over a new reply, so loading the detail again loses neither
    // their values nor their requestIds.
    read: (reply, _, before?: Indicators) => before ?? toIndicators((reply ?? {}) as DeviceReply),
  },
  on => [
    on(loadDashboardData.asked, (state: Held<Indicators>, { body, requestId }) =>
      withIndicator(state, body, () => ({ isFetching: true, requestId })),
    ),
    on(loadDashboardData.answered, (state, action) => {
      const value = payloadOf<{ readonly Val?: Entered }>(action)?.Val
      return withValue(state, action, ({ Unit }) => ({ Value: indicatorText(value, Unit) }))
    }),
    on(loadDashboardData.failed, (state, action) =>
      withValue(state, action, () => ({ Value: NO_VALUE, hasFailed: true })),
    ),
  ],
)

export const dashboardDatas: Slice<Held<Indicators>> = {
  ...heldIndicators.slice,
  // Each indicator says for itself that it has no value.
  restateError: action => (isKind(action, loadDashboardData.failed) ? null : action.error),
}
