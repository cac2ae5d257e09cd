import type { PushListeners } from './notifications'

export type { PushListeners, PushMessage } from './notifications'

// Nobody sends notifications to the browser form.
export const watchNotifications = (_listeners: PushListeners) => () => {}
