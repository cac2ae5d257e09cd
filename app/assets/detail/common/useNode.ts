import { useCallback, useMemo } from 'react'
import type { ApiCallAction } from '@/app/core/common/actions'
import type { Held } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import type { Answer } from '@/app/core/common/useAnswer'
import { useHeldLoad } from './useHeldLoad'

/** The node that a screen is about, as the store holds it. */
export function useNode<R>(load: (id: Id) => ApiCallAction, id: Id, held: Held<R>): Answer<R> {
  const { status, record: data } = held
  const reload = useHeldLoad(
    useCallback(() => load(id), [load, id]),
    status,
  )
  return useMemo(() => {
    // An answer without the node offers a retry, too.
    const shown = status === 'ready' && data === undefined ? 'failed' : status
    return { status: shown === 'idle' ? 'loading' : shown, data, reload }
  }, [status, data, reload])
}
