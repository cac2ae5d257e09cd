import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { selectNotice } from '@/app/core/session/bootSlice'
import type { PushMessage } from '@/platform/notifications'
import { offerNotice } from './clipboardNotice'
import { handleOpenURL } from './deepLinks'
import type { Frame } from './frame'
import { onPushOpened } from './noticeRouting'
import { gotoAlarmDetail, gotoTicketDetail } from './openers'
import { pushNotification } from './pushNotification'
import { takeNotices } from './takeNotices'
import { takeLinks } from './tappedLink'

/** Leads from links, push notifications and the copied notice to the screens they are about. */
export function useNotices(frame: Frame): void {
  const notice = useSelector(selectNotice)

  useEffect(() => {
    const { navigation } = frame
    const ends = [
      takeNotices('ticket', ticketId => gotoTicketDetail(navigation, { ticketId })),
      takeNotices('alarm', alarmId => gotoAlarmDetail(navigation, { alarmId })),
      takeLinks(address => handleOpenURL(frame, address)),
    ]
    const onPush = (data: PushMessage['data']) => onPushOpened(frame, data)
    pushNotification.addEventListener(onPush)
    return () => {
      pushNotification.removeEventListener(onPush)
      ends.forEach(end => end())
    }
  }, [frame])

  useEffect(() => offerNotice(frame, notice), [frame, notice])
}
