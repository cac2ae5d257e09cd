import { useEffect, useState } from 'react'
import { appInfo } from '@/app/core/session/appInfo'
import { secureStore } from '@/app/core/session/secureStore'

/** Whether the user agrees to the terms: as this phone remembers it, and as the box says now. */
export function useConsent() {
  // The start has looked already: the question comes with the form, which need not be drawn twice.
  const [isTicked, setTicked] = useState(() => secureStore.heldPrivacyState() === true)
  const [isAsking, setAsking] = useState(() => secureStore.heldPrivacyState() === false)

  useEffect(() => {
    // An answer that comes after the user's own would undo it.
    if (secureStore.heldPrivacyState() !== undefined) return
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
