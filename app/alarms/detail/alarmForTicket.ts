import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { sameId, type Id } from '@/app/core/common/id'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { AlarmOfTicket } from '@/app/tickets/data/formRecords'

/** An alarm as the form of work orders takes it: with the kinds of its device and its place. */
export function alarmForTicket(alarm: AlarmRecord, nodes: readonly HierarchyNode[]): AlarmOfTicket {
  const typeOf = (id?: Id) => nodes.find(node => sameId(node.id, id))?.templateId
  return {
    ...alarm,
    name: alarm.name ?? '',
    typeName: alarm.typeName ?? '',
    alarmTime: alarm.alarmTime ?? 0,
    level: alarm.level ?? 1,
    hierarchyId: alarm.hierarchyId ?? '',
    hierarchyName: alarm.hierarchyName ?? '',
    hierarchyType: typeOf(alarm.hierarchyId),
    locationType: typeOf(alarm.locationId),
  }
}
