/*
 * Makes 500 device values for a given turn, as the app's sections or as plain titles and texts.
 * The app's way runs the real reducer by hand, without a store or a request, and reads the rows
 * from the state it leaves.
 */
import { loadDeviceDetail, loadDeviceRealtimeData } from '@/app/assets/data/actions/deviceActions'
import type { InfoSection } from '@/app/assets/data/infoRows'
import { deviceRealtime, heldRealtime } from '@/app/assets/data/slices/deviceRealtimeSlice'

const DEVICE = 7
const POINTS = 500
const GROUPS = 10

const points = Array.from({ length: POINTS }, (_, index) => ({
  UniqueId: index,
  TagId: index + 1,
  Name: `测点${index + 1}`,
  Unit: 'A',
}))
/**
 * The remainder deals the points out in turn: group 3 gets 3, 13, 23 and so on to 493, 50 in all.
 */
const record = {
  MonitorParameterGroups: Array.from({ length: GROUPS }, (_, group) => ({
    Name: `分组${group + 1}`,
    MonitorParameters: points.filter(({ UniqueId }) => UniqueId % GROUPS === group),
  })),
}

/** Every fifth value is another one each time. */
const valuesAt = (turn: number) =>
  points.map(({ UniqueId: Id }) => ({ Id, Val: Id % 5 === turn % 5 ? turn + Id : Id }))

/** The app's own road from an answer of the service to the rows of the screen. */
export function liveValues() {
  const detail = loadDeviceDetail(DEVICE)
  const live = loadDeviceRealtimeData({ ParamUniqueIds: [], DeviceId: DEVICE })
  const { reducer } = deviceRealtime
  // The device's record goes in before any live values, first as a start and then with its
  // response.
  let state = reducer(undefined, { ...detail, type: detail.types[0] })
  state = reducer(state, { ...detail, type: detail.types[1], response: record })
  return (turn: number): readonly InfoSection[] => {
    // The state is kept between calls, so each turn builds on the one before.
    state = reducer(state, { ...live, type: live.types[1], response: valuesAt(turn) })
    return heldRealtime.of(state, DEVICE).record!.data
  }
}

export const bareValues = (turn: number) =>
  record.MonitorParameterGroups.map(({ Name, MonitorParameters }) => {
    // The array follows UniqueId, which therefore serves as its index. From turn 1 to turn 2,
    // point 6 falls from 7 back to 6 and point 7 rises from 7 to 9.
    const values = valuesAt(turn)
    const data = MonitorParameters.map(each => ({
      title: each.Name,
      value: `${values[each.UniqueId]!.Val}${each.Unit}`,
    }))
    return { title: Name, data }
  })
