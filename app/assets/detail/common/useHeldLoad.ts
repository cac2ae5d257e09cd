import { useCallback, useEffect, useEffectEvent, useRef } from 'react'
import type { ApiCallAction } from '@/app/core/common/actions'
import type { Held } from '@/app/core/common/heldRecord'
import { useAppDispatch } from '@/app/core/common/store'
import { useFreshness } from '@/app/core/session/useFreshness'
import { useScene } from '@/app/ui/scene/scene'
import { isOnTop } from '@/app/ui/scene/useHandOver'

/**
 * Loads what a screen is about, and keeps it true. The store holds one record of a kind: while a screen
 * above this one shows another, nothing is loaded here, and it comes back with the screen. `load` comes
 * from `useCallback`; `status` is that of the held record.
 */
export function useHeldLoad(
  load: () => ApiCallAction,
  status: Held<unknown>['status'],
): () => Promise<void> {
  const dispatch = useAppDispatch()
  const { navigation } = useScene()
  const isOld = useRef(false)
  const isAsking = useRef(false)
  const reload = useCallback(async () => {
    isOld.current = false
    isAsking.current = true
    await dispatch({ ...load(), isQuiet: 'whenLost' })
    isAsking.current = false
  }, [dispatch, load])

  useEffect(() => void reload(), [reload])
  useFreshness(() => {
    if (isOnTop(navigation)) void reload()
    else isOld.current = true
  })
  const comeBack = useEffectEvent(() => {
    if (isOld.current || (status === 'idle' && !isAsking.current)) void reload()
  })
  useEffect(() => navigation.addListener?.('focus', () => comeBack()), [navigation])
  return reload
}
