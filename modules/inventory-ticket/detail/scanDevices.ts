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

/**
 * Scans one device after the other. `open` answers whether the device belongs here; its page then
 * lies over the scanner.
 */
export function scanDevices(navigation: Navigation, open: (deviceId: Id) => boolean): void {
  let isAsking = false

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
      if (isAsking) return true
      const id = deviceOfCode(code)
      if (id === undefined) {
        refuse(
          localStr('lang_scan_page_alert_error_title'),
          localStr('lang_scan_page_alert_error_content'),
        )
        return false
      }
      const isOpened = open(id)
      if (!isOpened) refuse(localStr('lang_ticket_detail_not_include_device'))
      return isOpened
    },
  })
}
