import { useCallback, useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { AppState } from 'react-native'
import { onAppEvent } from '@/app/core/common/appEvents'
import { PageIsShown } from '@/app/core/common/shownPage'
import type { Answer } from '@/app/core/common/useAnswer'
import { inTime } from '@/app/core/net/inTime'
import { useScene } from './scene'
import { isOnTop } from './useHandOver'

const PERIOD = 5000
/** A line can look alive and carry nothing: what is shown is old then. */
const PATIENCE = 10_000
/** Unanswered questions go on for minutes, and a phone that has several of them asks nothing else. */
const MOST_OPEN = 2

/** The page's tab is chosen, no other screen covers it, and the app is in front. */
function useIsSeen(): boolean {
  const { navigation } = useScene()
  const isShown = useContext(PageIsShown)
  const [isCovered, setCovered] = useState(() => !isOnTop(navigation))
  const [isInFront, setInFront] = useState(() => AppState.currentState !== 'background')

  useEffect(() => {
    const onFocus = navigation.addListener?.('focus', () => setCovered(false))
    const onBlur = navigation.addListener?.('blur', () => setCovered(true))
    const onFront = AppState.addEventListener('change', state => setInFront(state === 'active'))
    return () => {
      onFocus?.()
      onBlur?.()
      onFront.remove()
    }
  }, [navigation])
  return isShown && !isCovered && isInFront
}

/**
 * Keeps live values fresh while the user sees the page: asks at once, and again some time after each
 * answer. `ask` answers whether it succeeded; null asks nothing.
 */
export function usePolling(
  ask: (() => Promise<boolean>) | null,
): Pick<Answer<never>, 'status' | 'reload'> {
  const isActive = useIsSeen() && ask !== null
  const [status, setStatus] = useState<Answer<never>['status']>('loading')
  const [reloads, setReloads] = useState(0)
  const open = useRef(new Set<Promise<unknown>>())
  const askNow = useEffectEvent(() => {
    const answer = (async () => ask?.())().catch(() => false)
    open.current.add(answer)
    return answer.finally(() => open.current.delete(answer))
  })

  useEffect(() => {
    if (!isActive) return undefined
    let timer: ReturnType<typeof setTimeout> | undefined
    let isOver = false
    let hasSession = true
    const next = async () => {
      const isGood = await inTime(askNow(), PATIENCE).catch(() => false)
      if (isOver) return
      setStatus(isGood ? 'ready' : 'failed')
      if (!isGood && open.current.size >= MOST_OPEN) await Promise.race(open.current)
      if (isOver) return
      if (hasSession) timer = setTimeout(() => void next(), PERIOD)
    }
    void next()
    // The login covers the page. When it closes, the page is shown again, and the polling goes on.
    const stopListening = onAppEvent('sessionEnded', () => {
      hasSession = false
      clearTimeout(timer)
    })
    return () => {
      isOver = true
      clearTimeout(timer)
      stopListening()
    }
  }, [isActive, reloads])

  const reload = useCallback(async () => {
    setStatus('loading')
    setReloads(count => count + 1)
  }, [])
  return { status, reload }
}
