import { pushNotification, type PushNotice } from './pushNotification'

/** Opens what each push notice of the kind is about, until the answer is called. */
export function takeNotices(key: 'ticket' | 'alarm', open: (id: string) => void): () => void {
  const take = (waiting?: PushNotice) => {
    // Asking for a notice about something else would throw it away.
    if (waiting && waiting.Key.toLowerCase() !== key) return
    const id = pushNotification.getData(key)
    if (!id) return
    pushNotification.resetData(key)
    pushNotification.register(key, take)
    open(String(id))
  }
  pushNotification.register(key, take)
  return () => pushNotification.unregister(key, take)
}
