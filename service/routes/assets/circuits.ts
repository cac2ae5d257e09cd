/*
 * Serves circuits: their record, their parameters in groups, live values and the temperature
 * trends of their sensors. Nothing is stored for a parameter: pointsOf builds the points of a
 * circuit from a fixed table and its id, and readingAt supplies the value for a moment. The ids
 * sent with the parameters carry the circuit's number, and the later value requests work out the
 * circuit from them. The way ids are built and the way they are taken apart must therefore change
 * together.
 */
import { bodyOf, ID, NUMBER, recordList } from '../../bodies'
import { NODE } from '../../estate/assets/nodes'
import type { Estate } from '../../estate/estate'
import type { Point } from '../../estate/ledger/points'
import { readingAt } from '../../estate/ledger/readings'
import type { Feature } from '../../feature'
import { result } from '../../replies'
import { findAsset, type Found } from './findAsset'
import { nodeReply } from './nodeReply'
import { addRemoval } from './removal'

const MEASURED = 2
const SETTING = 5
const HOUR = 3600
const IDS = { type: 'array', items: ID } as const

type Row = readonly [name: string, unit: string, usual: number, swing: number]

// prettier-ignore
const GROUPS: readonly (readonly [name: string, type: number, rows: readonly Row[]])[] = [
  ['实时数据', MEASURED, [['A相电流', 'A', 164, 40], ['B相电流', 'A', 158, 38], ['C相电流', 'A', 171, 41], ['有功功率', 'kW', 96, 24]]],
  ['最大需量', SETTING, [['A相电流最大需量', 'A', 216, 0], ['B相电流最大需量', 'A', 198, 0], ['C相电流最大需量', 'A', 262, 0]]],
  ['保护参数', SETTING, [['长延时保护电流（Ir）', 'A', 250, 0], ['长延时保护时间（tr）', 's', 12, 0], ['瞬动保护电流（Ii）', 'A', 2500, 0]]],
]
/**
 * The position in this list becomes the last digit of a sensor's DeviceId, so reordering the names
 * moves the ids, the alarm and the silent hours to other sensors.
 */
const SENSORS = ['上端头', '下端头', '电缆室']
const PHASES = ['A相温度', 'B相温度', 'C相温度']

const now = () => Math.floor(Date.now() / 1000)
/**
 * Keeps one decimal: 163.27 becomes 1632.7, then 1633, then 163.3.
 */
const round = (value: number) => Math.round(value * 10) / 10

/** Each parameter of a circuit has a number of its own, by its place. */
const pointsOf = (circuitId: number) =>
  GROUPS.flatMap(([group, type, rows], place) =>
    rows.map(([name, unit, usual, swing], index) => {
      // Circuit 12, group 1, row 2 gives 1200 + 10 + 2 = 1212, sent as C1212. Group and row have
      // one digit each, so an eleventh row in a group would run into the ids of the next group.
      const tagId = circuitId * 100 + 10 * place + index
      const point: Point = { tagId, group, isHidden: false, name, unit, usual, swing }
      // A function, so the reading is taken when a reply is built and not when the points are.
      return { id: `C${tagId}`, type, point, value: () => round(readingAt(point, now())) }
    }),
  )

function parameters(estate: Estate, { node, nodes }: Found) {
  // The breaker is found by name: the circuit's name without 回路 must be the start of the device's
  // name. With no match the id is undefined and drops out of the JSON.
  const breaker = nodes.find(
    each => each.type === NODE.device && each.name.startsWith(node.name.replace('回路', '')),
  )
  // Points are put back into their groups by name below, so two groups must not share a name.
  const points = pointsOf(node.id)
  // For circuit 12 the sensors are the devices 120 to 122, with tags from 1200 to 1222. These
  // overlap with the tags of its points, so the letters S and C keep the unique ids apart.
  return {
    DeviceAgingData: { State: 1, Aging: 0.42 },
    BreakerDeviceId: breaker?.id,
    Parameters: GROUPS.map(([Name], GroupOrder) => ({
      GroupOrder,
      Name,
      MonitorParameters: points
        .filter(({ point }) => point.group === Name)
        .map(({ id, type, point, value }) => ({
          Type: type,
          UniqueId: id,
          DeviceId: breaker?.id,
          DeviceParameterName: point.name,
          Value: value(),
          FinVal: value(),
          Unit: point.unit,
        })),
    })),
    Sensors: SENSORS.map((DeviceName, place) => ({
      DeviceId: node.id * 10 + place,
      DeviceName,
      MonitorParameters: PHASES.map((Name, index) => ({
        UniqueId: `S${node.id * 100 + 10 * place + index}`,
        TagId: node.id * 100 + 10 * place + index,
        Name,
        Unit: '℃',
        EdgeFormula: index === 0 ? 'Max' : null,
      })),
    })),
  }
}

