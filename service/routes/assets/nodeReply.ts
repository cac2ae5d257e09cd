import type { Estate } from '../../estate/estate'
import { ORDER } from '../../estate/workOrder'
import { ordersOf } from '../../estate/workOrders'
import { fieldLogsOf } from '../../estate/assets/fieldLogs'
import { idsBelow } from '../../estate/assets/nodes'
import type { Found } from './findAsset'

const PICTURES: Readonly<Record<number, string>> = { 3: 'photo-panel.png', 4: 'photo-panel.png' }

const DOCUMENTS = [
  { Id: 91, FileName: '一次系统图.pdf', FileType: 1, ImageId: 'guide-transformer.pdf' },
  { Id: 92, FileName: '柜面照片.png', FileType: 1, ImageId: 'photo-panel.png' },
  { Id: 93, FileName: '断路器铭牌.png', FileType: 1, ImageId: 'photo-breaker.png' },
  // An older one, which is known by its id alone.
  { Id: 81, FileName: '操作规程.pdf', FileType: null, ImageId: null },
]

/** The orders at a node and at all that stands below it. */
export function ordersAt(estate: Estate, { node, nodes, customerId }: Found) {
  const ids = idsBelow(nodes, node.id)
  return ordersOf(estate, customerId).filter(({ Assets }) =>
    Assets.some(({ HierarchyId }) => ids.has(HierarchyId)),
  )
}

/** What the first generation says of a node of any kind. */
export function nodeReply(estate: Estate, found: Found) {
  const { node, nodes } = found
  const parent = nodes.find(({ id }) => id === node.parentId)
  const orders = ordersAt(estate, found)
  const finished = orders.filter(({ Status }) => Status === ORDER.closed).length
  return {
    Id: node.id,
    Name: node.name,
    Type: node.type,
    SubType: node.subType,
    ParentId: parent?.id ?? null,
    ParentName: parent?.name ?? null,
    ParentType: parent?.type ?? null,
    ParentSubType: parent?.subType ?? null,
    IsLogbook: node.isLogbook ? 1 : 0,
    // The photo that was stored last: two screens can change it.
    LogoKey: node.ledger.LogoKey ?? (node.isLogbook ? null : PICTURES[node.type]),
    SingleLineDiagrams: node.isLogbook ? null : DOCUMENTS,
    SceneLogs: fieldLogsOf(estate, found.customerId).filter(
      ({ HierarchyId }) => HierarchyId === node.id,
    ),
    RunningTicketsCount: orders.length - finished,
    HistoryTicketsCount: finished,
  }
}
