import { useContext, useEffect, useEffectEvent, useRef } from 'react'
import { AppState } from 'react-native'
import { onAppEvent } from '@/app/core/common/appEvents'
import { PageIsShown } from '@/app/core/common/shownPage'
import { isConnected, onNetworkReport } from './reachability'

/** Several causes often come together, such as the app's return and that of the network. */
const ONE_CAUSE = 100

/**
 * When a list loads again: its tab is opened, the app comes to the front, the network is back, a sync
 * has sent something, or the user has changed something. A list that is out of sight waits until its
 * tab is opened. The first load is the list's own.
 */
export function useFreshness(reload: () => unknown): void {
  const isShown = useContext(PageIsShown)
  const wasShown = useRef(isShown)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const refresh = useEffectEvent(() => {
    if (!isShown) return
    clearTimeout(timer.current)
    timer.current = setTimeout(() => void reload(), ONE_CAUSE)
  })

  useEffect(() => {
    const isOpened = isShown && !wasShown.current
    wasShown.current = isShown
    if (isOpened) refresh()
  }, [isShown])

  useEffect(() => {
    let wasConnected = isConnected()
    const onFront = AppState.addEventListener('change', state => {
      if (state === 'active') refresh()
    })
    const ends = [
      () => onFront.remove(),
      onAppEvent('dataChanged', () => refresh()),
      onNetworkReport(() => {
        const isBack = isConnected() && !wasConnected
        wasConnected = isConnected()
        if (isBack) refresh()
      }),
      () => clearTimeout(timer.current),
    ]
    return () => ends.forEach(end => end())
  }, [])
}

/** For what only the service has: without a network it stays as it is, and nobody hears of a failure. */
export const useOnlineFreshness = (reload: () => unknown): void =>
  useFreshness(() => isConnected() && reload())
