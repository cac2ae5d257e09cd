/*
 * Serves devices: their record, their settings and maintenance values, calculated figures and the
 * temperatures entered around them. A request first finds the asset, and ledgerNode then looks up
 * the node of the same id in the customer's hierarchy, from which the kind and the points are
 * derived. Replies lay fixed values, the kind and the user's own entries over each other, so the
 * order of the spreads decides which one shows. Saved temperatures are kept on the asset node and
 * come back with the device's record.
 */
import { bodyOf, ID, NUMBER, TEXT } from '../../bodies'
import { breakerParameters } from '../../estate/assets/deviceHealth'
import { deviceKind, isBreaker, isDrive, isSmart } from '../../estate/assets/deviceKinds'
import { NODE } from '../../estate/assets/nodes'
import type { Estate } from '../../estate/estate'
import { measuredAt, runtimeOf } from '../../estate/ledger/points'
import { readingAt } from '../../estate/ledger/readings'
import type { Feature } from '../../feature'
import { result } from '../../replies'
import { findAsset, needRight, type Found } from './findAsset'
import { nodeReply } from './nodeReply'
import { addRemoval } from './removal'

const VALUE = { type: ['number', 'string', 'null'] } as const
/**
 * Sent until temperatures have been saved for the device.
 */
const AIR = { Temperature1: 41.6, Temperature2: 39.2, Temperature3: null }

/**
 * The asset and the hierarchy hold separate records of a node, joined by id. The result may be
 * undefined, and the functions below then go on with no points.
 */
const ledgerNode = (estate: Estate, { node, customerId }: Found) =>
  estate.hierarchy(customerId).find(({ id }) => id === node.id)

/** The measured points in their groups. */
function monitorGroups(estate: Estate, found: Found) {
  const device = ledgerNode(estate, found)
  const points = device ? measuredAt(device).filter(({ isHidden }) => !isHidden) : []
  // A Set keeps the order of first appearance, so the groups follow the order of the points. The
  // index restarts in each group, which is why just the first point of 电流 is marked with Max.
  return [...new Set(points.map(({ group }) => group))].map(Name => ({
    Name,
    MonitorParameters: points
      .filter(({ group }) => group === Name)
      .map(({ tagId, name, unit }, index) => ({
        UniqueId: `P${tagId}`,
        TagId: tagId,
        Name: name,
        Unit: unit,
        EdgeFormula: Name === '电流' && index === 0 ? 'Max' : null,
      })),
  }))
}

const SETTINGS = [
  { Name: '长延时保护电流(lr)', Value: 250, Unit: 'A', TrippingCurve: 'LSI-2' },
  { Name: '长延时保护时间(tr)', Value: 12, Unit: 's' },
  { Name: '短延时保护电流(Isd)', Value: 1500, Unit: 'A' },
  { Name: '瞬动保护电流(Ii)', Value: 2500, Unit: 'A' },
]

function deviceReply(estate: Estate, found: Found) {
  const kind = deviceKind(ledgerNode(estate, found))
  // A saved environment is the whole request body and so has a DeviceId. That key tells it from
  // one that was not saved, for which AIR is sent.
  const environment = found.node.environment
  // The ledger is spread last, so what a user entered, such as Factory, replaces the fixed value
  // above. For a node that is no logbook the JoinType line spreads false, which adds nothing.
  return {
    ...nodeReply(estate, found),
    ...kind,
    ...(found.node.isLogbook && { JoinType: 9 }),
    CustomerId: found.customerId,
    SerialNumber: `SB-${found.node.id}`,
    Factory: '塔沃电气',
    Description: '三极，固定式',
    ProductDescription: `${kind.Specification} ${kind.DeviceType}，三极`,
    SN: `TW${found.node.id}`,
    CR: 'LV847310',
    WebUrl: 'https://cloud.amperio.example/products',
    LogoKey: 'photo-breaker.png',
    LedgerParameters: [
      { Name: '额定电流', Values: ['2500A'] },
      { Name: '脱扣单元类型', Values: isBreaker(kind) ? ['电子式 5.0E'] : [] },
      { Name: '辅助触点', Values: ['2常开', '2常闭', '1公共端'] },
    ],
    EnvData: 'DeviceId' in environment ? environment : AIR,
    MonitorParameterGroups: monitorGroups(estate, found),
    RuntimeSettingParameter: { SettingParameters: isBreaker(kind) ? SETTINGS : [] },
    ParameterCanCalculates: [1, 2, 3, 4, 5, 6].map(CalcType => ({
      CalcType,
      DisplayInstrument: isDrive(kind),
    })),
    ...found.node.ledger,
  }
}

