import dayjs from 'dayjs'
import { FAMILY } from '../alarms/alarmKinds'
import type { Estate } from '../estate'
import { perCustomer } from '../perCustomer'
import { ORDER } from '../workOrder'
import { ordersOf } from '../workOrders'
import { assetsOf, BOX, FLOOR, idsBelow, NODE, type AssetNode } from './nodes'

type Row = readonly [
  isItsNode: (node: AssetNode) => boolean,
  code: string,
  parameter: string,
  value: number,
  limit: number,
  unit: string,
]

const isNamed =
  (ending: string, type: number = NODE.panel) =>
  (node: AssetNode) =>
    node.type === type && node.name.endsWith(ending)

// prettier-ignore
const ROWS: readonly Row[] = [
  [isNamed('低压配电室', NODE.room), '环境报警', '室内湿度', 82, 75, '%'],
  [node => node.subType === FLOOR, '漏水报警', '漏水检测', 1, 0, ''],
  [isNamed('AA1 进线柜'), '母排过热', 'B相母排', 92.4, 90, '℃'],
  [node => node.subType === BOX, '环境报警', '箱内温度', 58, 55, '℃'],
  [isNamed('框架断路器', NODE.device), '电流越限', 'A相电流', 1318, 1250, 'A'],
  [isNamed('回路', NODE.circuit), '回路过载', 'A相电流', 236.5, 225, 'A'],
  [isNamed('备用柜'), '环境报警', '柜内湿度', 81, 75, '%'],
  [isNamed('真空断路器', NODE.device), '触头过热', '触头温度', 71.5, 70, '℃'],
  [isNamed('变频器', NODE.device), '电机过载', '平均电机电流', 148, 140, 'A'],
]

const NUMBERS = 10_000
const FIRST = 9001

/** The alarms of the first generation have short numbers, which begin with their customer's. */
export const customerOfOlderAlarm = (alarmId: string): number | undefined =>
  /^\d{8}$/.test(alarmId) ? Math.floor(Number(alarmId) / NUMBERS) : undefined

function nodesAbove(nodes: readonly AssetNode[], { parentId }: AssetNode): AssetNode[] {
  const parent = nodes.find(({ id }) => id === parentId)
  return parent ? [parent, ...nodesAbove(nodes, parent)] : []
}

/** Where work was done: there is something to look at. */
function busiest(estate: Estate, customerId: number, matches: readonly AssetNode[]) {
  const nodes = assetsOf(estate, customerId)
  const done = ordersOf(estate, customerId).filter(({ Status }) => Status === ORDER.closed)
  const isBusy = ({ id }: AssetNode) => {
    const ids = idsBelow(nodes, id)
    return done.some(({ Assets }) => Assets.some(({ HierarchyId }) => ids.has(HierarchyId)))
  }
  return matches.findLast(isBusy) ?? matches[0]
}

/** An alarm stays with its node, whatever that is called later, and also when it is deleted. */
const nodesInAlarm = perCustomer((estate, { id }) => {
  const nodes = assetsOf(estate, id)
  return ROWS.map(([isItsNode]) => busiest(estate, id, nodes.filter(isItsNode)))
})

/** What is being done about it, if anything is. */
function orderFor(estate: Estate, customerId: number, node: AssetNode): number | null {
  const ids = idsBelow(assetsOf(estate, customerId), node.id)
  const open = ordersOf(estate, customerId).filter(({ Status }) => Status !== ORDER.closed)
  const found = open.find(({ Assets }) => Assets.some(({ HierarchyId }) => ids.has(HierarchyId)))
  return found?.Id ?? null
}

/** One alarm for each kind of node; undefined where there is none of this number. */
export function olderAlarm(estate: Estate, customerId: number, alarmId: string) {
  const index = (Number(alarmId) % NUMBERS) - FIRST
  const nodes = assetsOf(estate, customerId)
  const [row, node] = [ROWS[index], nodesInAlarm(estate, customerId)[index]]
  if (!row || !node) return undefined
  const [, Code, Parameter, ActualValue, ThresholdValue, Uom] = row
  const { id, name, type, subType } = node
  const above = nodesAbove(nodes, node)
  const site = above.find(each => each.type === NODE.site)
  return {
    Code,
    TicketId: orderFor(estate, customerId, node),
    Level: 2,
    AlarmType: FAMILY.operation,
    AlarmTime: dayjs().subtract(3, 'hour').format('YYYY-MM-DDTHH:mm:ss'),
    Parameter,
    ActualValue,
    ThresholdValue,
    Uom,
    DeviceName: name,
    Paths: above.map(each => each.name),
    AlarmHierarchy: {
      Id: id,
      Name: name,
      Type: type,
      SubType: subType,
      // A circuit is measured by others, and is none itself.
      IsAsset: type !== NODE.circuit,
      BuildingId: site?.id,
      BuildName: site?.name,
    },
    Customer: { Id: customerId, Name: nodes[0]?.name },
  }
}
