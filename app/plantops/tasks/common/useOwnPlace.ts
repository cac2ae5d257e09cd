import { useEffect, useEffectEvent, useState } from 'react'
import type { Event } from '@/app/core/common/requests'
import { useAppDispatch } from '@/app/core/common/store'

/** The screen that was opened last, by what clears its part of the store. */
const owners = new Map<string, object>()

/**
 * A screen clears its part of the store when it closes. One that opens while the one before still
 * slides away takes the part over, empty, and the earlier one leaves it alone. Answers whether the
 * screen still has it.
 */
export function useOwnPlace(clear: Event<[], unknown>): () => boolean {
  const dispatch = useAppDispatch()
  const [me] = useState(() => ({}))
  const empty = useEffectEvent(() => void dispatch(clear()))
  const { type } = clear
  useEffect(() => {
    if (owners.has(type)) empty()
    owners.set(type, me)
    return () => {
      if (owners.get(type) !== me) return
      owners.delete(type)
      empty()
    }
  }, [type, me])
  return () => owners.get(type) === me
}
