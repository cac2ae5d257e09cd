import { useMemo } from 'react'
import type { Id } from '@/app/core/common/id'
import { useAnswer, type Answer, type Show } from '@/app/core/common/useAnswer'

/** What a bill offers to choose from, by the substation, customer or bill that it belongs to. */
export function useListFor<T>(
  load: (id: Id, show: Show<T>) => Promise<T>,
  id: Id | null | undefined,
): Answer<T> {
  const ask = useMemo(
    () => (id === null || id === undefined ? null : (show: Show<T>) => load(id, show)),
    [load, id],
  )
  return useAnswer(ask)
}
