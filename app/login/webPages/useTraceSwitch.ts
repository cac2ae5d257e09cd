import { useEffect, useState, type RefObject } from 'react'
import { appInfo } from '@/app/core/session/appInfo'
import type { WebPageHandle } from '@/platform/webPage'
import { SWITCH_TAPPED, traceSwitchScript } from './traceSwitch'

/** Lets the user switch the usage analytics on and off at the end of the page. */
export function useTraceSwitch(page: RefObject<WebPageHandle | null>, isShown = false) {
  const [isEnabled, setEnabled] = useState(false)

  useEffect(() => {
    if (!isShown) return
    let isOpen = true
    void appInfo.isTraceEnabled().then(stored => {
      if (isOpen) setEnabled(stored === 'true')
    })
    return () => {
      isOpen = false
    }
  }, [isShown])

  // The page follows the app's state, also where that was read after the page had loaded.
  useEffect(() => {
    if (isShown) page.current?.post(String(isEnabled))
  }, [page, isShown, isEnabled])

  return {
    addToPage: () => {
      if (isShown) page.current?.run(traceSwitchScript(isEnabled))
    },
    takeMessage: (text: string) => {
      if (!isShown || text !== SWITCH_TAPPED) return
      appInfo.enableTrace(!isEnabled)
      setEnabled(!isEnabled)
    },
  }
}
