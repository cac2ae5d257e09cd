import { isRecord } from '@/app/core/common/json'
import { findAddress } from '@/app/ui/map/mapAddress'
import type { Point } from '@/app/ui/map/mapPoint'
import { convertPoint } from '@/app/ui/map/mapRoute'
import {
  contentOf,
  TICKET_LOG_ADD,
  TICKET_STATUS_WITH_DATA,
  type QueuedOperation,
} from './queuedOperation'

/** What may know its place. Of these, only logs have a way to the service yet. */
const PLACED = [TICKET_STATUS_WITH_DATA, TICKET_LOG_ADD]

/**
 * A new log or status that knows where it was entered gets that place's address, as the service wants
 * it. One for which there is none goes without.
 */
export async function queuedAddress(row: QueuedOperation): Promise<QueuedOperation> {
  const change = PLACED.includes(row.operation_type) ? contentOf(row) : {}
  if (!isRecord(change.gps) || change.amap) return row
  try {
    const point = await convertPoint(change.gps as Point)
    const { address: Location } = await findAddress(point)
    const amap = { Location, Lat: point.latitude, Lng: point.longitude }
    return { ...row, new_content: JSON.stringify({ ...change, amap }) }
  } catch (error) {
    console.warn('A change goes without its address.', error)
    return row
  }
}
