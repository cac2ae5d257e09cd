import { useEffect, useEffectEvent, type RefObject } from 'react'
import type { View } from 'react-native'
import type { WheelAndKeys } from './wheelAndKeys'

/** A mouse reports whole notches, a trackpad (as "ctrl" and wheel) the small steps of a pinch. */
const NOTCH = 0.002
const PINCH = 0.01

const STEPS: Readonly<Record<string, 1 | -1>> = { ArrowLeft: -1, ArrowRight: 1 }

/** Zooms an area that is handled by its own gestures, and turns its pages. */
export function useWheelAndKeys(area: RefObject<View | null>, act: WheelAndKeys): void {
  const turn = useEffectEvent((event: WheelEvent) => {
    const { left, top } = (event.currentTarget as HTMLElement).getBoundingClientRect()
    const factor = Math.exp(-event.deltaY * (event.ctrlKey ? PINCH : NOTCH))
    act.onWheel(factor, { x: event.clientX - left, y: event.clientY - top })
  })
  const press = useEffectEvent(({ key }: KeyboardEvent) => {
    const step = STEPS[key]
    if (step) act.onArrow?.(step)
  })

  useEffect(() => {
    const node = area.current as unknown as HTMLElement | null
    if (!node) return
    // Or else the browser scrolls, zooms the page, or selects what the pointer passes.
    Object.assign(node.style, { touchAction: 'none', userSelect: 'none' })
    const onWheel = (event: WheelEvent) => {
      event.preventDefault()
      turn(event)
    }
    const onKey = (event: KeyboardEvent) => press(event)
    node.addEventListener('wheel', onWheel, { passive: false })
    window.addEventListener('keydown', onKey)
    return () => {
      node.removeEventListener('wheel', onWheel)
      window.removeEventListener('keydown', onKey)
    }
  }, [area])
}
