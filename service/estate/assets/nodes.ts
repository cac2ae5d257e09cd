import type { Customer } from '../customers'
import type { HierarchyNode } from '../hierarchy'
import { toAsset } from '../oldHierarchy'
import { perCustomer } from '../perCustomer'

/** The first generation also knows floors, distribution boxes and circuits. */
export const NODE = { site: 2, room: 3, panel: 4, device: 5, circuit: 200 } as const
export const FLOOR = 8
export const BOX = 70

/** A node as the first generation keeps it. */
export type AssetNode = {
  readonly id: number
  readonly parentId: number
  name: string
  readonly type: number
  readonly subType: number
  /** Somebody has entered it by hand, and may take it away again. */
  readonly isLogbook: boolean
  /** What was measured and entered by hand, under the names of the service. */
  environment: Readonly<Record<string, unknown>>
  /** What its editor has saved, under the names of the service. */
  ledger: Readonly<Record<string, unknown>>
}

type NewNode = Pick<AssetNode, 'parentId' | 'name' | 'type'> & Partial<AssetNode>

/** Behind all that the present service has, or will have. */
const FIRST_OWN = 90_001

const ROOM_AIR = { IndoorTemperature: 23.5, IndoorHumidity: 48.2, IndoorDustDegree: 0.25 }
const PANEL_AIR = { InpanelTemperature: 31.4, InpanelHumidity: 39, InpanelDustDegree: null }

const environmentOf = (type: number) => {
  if (type === NODE.room) return ROOM_AIR
  return type === NODE.panel ? { ...PANEL_AIR, BusLineTemperature: 44.6 } : {}
}

const fromLedger = (node: HierarchyNode): AssetNode => {
  const { HierarchyId: id, HierarchyType: type, SubType: subType } = toAsset(node)
  const { parentId, name } = node
  const environment = environmentOf(type)
  return { id, parentId, name, type, subType, isLogbook: false, environment, ledger: {} }
}

/** One that somebody has entered; `place` tells it from the others of the customer. */
export const enteredNode = (customerId: number, place: number, node: NewNode): AssetNode => ({
  id: customerId * 100_000 + FIRST_OWN + place,
  subType: 0,
  isLogbook: true,
  environment: environmentOf(node.type),
  ledger: {},
  ...node,
})

function ownNodes(nodes: readonly HierarchyNode[], { id: customerId }: Customer): AssetNode[] {
  const own: AssetNode[] = []
  function add(node: NewNode): number {
    const added = enteredNode(customerId, own.length, node)
    own.push(added)
    return added.id
  }
  for (const { id: site } of nodes.filter(({ labels }) => labels.includes('site')).slice(0, 2)) {
    const floor = add({ parentId: site, name: '3F 办公层', type: NODE.room, subType: FLOOR })
    add({ parentId: floor, name: '3AL1 照明配电箱', type: NODE.panel, subType: BOX })
    add({ parentId: floor, name: '3AP1 空调配电箱', type: NODE.panel, subType: BOX })
  }
  const room = nodes.find(({ name }) => name.endsWith('低压配电室'))
  if (room) add({ parentId: room.id, name: 'AA9 备用柜', type: NODE.panel })
  const feeder = nodes.find(({ name }) => name.endsWith('馈线柜'))
  for (const breaker of nodes.filter(({ parentId }) => parentId === feeder?.id)) {
    const [, name] = /^(.+) 塑壳断路器$/.exec(breaker.name) ?? []
    if (name) add({ parentId: breaker.parentId, name: `${name}回路`, type: NODE.circuit })
  }
  if (feeder) add({ parentId: feeder.id, name: '冷冻水泵 变频器', type: NODE.device })
  return own
}

/** The installation of a customer, as the first generation tells it. */
export const assetsOf = perCustomer((estate, customer) => {
  const nodes = estate.hierarchy(customer.id)
  return [...nodes.map(fromLedger), ...ownNodes(nodes, customer)]
})

/** The node and everything below it. */
export function idsBelow(nodes: readonly AssetNode[], id: number): ReadonlySet<number> {
  const ids = new Set([id])
  for (const node of nodes) if (ids.has(node.parentId)) ids.add(node.id)
  return ids
}
