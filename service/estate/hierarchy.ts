/*
 * Builds a customer's installation as a flat list of nodes linked by parentId, from the area
 * through buildings, rooms and panels to devices. makeHierarchy fills the list through addNode,
 * with variety drawn from a generator seeded by the customer's id; estate.ts keeps the list and
 * later appends devices with the same addNode. sitesOf and nodesHeldBy walk it once from front to
 * back, which works only while parents stand before their children.
 */
import type { Customer } from './customers'
import { seededRandom } from './random'
import type { User } from './users'

/** One node of a customer's installation; the list holds parents before their children. */
export type HierarchyNode = {
  readonly id: number
  /**
   * 0 at the root, which is how dashboards.ts recognises it.
   */
  readonly parentId: number
  readonly name: string
  readonly type: 'qy' | 'jz' | 'pds' | 'pdg' | 'sb'
  readonly templateType: string
  readonly templateId: number
  readonly code: string
  readonly iconKey: string
  /**
   * 'site' marks the nodes that sitesOf and nodesHeldBy start from.
   */
  readonly labels: readonly string[]
  readonly isGatewayDevice: boolean
}

const KINDS = {
  qy: { templateType: '区域', templateId: 1, iconKey: 'icon-area.png' },
  jz: { templateType: '建筑', templateId: 2, iconKey: 'icon-building.png' },
  pds: { templateType: '配电室', templateId: 3, iconKey: 'icon-room.png' },
  pdg: { templateType: '配电柜', templateId: 4, iconKey: 'icon-panel.png' },
  sb: { templateType: '设备', templateId: 5, iconKey: 'icon-device.png' },
} as const
export const TEMPLATES = Object.values(KINDS)

/**
 * kindOf takes the first key that a name ends with, so a key that is the ending of another must
 * come after it.
 */
const DEVICE_ICONS = {
  真空断路器: 'icon-breaker.png',
  框架断路器: 'icon-breaker.png',
  塑壳断路器: 'icon-breaker.png',
  微机保护装置: 'icon-relay.png',
  电力仪表: 'icon-meter.png',
  温度传感器: 'icon-sensor.png',
  干式变压器: 'icon-transformer.png',
  电容补偿控制器: 'icon-relay.png',
  智能网关: '',
} as const
export type DeviceKind = keyof typeof DEVICE_ICONS
export const DEVICE_KINDS = Object.keys(DEVICE_ICONS) as DeviceKind[]
/** The name of a device ends with its kind, save for those that users have added. */
export const kindOf = ({ name }: HierarchyNode) => DEVICE_KINDS.find(kind => name.endsWith(kind))

/**
 * The position gives the panel its AH number, so a new entry in the middle renumbers those behind
 * it.
 */
const HIGH_VOLTAGE = ['进线柜', '计量柜', 'PT柜', '1#变压器柜', '2#变压器柜', '母联柜']
const LOADS = [
  '空压机',
  '冷冻水泵',
  '冷却塔',
  '新风机组',
  '照明总箱',
  '电梯',
  '消防泵',
  '排烟风机',
  '充电桩',
  '生活水泵',
  '弱电机房',
  '应急照明',
  '空调主机',
  '热水循环泵',
  '检修电源',
]

/**
 * Node 345 of customer 12 is 1200345. A customer has room for 99,999 nodes; one more would carry
 * the next customer's number.
 */
const NODES_PER_CUSTOMER = 100_000
/** The numbers of nodes begin with their customer's. */
export const customerOfNode = (id: number) => Math.floor(id / NODES_PER_CUSTOMER)

type NewNode = Pick<HierarchyNode, 'parentId' | 'type' | 'name'> & Partial<HierarchyNode>

/** Puts a node behind those that a customer has; answers its number. */
export function addNode(nodes: HierarchyNode[], { id: customerId, code }: Customer, node: NewNode) {
  // Counts from the length, so numbers stay unique only as long as nodes are never removed from
  // the list.
  const number = nodes.length + 1
  const id = customerId * NODES_PER_CUSTOMER + number
  // Later spreads win: the kind's template replaces nothing above it, and the caller's fields
  // replace both. That is how a device gets its own icon and an added one its own code.
  nodes.push({
    id,
    code: `${code}-${String(number).padStart(4, '0')}`,
    labels: [],
    isGatewayDevice: false,
    ...KINDS[node.type],
    ...node,
  })
  return id
}

