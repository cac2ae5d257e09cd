import { useEffect, useEffectEvent } from 'react'
import { useTrackedPage } from '@/app/core/common/useTrackedPage'
import { addBackListener } from '@/platform/back'
import type { Navigation } from './scene'

type Leaving = Pick<Navigation, 'pop'>

/** What removes the listeners of a route id, the newest last: two open screens can share an id. */
const held = new Map<string, (() => void)[]>()

/** The phone's back button acts on the screen that registered last, and on no other. */
export const backHandler = {
  init(navigation: Leaving | null | undefined, routeId: string, onBack?: () => void): void {
    const remove = addBackListener(() => {
      if (navigation && onBack) onBack()
      else navigation?.pop()
      return true
    })
    held.set(routeId, [...(held.get(routeId) ?? []), remove])
  },

  destroy(routeId: string): void {
    held.get(routeId)?.pop()?.()
  },
}

/** Registers a screen while it is open: page tracking, and the back button, which pops it. */
export function useScreenLife(navigation: Leaving, routeId: string, onBack?: () => void): void {
  const leave = useEffectEvent(() => {
    if (onBack) onBack()
    else navigation.pop()
  })

  useTrackedPage(routeId)
  // Registering again on a later drawing would put this screen above the ones opened since.
  useEffect(() => {
    backHandler.init({ pop: () => leave() }, routeId)
    return () => backHandler.destroy(routeId)
  }, [routeId])
}
