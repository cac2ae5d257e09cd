import { customerOfNode, type HierarchyNode } from '../hierarchy'
import type { Estate } from '../estate'
import type { Circuit } from './billRecords'

const HIGH_VOLTAGE = '10kV高压配电室'
/** Only these panels feed a circuit that can be switched by itself. */
const FEEDS = /变压器柜|馈线柜|母联柜/

export type Room = { id: number; name: string; children: Circuit[] }
export type Substation = { id: number; name: string }

const childrenOf = (nodes: readonly HierarchyNode[], id: number) =>
  nodes.filter(({ parentId }) => parentId === id)

/** Each site with a high-voltage room has a substation; they share the number of the site. */
export function substationsOf(estate: Estate, customerId: number): Substation[] {
  const nodes = estate.hierarchy(customerId)
  return nodes
    .filter(({ id }) => childrenOf(nodes, id).some(({ name }) => name === HIGH_VOLTAGE))
    .map(({ id, name }) => ({ id, name: `${name}变电所` }))
}

/** A panel such as "AH4 1#变压器柜" gives its circuit the name and the number. */
function circuitOf({ id, name }: HierarchyNode): Circuit {
  const [serialNumber = '', title = ''] = name.split(' ')
  return { id, hierarchyId: id, name: title.replace('柜', '回路'), serialNumber }
}

export function roomsOf(estate: Estate, substationId: number): Room[] {
  const nodes = estate.hierarchy(customerOfNode(substationId))
  return childrenOf(nodes, substationId).map(({ id, name }) => ({
    id,
    name,
    children: childrenOf(nodes, id)
      .filter(panel => FEEDS.test(panel.name))
      .map(circuitOf),
  }))
}

type Person = { workerName: string; workerType: string; workerTeam: string }

/** Who works at every substation. */
export const PERSONS: readonly Person[] = [
  { workerName: '沈国华', workerType: '发令人', workerTeam: '调度' },
  { workerName: '顾明远', workerType: '发令人', workerTeam: '调度' },
  { workerName: '陈杰', workerType: '值班负责人', workerTeam: '运行一班' },
  { workerName: '钱永康', workerType: '值班员', workerTeam: '运行一班' },
  { workerName: '施晓东', workerType: '值班员', workerTeam: '运行二班' },
  { workerName: '陆文斌', workerType: '检修工', workerTeam: '检修班' },
  { workerName: '汤海涛', workerType: '检修工', workerTeam: '检修班' },
  { workerName: '袁丽华', workerType: '试验工', workerTeam: '试验班' },
]
