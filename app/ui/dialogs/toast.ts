import { AccessibilityInfo } from 'react-native'
import { watched } from '@/app/core/common/watched'

export type ToastKind = 'loading' | 'info' | 'tip' | 'success' | 'error'

export type OpenToast = {
  readonly id: number
  readonly kind: ToastKind
  readonly text: string
  /** While it shows, touches don't reach the app. */
  readonly isMasked: boolean
  readonly isLeaving: boolean
  readonly onClose?: () => void
}

/** Meant to be this short. */
const DEFAULT_SECONDS = 0.3
export const LEAVE_MS = 200

export const openToasts = watched<readonly OpenToast[]>([])
let lastId = 0

const remove = (id: number) => openToasts.set(openToasts.get().filter(toast => toast.id !== id))

function close(id: number) {
  const closing = openToasts.get().find(toast => toast.id === id)
  if (!closing) return
  openToasts.set(
    openToasts.get().map(toast => (toast === closing ? { ...toast, isLeaving: true } : toast)),
  )
  setTimeout(remove, LEAVE_MS, id)
  closing.onClose?.()
}

/** Removes notices at once, and calls their `onClose`: a screen may wait for it. */
function drop(isDropped: (toast: OpenToast) => boolean) {
  const open = openToasts.get()
  const dropped = open.filter(isDropped)
  if (dropped.length === 0) return
  openToasts.set(open.filter(toast => !dropped.includes(toast)))
  dropped.forEach(({ isLeaving, onClose }) => !isLeaving && onClose?.())
}

function show(kind: ToastKind, text: string, isMasked = false, onClose?: () => void): number {
  // A notice replaces the last one: several would cover the screen, and jump when one has faded.
  drop(toast => toast.isLeaving || (kind !== 'loading' && toast.kind !== 'loading'))
  const id = ++lastId
  openToasts.set([...openToasts.get(), { id, kind, text, isMasked, isLeaving: false, onClose }])
  // Spoken here alone: most notices are gone before a phone reads what has appeared.
  if (text) AccessibilityInfo.announceForAccessibility(text)
  return id
}

/** A duration is in seconds; without one, or with 0, the notice stays for a moment only. */
const notice =
  (kind: ToastKind) =>
  (text: string, onClose?: () => void, duration?: number, mask?: boolean): void => {
    setTimeout(close, (duration || DEFAULT_SECONDS) * 1000, show(kind, text, mask, onClose))
  }

/** Short notices over the app. A loading toast stays until `dismiss`, or the answered function. */
export const toast = {
  showLoading: (text?: string | null, mask?: boolean): (() => void) => {
    const id = show('loading', text ?? '加载中...', mask)
    return () => close(id)
  },
  showInfo: notice('info'),
  showTip: notice('tip'),
  showSuccess: notice('success'),
  showError: notice('error'),

  /** Removes every toast. */
  dismiss: (): void => drop(() => true),
}
