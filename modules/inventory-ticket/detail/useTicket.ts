import { useCallback, useMemo } from 'react'
import { recordsOf } from '@/app/core/common/actions'
import { useAnswer } from '@/app/core/common/useAnswer'
import {
  withDevices,
  withRecords,
  type DeviceRecord,
} from '@/modules/inventory-ticket/records/assets'
import { inventoryService } from '@/modules/inventory-ticket/service/inventoryService'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'

/** A stocktaking, with what the ledger says of its devices as soon as that has come. */
export function useTicket(ticketId: string) {
  const ask = useCallback(async () => {
    const ticket = dataOf(await inventoryService.detail(ticketId))
    return ticket && withRecords(ticket)
  }, [ticketId])
  const { data, status, error, reload } = useAnswer(ask)

  const ids = data?.assets?.map(({ assetId }) => assetId).join(',') ?? ''
  const askDevices = useMemo(
    () =>
      ids ? async () => recordsOf<DeviceRecord>(dataOf(await inventoryService.devices(ids))) : null,
    [ids],
  )
  const { data: devices } = useAnswer(askDevices)
  const ticket = useMemo(
    () => data && { ...data, assets: withDevices(data.assets ?? [], devices) },
    [data, devices],
  )
  return { ticket, status, failure: (error as ApiResult | undefined)?.msg, reload }
}

export type ShownTicket = ReturnType<typeof useTicket>
