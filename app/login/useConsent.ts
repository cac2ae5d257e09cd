import { useEffect, useState } from 'react'
import { appInfo } from '@/app/shell/session/appInfo'
import { secureStore } from '@/app/shell/session/secureStore'

/** Whether the user agrees to the terms: as this phone remembers it, and as the box says now. */
export function useConsent() {
  const [isTicked, setTicked] = useState(false)
  const [isAsking, setAsking] = useState(false)

  useEffect(() => {
    void secureStore.privacyState().then(hasAgreed => {
      setTicked(hasAgreed)
      setAsking(!hasAgreed)
    })
  }, [])

  return {
    isTicked,
    isAsking,
    toggle: () => setTicked(!isTicked),
    ask: () => setAsking(true),
    stopAsking: () => setAsking(false),
    agree() {
      appInfo.agreePrivacy()
      setTicked(true)
      setAsking(false)
    },
  }
}
