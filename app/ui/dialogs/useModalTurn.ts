import { useEffect, useId } from 'react'
import { useWatched, watched } from '@/app/core/common/watched'
import { opensOneModalOnly } from '@/platform/modals'

type Place = { readonly id: string; readonly isLeaving: boolean }

/** The modals that are open or want to be, the oldest first. */
const line = watched<readonly Place[]>([])

/** Somewhat more than the system's animation takes. */
const LEAVE_MS = 600

/** For the phone's own screens: it drops its camera too while a modal is leaving. */
export const modalHasLeft = () =>
  new Promise<void>(resolve => {
    const follow = () => {
      if (line.get()[0]?.isLeaving) return
      stop()
      resolve()
    }
    const stop = line.subscribe(follow)
    follow()
  })

/** Whether a modal may show now. Where the phone opens only one, the next waits until it has left. */
export function useModalTurn(isWanted: boolean): boolean {
  const id = useId()
  const [first] = useWatched(line)

  useEffect(() => {
    if (!isWanted || !opensOneModalOnly) return
    let place: Place = { id, isLeaving: false }
    line.set([...line.get(), place])
    return () => {
      const staying = line.get().filter(other => other !== place)
      // One that never came has nothing to leave.
      if (line.get()[0] !== place) return line.set(staying)
      place = { id, isLeaving: true }
      line.set([place, ...staying])
      setTimeout(() => line.set(line.get().filter(other => other !== place)), LEAVE_MS)
    }
  }, [id, isWanted])

  return isWanted && (!opensOneModalOnly || !first || (first.id === id && !first.isLeaving))
}
