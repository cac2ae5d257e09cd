import type { Notification } from 'expo-notifications'
import { Platform } from 'react-native'
import { lateSubscription } from './lateSubscription'

export type PushMessage = {
  readonly text: string
  /** What the sender gave along; nothing in it is checked. */
  readonly data: Readonly<Record<string, unknown>>
}

export type PushListeners = {
  /** The user tapped the notification, maybe before the app ran. */
  readonly onOpened: (message: PushMessage) => void
  /** It came while the app was in front, where iPhones show nothing by themselves. */
  readonly onArrived: (message: PushMessage) => void
}

/** iPhones keep what comes straight from the push service apart from the content's own data. */
function messageOf({ request: { trigger, content } }: Notification): PushMessage {
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined
  return { text: content.body ?? '', data: payload ?? content.data ?? {} }
}

let lastOpened: string | undefined

async function subscribe({ onOpened, onArrived }: PushListeners): Promise<() => void> {
  const library = await import('expo-notifications')
  const open = (notification: Notification) => {
    // The phone keeps the last one, and reports the tap that started the app in both ways.
    library.clearLastNotificationResponse()
    if (notification.request.identifier === lastOpened) return
    lastOpened = notification.request.identifier
    onOpened(messageOf(notification))
  }
  const subscriptions = [
    library.addNotificationResponseReceivedListener(({ notification }) => open(notification)),
  ]
  if (Platform.OS === 'ios') {
    const arrive = (notification: Notification) => onArrived(messageOf(notification))
    subscriptions.push(library.addNotificationReceivedListener(arrive))
  } else {
    const show = { shouldShowBanner: true, shouldShowList: true, shouldPlaySound: true }
    const behaviour = { ...show, shouldSetBadge: false }
    library.setNotificationHandler({ handleNotification: async () => behaviour })
  }
  const openedBefore = library.getLastNotificationResponse()
  if (openedBefore) open(openedBefore.notification)
  return () => subscriptions.forEach(subscription => subscription.remove())
}

export const watchNotifications = (listeners: PushListeners): (() => void) =>
  lateSubscription(() => subscribe(listeners))