export function makeHierarchy(customer: Customer): HierarchyNode[] {
  const nodes: HierarchyNode[] = []
  // Rooms draw from this one generator in turn, so an extra draw changes what comes after it.
  const random = seededRandom(customer.id)

  const place = (parentId: number, type: NewNode['type'], name: string, labels: string[] = []) =>
    addNode(nodes, customer, { parentId, type, name, labels })
  // The kind must close the name, since kindOf reads it back from there.
  const device = (parentId: number, name: string, kind: DeviceKind) =>
    addNode(nodes, customer, {
      parentId,
      type: 'sb',
      name: `${name} ${kind}`,
      iconKey: DEVICE_ICONS[kind],
      isGatewayDevice: kind === '智能网关',
    })

  const highVoltageRoom = (site: number) => {
    const room = place(site, 'pds', '10kV高压配电室')
    HIGH_VOLTAGE.forEach((purpose, index) => {
      const label = `AH${index + 1}`
      const panel = place(room, 'pdg', `${label} ${purpose}`)
      // The metering and PT panels get a meter but no breaker or relay. The texts must match
      // HIGH_VOLTAGE exactly.
      if (purpose !== '计量柜' && purpose !== 'PT柜') {
        device(panel, label, '真空断路器')
        device(panel, label, '微机保护装置')
      }
      device(panel, label, '电力仪表')
    })
    device(room, '高压室', '智能网关')
  }

  const lowVoltageRoom = (site: number, number: number) => {
    const room = place(site, 'pds', `${number}#低压配电室`)
    device(room, `${number}#`, '干式变压器')
    const incomer = place(room, 'pdg', 'AA1 进线柜')
    device(incomer, 'AA1', '框架断路器')
    device(incomer, 'AA1', '电力仪表')
    device(incomer, 'AA1母排', '温度传感器')
    device(place(room, 'pdg', 'AA2 电容补偿柜'), 'AA2', '电容补偿控制器')
    const feeders = random.between(4, 7)
    // AA1 and AA2 are taken by the incomer and the capacitors, so 4 feeders become AA3 to AA6.
    for (let index = 3; index < 3 + feeders; index += 1) {
      const panel = place(room, 'pdg', `AA${index} 馈线柜`)
      const circuits = random.between(3, 6)
      for (let circuit = 1; circuit <= circuits; circuit += 1) {
        device(panel, `AA${index}-${circuit} ${random.pick(LOADS)}`, '塑壳断路器')
      }
      device(panel, `AA${index}`, '电力仪表')
    }
    device(room, `${number}#配电室`, '智能网关')
  }

  const root = place(0, 'qy', customer.name)
  for (const [name, rooms] of customer.sites) {
    const site = place(root, 'jz', name, ['site'])
    if (rooms > 1) highVoltageRoom(site)
    // One of several rooms is the high-voltage one: 3 rooms make one high and two low. A single
    // room is low-voltage, hence the minimum of 1.
    for (let number = 1; number <= Math.max(rooms - 1, 1); number += 1) lowVoltageRoom(site, number)
  }
  return nodes
}

/** The site that each node belongs to, by the node's number; what stands above the sites has none. */
export function sitesOf(nodes: readonly HierarchyNode[]): ReadonlyMap<number, HierarchyNode> {
  const sites = new Map<number, HierarchyNode>()
  for (const node of nodes) {
    // The parent's entry is already there because parents come first; each node inherits its site
    // from it.
    const site = node.labels.includes('site') ? node : sites.get(node.parentId)
    if (site) sites.set(node.id, site)
  }
  return sites
}

/** Where a user holds rights: everywhere, or on the first site alone. */
export function nodesHeldBy(user: User, nodes: readonly HierarchyNode[]): ReadonlySet<number> {
  if (!user.isLimited) return new Set(nodes.map(({ id }) => id))
  const held = new Set([nodes.find(({ labels }) => labels.includes('site'))?.id ?? 0])
  // One pass reaches every depth, as a parent is added before its children are looked at. The area
  // above the first site stays out.
  for (const { id, parentId } of nodes) if (held.has(parentId)) held.add(id)
  return held
}