type Sensor = { readonly DeviceId: number; readonly EndTime: number }

/** Every hour of the last day. The last sensor has been silent for a while. */
const trendOf = ({ DeviceId, EndTime }: Sensor, index: number) => ({
  ParameterData: Array.from({ length: 24 }, (_, hour) => {
    // Cuts EndTime down to the full hour, which becomes the last entry. For 100000 that is 97200,
    // and the first entry is 23 hours earlier, at 14400.
    const Time = EndTime - (EndTime % HOUR) - (23 - hour) * HOUR
    // Applies to the sensor whose id ends in 1. The entries 9 to 12 are null, so the trend has a
    // gap of four hours.
    const isSilent = DeviceId % 10 === 1 && hour > 8 && hour < 13
    const tag = { tagId: DeviceId + index, usual: 46 + 3 * index, swing: 12 }
    const point = { ...tag, group: '', isHidden: false, name: '', unit: '℃' }
    return { Time, Value: isSilent ? null : round(readingAt(point, Time)) }
  }),
})

/** Circuits: what is measured in them, and how their breakers are set. */
export const addCircuits: Feature = (cloud, estate) => {
  type ById = { Params: { id: string } }

  cloud.get<ById>('/qoxapi/api/Circuit/:id', ({ params, user }) => {
    const found = findAsset(estate, user, params.id, NODE.circuit)
    // Fields written after the spread win over those of the same name in nodeReply.
    return result({
      ...nodeReply(estate, found),
      IsAsset: found.node.isLogbook,
      NetworkType: 2,
      GatewayUniqueId: `G${found.customerId}`,
      StatisticData: {
        BasicStatistic: [{ Key: '额定电流', Value: 250, Unit: 'A' }],
        DeviceStatistic: [{ Key: '温度传感器', Value: SENSORS.length, Unit: '个' }],
      },
    })
  })

  cloud.get<ById>('/qoxapi/api/circuit/:id/allGroupParameters', ({ params, user }) =>
    result(parameters(estate, findAsset(estate, user, params.id, NODE.circuit))),
  )

  cloud.get<ById>('/qoxapi/api/circuit/:id/alarms', ({ params, user }) => {
    const { node } = findAsset(estate, user, params.id, NODE.circuit)
    // The ending 2 is the third sensor, 电缆室; circuit 12 answers 122.
    return result([{ DeviceId: node.id * 10 + 2 }])
  })

  // The first id decides the circuit: C1212 loses its letter, and 1212 / 100 rounds down to 12.
  // Ids of other circuits in the same request find nothing, and an empty list gives an empty
  // result. The values come in the order of GROUPS, not in that of the request.
  const valuesOf = (ids: readonly (number | string)[]) => {
    const circuitId = Math.floor(Number(String(ids[0]).slice(1)) / 100)
    return pointsOf(circuitId).filter(({ id }) => ids.includes(id))
  }
  cloud.post<{ Body: { UniqueIds: readonly string[] } }>(
    '/qoxapi/api/Circuit/monitorparameterdata',
    { schema: bodyOf({ UniqueIds: IDS, DeviceIds: IDS, GatewayUniqueId: ID }) },
    ({ body }) =>
      result(valuesOf(body.UniqueIds).map(({ id, value }) => ({ Id: id, Val: value() }))),
  )

  cloud.post<{ Body: { UniqueIds: readonly string[] } }>(
    '/qoxapi/api/Circuit/runtimesettingparameterdata',
    { schema: bodyOf({ BreakerDeviceId: ID, UniqueIds: IDS }) },
    ({ body }) =>
      result({
        Parameters: valuesOf(body.UniqueIds).map(({ id, point, value }) => ({
          UniqueId: id,
          FinVal: value(),
          Unit: point.unit,
        })),
      }),
  )

  // The parameters sent are merely counted: each one gets the trend for its position, whatever it
  // contains.
  cloud.post<{ Body: Sensor & { readonly MonitorParameters: readonly object[] } }>(
    '/qoxapi/api/Circuit/thermalsensordata',
    {
      schema: bodyOf(
        { DeviceId: ID, EndTime: NUMBER, MonitorParameters: recordList },
        { AccountId: ID },
      ),
    },
    ({ body }) =>
      result({ ThermalSensorData: body.MonitorParameters.map((_, index) => trendOf(body, index)) }),
  )
  addRemoval(cloud, estate, 'Circuit')
}