/** What the breaker has carried at most, and what it has been through. */
function maintenanceGroups(estate: Estate, found: Found) {
  const device = ledgerNode(estate, found)
  // Taken once, so that all readings of the reply belong to the same second.
  const now = Math.floor(Date.now() / 1000)
  const points = device ? runtimeOf(device) : []
  // Gives 196, 204 and 212 for the phases A, B and C.
  const demands = ['A', 'B', 'C'].map((phase, index) => ({
    Name: `${phase}相电流最大需量`,
    FinVal: 196 + 8 * index,
    Unit: 'A',
  }))
  // The demands come first and are there even when the device has no points.
  return [
    { GroupName: '最大需量', MaintenanceParameters: demands },
    ...[...new Set(points.map(({ group }) => group))].map(GroupName => ({
      GroupName,
      MaintenanceParameters: points
        .filter(({ group }) => group === GroupName)
        .map(point => ({ Name: point.name, FinVal: readingAt(point, now), Unit: point.unit })),
    })),
  ]
}

/** By the number of the indicator; the longer the days, the more hours. */
const CALCULATED = [0, 42.36, 118.4, 23.75, 25.1, 612.4, 2]

/** Devices: what they are, how they are set, and what a drive has done. */
export const addDevices: Feature = (cloud, estate) => {
  type ById = { Params: { id: string } }

  cloud.post<ById>('/qoxapi/api/device/:id', ({ params, user }) =>
    result(deviceReply(estate, findAsset(estate, user, params.id, NODE.device))),
  )

  cloud.get<ById>('/qoxapi/api/device/:id/runtimesettinggroupparameters', ({ params, user }) => {
    const found = findAsset(estate, user, params.id, NODE.device)
    // The kind decides between two forms of the reply: a smart device has no aging value but sends
    // the full list of parameters, others have an aging value and null for the list.
    const kind = deviceKind(ledgerNode(estate, found))
    return result({
      AgingData: { State: isSmart(kind) ? -2 : 1, Aging: isSmart(kind) ? null : 0.31 },
      MaintenanceParameterGroups: maintenanceGroups(estate, found),
      SettingParameters: SETTINGS,
      DemandRequestRatio: 0.848,
      AllParameters: isSmart(kind) ? breakerParameters : null,
    })
  })

  cloud.post<{ Body: { DeviceId: number | string; CalcType: number } }>(
    '/qoxapi/api/data/parameter/calculate',
    { schema: bodyOf({ DeviceId: ID, CalcType: NUMBER, BeginDate: TEXT, EndDate: TEXT }) },
    ({ body, user }) => {
      // The result is dropped: the call is there to stop the request if the user cannot have this
      // device.
      findAsset(estate, user, body.DeviceId, NODE.device)
      // CalcType is the index, so 1 gives 42.36 and 6 gives 2. The leading 0 fills the place
      // before the first indicator, and a number beyond the list gives null.
      return result({ Val: CALCULATED[body.CalcType] ?? null })
    },
  )

  cloud.post<{ Body: { DeviceId: number | string } }>(
    '/qoxapi/api/device/environment/save',
    {
      schema: bodyOf({
        DeviceId: ID,
        Temperature1: VALUE,
        Temperature2: VALUE,
        Temperature3: VALUE,
      }),
    },
    ({ body, user }) => {
      needRight(user, 'edit')
      // Replaces the former entry as a whole, and keeps the DeviceId by which deviceReply
      // recognises saved values.
      findAsset(estate, user, body.DeviceId, NODE.device).node.environment = body
      return result(body)
    },
  )
  addRemoval(cloud, estate, 'device')
}
