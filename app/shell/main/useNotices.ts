import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { selectNotice } from '@/app/core/session/bootSlice'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { whenAnswered } from '@/app/ui/dialogs/modalAlert'
import type { PushMessage } from '@/platform/notifications'
import { offerNotice } from './clipboardNotice'
import { handleOpenURL } from './deepLinks'
import type { Frame } from './frame'
import { onPushOpened } from './noticeRouting'
import { gotoAlarmDetail, gotoTicketDetail } from './openers'
import { pushNotification } from './pushNotification'
import { takeNotices } from './takeNotices'
import { takeLinks } from './tappedLink'

let lastTap = 0

/**
 * Of several taps before the answer, the last one counts. A question may outlast the session of its
 * page: what waited for the answer must not cover the login.
 */
function openLater(open: () => void): void {
  const [tap, session] = [(lastTap += 1), sessionEpoch()]
  whenAnswered(() => tap === lastTap && session === sessionEpoch() && open())
}

/** Leads from links, push notifications and the copied notice to the screens they are about. */
export function useNotices(frame: Frame): void {
  const notice = useSelector(selectNotice)

  useEffect(() => {
    const { navigation } = frame
    const ends = [
      takeNotices('ticket', ticketId => gotoTicketDetail(navigation, { ticketId })),
      takeNotices('alarm', alarmId => gotoAlarmDetail(navigation, { alarmId })),
      takeLinks(address => openLater(() => handleOpenURL(frame, address))),
    ]
    const onPush = (data: PushMessage['data']) => openLater(() => onPushOpened(frame, data))
    pushNotification.addEventListener(onPush)
    return () => {
      pushNotification.removeEventListener(onPush)
      ends.forEach(end => end())
    }
  }, [frame])

  useEffect(() => offerNotice(frame, notice), [frame, notice])
}
