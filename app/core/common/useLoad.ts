import { useMemo } from 'react'
import type { ApiCallAction } from './actions'
import { useAppDispatch } from './store'
import { useAnswer, type Answer } from './useAnswer'

/**
 * Asks for what a slice holds as soon as the screen opens. `data` is what the slice holds now. The
 * call comes from `useMemo`: a new one is a new question; with null there is nothing to ask yet.
 */
export function useLoad<T = undefined>(call: ApiCallAction | null, data?: T): Answer<T> {
  const dispatch = useAppDispatch()
  const ask = useMemo(() => {
    if (!call) return null
    return async () => {
      if (!(await dispatch(call))) throw new Error('The store got no answer.')
    }
  }, [dispatch, call])
  return { ...useAnswer(ask), data }
}
