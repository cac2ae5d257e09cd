/*
 * Turns an alarm into the flat record that the list and the details send. The device of the alarm
 * leads to its customer's nodes, and the walk up through the parents gives the places, the site
 * and the gateway. The presence of a point in the alarm's kind decides how several fields are
 * filled.
 */
import { DEVICE_OFFLINE, FAMILY } from '../../estate/alarms/alarmKinds'
import type { Alarm } from '../../estate/alarms/alarms'
import type { Estate } from '../../estate/estate'
import { customerOfNode, type HierarchyNode } from '../../estate/hierarchy'

/**
 * A reset with a user name was made by a user, one without by the system; an open alarm gives
 * null.
 */
const USER_RESET = 1
const SYSTEM_RESET = 2

/** What a node stands in, from the panel up to the site. */
function placesAbove(
  nodes: readonly HierarchyNode[],
  { parentId }: HierarchyNode,
): HierarchyNode[] {
  // The walk ends at the first site, or where no parent is found. The nearest place comes first,
  // so the site stands last.
  const parent = nodes.find(({ id }) => id === parentId)
  if (!parent) return []
  return parent.labels.includes('site') ? [parent] : [parent, ...placesAbove(nodes, parent)]
}

/** An alarm as the service sends it. */
export function alarmRecord(estate: Estate, alarm: Alarm) {
  const { id, businessKey, kind, device, time, reset } = alarm
  const { level, type, typeName, point } = kind
  const nodes = estate.hierarchy(customerOfNode(device.id))
  const places = placesAbove(nodes, device)
  // The gateway may stand in any of the places above the device, not just in its own panel.
  const gateway = nodes.find(
    node => node.isGatewayDevice && places.some(place => place.id === node.parentId),
  )
  const site = places.at(-1)
  // Without a point, only an offline device still counts as a device alarm. Others send a null
  // deviceId and put the name in subjectName.
  const isDevice = Boolean(point) || type === DEVICE_OFFLINE
  return {
    id,
    uniqueId: `U${id}`,
    businessKey,
    level,
    type,
    typeName,
    alarmTime: time,
    alarmType: point ? FAMILY.operation : FAMILY.communication,
    businessStatus: reset ? 2 : 1,
    name: point?.name ?? '',
    enUnit: point?.unit ?? null,
    parameterId: device.id * 100 + 1,
    actualValue: point?.value ?? null,
    thresholdValue: point?.limit ?? null,
    hierarchyId: device.id,
    hierarchyName: device.name,
    ...(isDevice
      ? { deviceId: device.id, deviceName: device.name }
      : { deviceId: null, deviceName: '', subjectName: device.name }),
    gatewayName: point ? null : gateway?.name,
    hierarchies: places.slice(0, -1).map(({ id: nodeId, name }) => ({ id: nodeId, name })),
    locationId: site?.id ?? null,
    locationName: site?.name ?? '',
    locations: site ? [{ name: site.name }] : [],
  }
}

/** How an alarm ended. */
export const resetRecord = ({ reset }: Alarm) => ({
  resetType: reset ? (reset.userName ? USER_RESET : SYSTEM_RESET) : null,
  resetTime: reset?.time ?? null,
  updateUser: reset?.userName ?? null,
})
