import { emitAppEvent } from '@/app/core/common/appEvents'

const EVENTS = {
  alarm: 'notificateAlarmUpdate',
  ticket: 'notificateTicketUpdate',
} as const

const PAUSE = 3000
const lastSent = { alarm: 0, ticket: 0 }

/** Tells the lists that there is news of the kind; a burst of notices counts as one. */
export function sendNotificateUpdate(kind: keyof typeof EVENTS): void {
  const now = Date.now()
  if (now - lastSent[kind] <= PAUSE) return
  lastSent[kind] = now
  emitAppEvent(EVENTS[kind])
}
