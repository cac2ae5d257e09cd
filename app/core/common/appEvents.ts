import type { Id } from './id'

/** The app-wide events and what each carries. */
type AppEvents = {
  agreePrivacy: void
  User_Select_Partner: { readonly passCustomerId: Id }
  showDrawer: void
  hideDrawer: void
  alarmFilterOpen: boolean
  ticketFilterOpen: boolean
  resetTicketListOperator: void
  resetAlarmOperator: void
  actionSheetItemClick: unknown
  /** What the ticket modules speak from now on; "" leaves it to the device. */
  language_changed: 'zh' | 'en' | ''
  /** The user or the sync has changed something at the service: lists that show it are out of date. */
  dataChanged: void
  /** The service no longer knows the session that this phone works with. */
  sessionEnded: void
  notificateAlarmUpdate: void
  notificateTicketUpdate: void
  TICKET_ABNORMAL_INIT_OK: void
  TICKET_INVENTORY_INIT_OK: void
}

type Listener = (payload: never) => void
const listeners = new Map<keyof AppEvents, Set<Listener>>()

/** Answers the function that ends the subscription. */
export function onAppEvent<K extends keyof AppEvents>(
  name: K,
  listener: (payload: AppEvents[K]) => void,
): () => void {
  const held = listeners.get(name) ?? new Set()
  listeners.set(name, held.add(listener))
  return () => void held.delete(listener)
}

export function emitAppEvent<K extends keyof AppEvents>(
  name: K,
  ...[payload]: AppEvents[K] extends void ? [] : [AppEvents[K]]
): void {
  // A listener may end its own subscription, or another's, while it is called.
  for (const listener of listeners.get(name) ?? []) listener(payload as never)
}
