import { useBusy } from '@/app/core/common/useBusy'
import { reasonOf } from '@/app/core/common/reasonOf'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { localFormatStr, localStr } from '@/modules/abnormal-ticket/texts/texts'
import { downloadDay, type Downloaded } from '@/modules/abnormal-ticket/work/downloadDay'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from '@/app/ui/scene/scene'

function outcomeOf({ leftOut, missing }: Downloaded): string {
  const lines = [localStr('lang_offline_download_complete')]
  if (leftOut > 0) lines.push(localFormatStr('app_only_online', leftOut))
  if (missing > 0) lines.push(localFormatStr('app_files_missing', missing))
  return lines.join('\n')
}

/** Takes a day's tickets to this phone, and says how it went. */
export function useDownload(
  day: string,
  locationOf: (ticket: AbnormalTicket) => string | undefined,
) {
  const { showSpinner, hideHud } = useScene()
  const { running, run } = useBusy<'download'>()

  async function take(): Promise<void> {
    let isCovered = true
    const uncover = () => {
      // Only once: later, a spinner of somebody else may be showing.
      if (isCovered) hideHud()
      isCovered = false
    }
    showSpinner()
    const { data, ...result } = await downloadDay(day, locationOf, uncover)
    uncover()
    const text = data ? outcomeOf(data) : reasonOf(result) || localStr('lang_network_error')
    modalAlert.alert(localStr('lang_alert_title'), text)
  }
  return { isRunning: running !== null, download: () => void run('download', take) }
}
