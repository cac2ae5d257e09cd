import { useCallback, useEffect, useRef } from 'react'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { sameId } from '@/app/core/common/id'
import { toast } from '@/app/ui/dialogs/toast'
import type { Navigation } from '@/app/ui/scene/scene'
import { openCheck } from '@/modules/inventory-ticket/check/openCheck'
import { openDeviceForm } from '@/modules/inventory-ticket/device/openDeviceForm'
import { checkOf } from '@/modules/inventory-ticket/records/assets'
import { CHECK } from '@/modules/inventory-ticket/records/codes'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { scanDevices } from './scanDevices'

const NOTICE_SECONDS = 2

/** The ways from a stocktaking to the pages of its devices. */
export function useDevicePages(
  navigation: Navigation,
  ticket: InventoryTicket,
  reload: () => void,
) {
  const onSaved = useCallback(() => {
    reload()
    emitAppEvent('dataChanged')
  }, [reload])
  // The scanner stays open while the ticket changes.
  const latest = useRef(ticket)
  useEffect(() => {
    latest.current = ticket
  }, [ticket])

  const open = useCallback(
    (device: InventoryAsset) => {
      const inputs = { ticket: latest.current, device, onSaved }
      if (checkOf(device) === CHECK.gained) openDeviceForm(navigation, inputs)
      else openCheck(navigation, inputs)
    },
    [navigation, onSaved],
  )

  return {
    open,
    scan: () =>
      scanDevices(navigation, id => {
        const device = latest.current.assets?.find(({ assetId }) => sameId(assetId, id))
        if (device) open(device)
        return device !== undefined
      }),
    add() {
      if (ticket.extensionProperties?.objectName)
        return openDeviceForm(navigation, { ticket, onSaved })
      toast.showInfo(localStr('lang_ticekt_detail_info_exception'), undefined, NOTICE_SECONDS)
    },
  }
}
