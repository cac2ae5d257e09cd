import { useCallback } from 'react'
import { recordsOf } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { useAnswer } from '@/app/core/common/useAnswer'
import {
  inventoryService,
  type StatusRecord,
} from '@/modules/inventory-ticket/service/inventoryService'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { Badge } from '@/modules/ticket-kit/list/Badge'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'

/** By the ledger's `deviceStatus`. */
const STATUSES = [
  ['lang_scan_result_page_status_tag1', 'brand'],
  ['lang_scan_result_page_status_tag2', 'error'],
  ['lang_scan_result_page_status_tag3', 'plain'],
  ['lang_scan_result_page_status_tag4', 'info'],
  ['lang_scan_result_page_status_tag5', 'warning'],
  ['lang_scan_result_page_status_tag6', 'error'],
] as const
const UNKNOWN = ['lang_scan_result_label7', 'plain'] as const

/** What the ledger says of a device now. */
export function DeviceStatus({ deviceId }: { readonly deviceId: string }) {
  const ask = useCallback(
    async () => recordsOf<StatusRecord>(dataOf(await inventoryService.deviceStatus(deviceId))),
    [deviceId],
  )
  const { data } = useAnswer(ask)
  const status = data?.findLast(device => sameId(device.deviceId, deviceId))?.deviceStatus
  const [text, tone] = STATUSES[status ?? -1] ?? UNKNOWN
  return <Badge text={localStr(text)} tone={tone} />
}
