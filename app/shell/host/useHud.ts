import { useEffect, useMemo, useRef, useState } from 'react'
import { Animated, Easing } from 'react-native'
import type { HudKind } from '@/app/ui/scene/scene'
import { announce } from '@/platform/announce'
import { useNativeDriver } from '@/platform/nativeDriver'
import { hudContent, spokenText, type HudContent } from './hudKinds'

const FADE = 700
const TURN = 800

/** What the HUD shows, null while it is hidden, and how it fades and turns. */
export function useHud() {
  const [content, setContent] = useState<HudContent | null>(null)
  const [isLeaving, setLeaving] = useState(false)
  const [opacity] = useState(() => new Animated.Value(0))
  const [turn] = useState(() => new Animated.Value(0))
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const isTurning = content?.icon === 'icon_sync'
  useEffect(() => {
    if (!isTurning) return
    turn.setValue(0)
    const timing = { toValue: 1, duration: TURN, easing: Easing.linear, useNativeDriver }
    const turning = Animated.loop(Animated.timing(turn, timing))
    turning.start()
    return () => turning.stop()
  }, [isTurning, turn])

  useEffect(() => () => clearTimeout(timer.current), [])

  const actions = useMemo(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: FADE, useNativeDriver })

    // A show that comes while the HUD fades out ends that fade unfinished.
    const hideHud = () => {
      setLeaving(true)
      fadeTo(0).start(({ finished }) => finished && setContent(null))
    }

    const showSpinner = (kind?: HudKind) => {
      const next = hudContent(kind)
      // The timer of an earlier show would hide this one.
      clearTimeout(timer.current)
      if (next.hidesItself) timer.current = setTimeout(hideHud, 3 * FADE)
      setLeaving(false)
      setContent(next)
      announce(spokenText(next))
      fadeTo(1).start()
    }
    return { showSpinner, hideHud }
  }, [opacity])

  return { content, isLeaving, opacity, turn, ...actions }
}
