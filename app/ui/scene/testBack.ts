import type { BackListener } from '@/platform/back'

export const backListeners: BackListener[] = []

/** For tests, in the place of `@/platform/back`: a back button that `pressBack` presses. */
export function addBackListener(listener: BackListener): () => void {
  backListeners.push(listener)
  return () => void backListeners.splice(backListeners.indexOf(listener), 1)
}

/** The platform asks the newest first and stops at the first that takes the press. */
export const pressBack = (): boolean => [...backListeners].reverse().some(listener => listener())
