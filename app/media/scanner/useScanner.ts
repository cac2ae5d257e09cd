import { useEffect, useState } from 'react'
import { useWatched } from '@/app/core/common/watched'
import type { Navigation } from '@/app/ui/scene/scene'
import { afterInteractions } from '@/platform/afterInteractions'
import { createScanner } from './scanner'

const isFocused = (navigation: Navigation) => navigation.isFocused?.() ?? true

/** Whether no screen covers this one. Changes after the transition, which a camera disturbs. */
function useIsInFront(navigation: Navigation): boolean {
  const [isInFront, setInFront] = useState(false)
  useEffect(() => {
    let isHere = true
    const follow = () => afterInteractions(() => isHere && setInFront(isFocused(navigation)))
    follow()
    const stopFocus = navigation.addListener?.('focus', follow)
    const stopBlur = navigation.addListener?.('blur', follow)
    return () => {
      isHere = false
      stopFocus?.()
      stopBlur?.()
    }
  }, [navigation])
  return isInFront
}

/** A scanner that works while its page is in front and may use the camera. */
export function useScanner(navigation: Navigation, isAllowed: boolean) {
  const [scanner] = useState(createScanner)
  const isInFront = useIsInFront(navigation)

  useEffect(() => {
    if (!isAllowed || !isInFront) return
    scanner.start()
    return scanner.cover
  }, [scanner, isAllowed, isInFront])
  useEffect(() => scanner.end, [scanner])

  return {
    ...useWatched(scanner.state),
    resume: scanner.resume,
    pause: scanner.pause,
    refuse: scanner.refuse,
    switchTorch: scanner.switchTorch,
    // The screen that a code has just opened may still be on its way in.
    takes: (code: string) => isFocused(navigation) && scanner.takes(code, Date.now()),
  }
}
