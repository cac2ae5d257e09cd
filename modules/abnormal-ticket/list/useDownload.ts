import { useRef } from 'react'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { localFormatStr, localStr } from '@/modules/abnormal-ticket/texts/texts'
import { downloadDay } from '@/modules/abnormal-ticket/work/downloadDay'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from '@/app/ui/scene/scene'

function outcomeOf(leftOut = 0): string {
  const done = localStr('lang_offline_download_complete')
  return leftOut > 0 ? `${done}\n${localFormatStr('app_only_online', leftOut)}` : done
}

/** Takes a day's tickets to this phone, and says how it went. */
export function useDownload(
  day: string,
  locationOf: (ticket: AbnormalTicket) => string | undefined,
): () => void {
  const { showSpinner, hideHud } = useScene()
  const isRunning = useRef(false)

  return async () => {
    if (isRunning.current) return
    isRunning.current = true
    showSpinner()
    const { code, msg, data } = await downloadDay(day, locationOf)
    hideHud()
    isRunning.current = false
    const text = code === '0' ? outcomeOf(data?.leftOut) : msg
    modalAlert.alert(localStr('lang_alert_title'), text ?? localStr('lang_network_error'))
  }
}
