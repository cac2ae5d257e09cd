import { event } from '@/app/core/common/requests'
import type { Thunk } from '@/app/core/common/store'
import { secureStore } from './secureStore'

export const clipboardRead = event('LOAD_CLIPBOARD', (content: string) => ({ content }))
export const clipboardReset = event('RESET_CLIPBOARD')

/** Reads the clipboard; the boot slice decides whether it holds a notice. */
export const detectClipboard = (): Thunk => dispatch =>
  secureStore.getClipboardContent(content => dispatch(clipboardRead(content ?? '')))

/** Clears the phone's clipboard at once, and with the action the notice that came from it. */
export function emptyClipboard() {
  void secureStore.emptyClipboardContent()
  return clipboardReset()
}
