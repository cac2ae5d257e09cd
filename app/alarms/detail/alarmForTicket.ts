import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { sameId, type Id } from '@/app/core/common/id'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { AlarmOfTicket } from '@/app/tickets/data/formRecords'

type Nodes = readonly HierarchyNode[]

export const isInTree = (alarm: AlarmRecord, nodes: Nodes): boolean =>
  nodes.some(({ id }) => sameId(id, alarm.locationId) || sameId(id, alarm.hierarchyId))

/** Whether it is known whose work order this would be: by its record, or by a place in the tree. */
export const hasKnownCustomer = (alarm: AlarmRecord, nodes: Nodes): boolean =>
  Boolean(alarm.customerId) || isInTree(alarm, nodes)

/** An alarm as the form of work orders takes it: with the kinds of its device and its place. */
export function alarmForTicket(alarm: AlarmRecord, nodes: Nodes): AlarmOfTicket {
  const nodeOf = (nodeId?: Id | null) => nodes.find(({ id }) => sameId(id, nodeId))
  const site = {
    id: alarm.locationId ?? undefined,
    name: alarm.locationName ?? undefined,
    type: nodeOf(alarm.locationId)?.templateId,
  }
  const device = nodeOf(alarm.hierarchyId)
  // An alarm that names no device is about its site.
  const asset = alarm.hierarchyId
    ? {
        id: alarm.hierarchyId,
        name: alarm.hierarchyName || device?.name || alarm.deviceName,
        type: device?.templateId,
      }
    : site
  return {
    ...alarm,
    name: alarm.name ?? '',
    typeName: alarm.typeName ?? '',
    alarmTime: alarm.alarmTime ?? 0,
    level: alarm.level ?? 1,
    businessKey: alarm.businessKey ?? undefined,
    customerId: alarm.customerId ?? undefined,
    hierarchyId: asset.id ?? '',
    hierarchyName: asset.name ?? '',
    hierarchyType: asset.type,
    locationId: site.id,
    locationName: site.name,
    locationType: site.type,
  }
}
