import type { Thunk } from '@/app/core/common/store'
import { secureStore } from './secureStore'

/** Reads the clipboard; the boot slice decides whether it holds a notice. */
export const detectClipboard = (): Thunk => dispatch =>
  secureStore.getClipboardContent(content =>
    dispatch({ type: 'LOAD_CLIPBOARD', content: content ?? '' }),
  )

/** Clears the phone's clipboard at once, and with the action the notice that came from it. */
export function emptyClipboard() {
  void secureStore.emptyClipboardContent()
  return { type: 'RESET_CLIPBOARD' }
}
