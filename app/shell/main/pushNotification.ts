import { systemAlert } from '@/platform/alerts'
import { watchNotifications, type PushMessage } from '@/platform/notifications'

/** What a push notification is about; handlers are found by the key in small letters. */
export type PushNotice = { readonly Key: string; readonly Value?: unknown }

type NoticeHandler = (notice?: PushNotice) => void
type PushHandler = (data: PushMessage['data']) => void

const TITLES = new Map<unknown, string>([
  ['Ticket', '您有一条新工单'],
  ['Alarm', '您有一条新设备报警'],
])

let pending: PushNotice | null = null
let listener: { readonly handler: PushHandler; readonly stop: () => void } | null = null
const handlers = new Map<string, NoticeHandler>()

const isAbout = (notice: PushNotice | null, key: string): notice is PushNotice =>
  notice?.Key.toLowerCase() === key

function ask({ text, data }: PushMessage, onYes: PushHandler) {
  const yes = { text: '是', onPress: () => onYes(data) }
  systemAlert(TITLES.get(data.Key) ?? '', `${text}\n是否查看？`, [{ text: '否' }, yes])
}

/**
 * Holds one notice until the part of the app that it concerns has taken it. While a new main frame
 * takes the place of an old one, both stand for a moment: the old one ends only what is its own.
 */
export const pushNotification = {
  setNotification(notice: PushNotice): void {
    pending = notice
    handlers.get(notice.Key.toLowerCase())?.()
  },

  /** A waiting notice goes to whoever registers, also when it is about something else. */
  register(key: string, handler: NoticeHandler): void {
    handlers.set(key, handler)
    if (pending) handler(pending)
  },

  unregister(key: string, handler: NoticeHandler): void {
    if (handlers.get(key) === handler) handlers.delete(key)
  },

  /** What the waiting notice carries. Asked for by the wrong key, the notice is given up. */
  getData(key: string): unknown {
    const value = isAbout(pending, key) ? pending.Value : null
    if (!value) pending = null
    return value || null
  },

  /** The notice is dealt with; its handler has to register again for the next one. */
  resetData(key: string): void {
    if (!isAbout(pending, key)) return
    pending = null
    handlers.delete(key)
  },

  /** Hands on each notification that the user opens, or wants to see while the app is in front. */
  addEventListener(handler: PushHandler): void {
    listener?.stop()
    const stop = watchNotifications({
      onOpened: ({ data }) => handler(data),
      onArrived: message => ask(message, handler),
    })
    listener = { handler, stop }
  },

  removeEventListener(handler: PushHandler): void {
    if (listener?.handler !== handler) return
    listener.stop()
    listener = null
  },
}
