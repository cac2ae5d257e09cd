import { useMemo } from 'react'
import type { ApiCallAction } from './actions'
import { useAppDispatch } from './store'
import { useAnswer } from './useAnswer'

/**
 * Asks for what a slice holds as soon as the screen opens, and says how that goes. The call comes
 * from `useMemo`: a new one is a new question; with null there is nothing to ask yet.
 */
export function useLoad(call: ApiCallAction | null) {
  const dispatch = useAppDispatch()
  const ask = useMemo(() => {
    if (!call) return null
    return async () => {
      if (!(await dispatch(call))) throw new Error('The store got no answer.')
    }
  }, [dispatch, call])
  const { status, reload } = useAnswer(ask)
  return { status, reload: () => void reload() }
}
