import type { Id } from '@/app/core/common/id'
import { isRecord, parseJson } from '@/app/core/common/json'
import { openScanner } from '@/app/media/scanner/openScanner'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { Navigation } from '@/app/ui/scene/scene'
import { localStr } from '@/modules/inventory-ticket/texts/texts'

/** What a code says; undefined when it is not that of a device. */
export function deviceOfCode(code: string): Id | undefined {
  const label = parseJson(code)
  const id = isRecord(label) ? label.DeviceId : undefined
  return (typeof id === 'number' || typeof id === 'string') && id ? id : undefined
}

/** Whoever comes back from a device still points at its code (ms). */
const TIME_TO_TURN = 5000

/**
 * Scans one device after the other. `open` answers whether the device belongs here; its page then
 * lies over the scanner.
 */
export function scanDevices(navigation: Navigation, open: (deviceId: Id) => boolean): void {
  let isAsking = false
  let last: { id: Id; seenAgain?: number } | undefined

  const refuse = (title: string, message = '') => {
    isAsking = true
    const text = localStr('lang_scan_page_alert_error_button')
    modalAlert.alert(title, message, [{ text, onPress: () => (isAsking = false) }])
  }
  openScanner(navigation, 'scan_device', {
    scanTitle: localStr('lang_ticket_detail_scan_device'),
    scanText: '',
    pushToComponent: open,
    scanResult(code) {
      if (isAsking) return
      const id = deviceOfCode(code)
      if (id === undefined) {
        return refuse(
          localStr('lang_scan_page_alert_error_title'),
          localStr('lang_scan_page_alert_error_content'),
        )
      }
      if (last?.id === id) {
        last.seenAgain ??= Date.now()
        if (Date.now() - last.seenAgain < TIME_TO_TURN) return
      }
      if (open(id)) last = { id }
      else refuse(localStr('lang_ticket_detail_not_include_device'))
    },
  })
}
