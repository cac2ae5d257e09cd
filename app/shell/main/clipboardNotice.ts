import type { BootState } from '@/app/core/session/bootSlice'
import { emptyClipboard } from '@/app/core/session/clipboardActions'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { afterInteractions } from '@/platform/afterInteractions'
import type { Frame } from './frame'
import { gotoAlarmDetail, gotoTicketDetail } from './openers'

/** Shows the notice that the user has copied, and opens what it is about; either answer clears it. */
export function offerNotice(frame: Frame, { itemType, itemId, content }: BootState): void {
  if (!itemType || !itemId) return
  const { navigation, dispatch } = frame
  const open = () => {
    dispatch(emptyClipboard())
    if (itemType === 'alarm') gotoAlarmDetail(navigation, { alarmId: itemId, fromHex: true })
    else gotoTicketDetail(navigation, { ticketId: itemId, fromHex: true })
  }
  const buttons = [
    { text: '取消', onPress: () => void dispatch(emptyClipboard()) },
    { text: '立即查看', onPress: open },
  ]
  afterInteractions(() =>
    frame.selectTab(itemType, () =>
      modalAlert.alert('', content ?? '', buttons, { cancelable: false }),
    ),
  )
}
