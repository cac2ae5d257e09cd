import { isRecord } from '@/app/core/common/json'
import { findAddress } from '@/app/ui/map/mapAddress'
import type { Point } from '@/app/ui/map/mapPoint'
import { convertPoint } from '@/app/ui/map/mapRoute'
import { contentOf, TICKET_LOG_ADD, type QueuedOperation } from './queuedOperation'

/**
 * A new log that knows where it was written gets that place's address, as the service wants it. One
 * for which there is none goes without.
 */
export async function queuedAddress(row: QueuedOperation): Promise<QueuedOperation> {
  const log = row.operation_type === TICKET_LOG_ADD ? contentOf(row) : {}
  if (!isRecord(log.gps) || log.amap) return row
  try {
    const point = await convertPoint(log.gps as Point)
    const { address: Location } = await findAddress(point)
    const amap = { Location, Lat: point.latitude, Lng: point.longitude }
    return { ...row, new_content: JSON.stringify({ ...log, amap }) }
  } catch (error) {
    console.warn('A log goes without its address.', error)
    return row
  }
}
