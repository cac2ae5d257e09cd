import { hasUnsavedWork } from '@/app/ui/scene/unsavedWork'
import type { PushMessage } from '@/platform/notifications'
import type { Frame } from './frame'
import { gotoCommandBillDetail, gotoJobBillDetail, gotoTicketDetail } from './openers'
import { pushNotification } from './pushNotification'
import type { TabType } from './tabs'

/** What an opened notification or link asks for. */
type NotificationTarget = { readonly PushInfoType: string; readonly InfoKey: string }

type Road = {
  readonly tab: TabType
  readonly open: (navigation: Frame['navigation'], id: string) => void
}

const ROADS = new Map<string, Road>([
  ['job_bill', { tab: 'alarm', open: gotoJobBillDetail }],
  ['command_bill', { tab: 'alarm', open: gotoCommandBillDetail }],
  [
    'ticket',
    { tab: 'ticket', open: (navigation, ticketId) => gotoTicketDetail(navigation, { ticketId }) },
  ],
])

const REPEATED_TAP = 1500
const POP_TIME = 200

let lastOpened = 0

export function handleNotification(frame: Frame, target: NotificationTarget): void {
  const road = ROADS.get(target.PushInfoType)
  if (!road) return
  frame.selectTab(road.tab, () => {
    if (target.InfoKey) road.open(frame.navigation, target.InfoKey)
  })
}

/** Opens the target from wherever the user is; another one within `pause` (ms) is ignored. */
export function onNotificationOpened(
  frame: Frame,
  target: NotificationTarget,
  pause = REPEATED_TAP,
): void {
  const now = Date.now()
  if (now - lastOpened <= pause) return
  lastOpened = now
  const staysOpen = !frame.navigation.canGoBack() || hasUnsavedWork()
  if (staysOpen) return handleNotification(frame, target)
  frame.navigation.popToTop()
  setTimeout(handleNotification, POP_TIME, frame, target)
}

const TABS_OF_KEYS = new Map<unknown, TabType>([
  ['Ticket', 'ticket'],
  ['Alarm', 'alarm'],
])

/** Kinds and ids are texts or numbers; anything else from outside counts as missing. */
const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''

function onNotification(frame: Frame, { Key, Value }: PushMessage['data']): void {
  const tab = TABS_OF_KEYS.get(Key)
  if (!tab) return
  const notice = { Key: String(Key), Value: textOf(Value) }
  frame.selectTab(tab, () => pushNotification.setNotification(notice))
}

/** A notification names a target, or carries a notice for one of the tabs. */
export function onPushOpened(frame: Frame, data: PushMessage['data']): void {
  const PushInfoType = textOf(data.PushInfoType)
  if (!PushInfoType) return onNotification(frame, data)
  onNotificationOpened(frame, { PushInfoType, InfoKey: textOf(data.InfoKey) })
}
