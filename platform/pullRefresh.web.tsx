/*
 * Wraps the scroll view in a box and lays a spinner over it while a refresh runs. Listeners
 * attached to the box at mounting compare where a finger or mouse goes down with where it comes
 * up, and ask for a refresh when the way down was long enough.
 */
import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react'
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type RefreshControlProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { usePull } from './usePull'

const PULL = 60

/** The scroll view hands itself over as the child, and its style, as it does on Android. */
type Props = RefreshControlProps & { children?: ReactNode; style?: StyleProp<ViewStyle> }

export function PullRefresh({ enabled = true, ...props }: Props) {
  const box = useRef<View>(null)
  const pull = usePull(props.refreshing, props.onRefresh)
  const pulled = useEffectEvent(() => {
    if (enabled) pull.onRefresh()
  })

  // The listeners are attached once; the effect event still sees the latest `enabled` and
  // `onRefresh` when a pull ends.
  useEffect(() => watchPull(box.current as unknown as HTMLElement, () => pulled()), [])

  return (
    <View ref={box} style={props.style}>
      {props.children}
      {pull.refreshing && (
        <View style={styles.indicator}>
          <ActivityIndicator color={props.tintColor ?? undefined} />
        </View>
      )}
    </View>
  )
}

/** Calls when the finger, or the mouse, has pulled down what stands at its top. */
function watchPull(box: HTMLElement, onPull: () => void): () => void {
  let from: number | null = null
  const start = (target: EventTarget | null, y: number) => {
    from = isAtTop(target as Element | null, box) ? y : null
  }
  const end = (y: number) => {
    // Pressed at 100, a release at 160 counts and one at 159 does not. A press on scrolled content
    // left null here.
    if (from !== null && y - from >= PULL) onPull()
    from = null
  }
  const watching = new AbortController()
  const { signal } = watching
  const passive = { signal, passive: true }
  box.addEventListener('touchstart', e => start(e.target, e.touches[0]!.clientY), passive)
  box.addEventListener('touchend', e => end(e.changedTouches[0]!.clientY), passive)
  box.addEventListener('mousedown', e => start(e.target, e.clientY), { signal })
  // On the window, since the mouse may be let go outside the box.
  window.addEventListener('mouseup', e => end(e.clientY), { signal })
  return () => watching.abort()
}

function isAtTop(element: Element | null, box: Element): boolean {
  // One scrolled element on the way up to the box is enough: there the same movement scrolls back.
  for (let each = element; each && each !== box; each = each.parentElement) {
    if (each.scrollTop > 0) return false
  }
  return true
}

const styles = StyleSheet.create({
  indicator: { position: 'absolute', top: 12, left: 0, right: 0, pointerEvents: 'none' },
})
