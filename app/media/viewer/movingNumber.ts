import { Animated, Easing } from 'react-native'
import { useNativeDriver } from '@/platform/nativeDriver'
import { within } from './zoomRules'

const easing = Easing.out(Easing.cubic)

/**
 * An animated number that can be caught on its way. The phone itself moves it and tells its place
 * only later, so the place is worked out from the time.
 */
export function createMovingNumber(start: number) {
  const value = new Animated.Value(start, { useNativeDriver })
  let way = { from: start, to: start, begun: 0, time: 1 }
  let caught = start

  const now = (): number => {
    const part = within((Date.now() - way.begun) / way.time, 0, 1)
    return part < 1 ? way.from + (way.to - way.from) * easing(part) : way.to
  }

  function set(next: number): void {
    way = { from: next, to: next, begun: 0, time: 1 }
    value.setValue(next)
  }

  return {
    /** For the styles of animated views. */
    value,
    now,
    /** Where it stands, or is on its way to. */
    goal: () => way.to,
    set,
    catch(): void {
      caught = now()
      set(caught)
    },
    sinceCaught: () => now() - caught,
    moveTo(goal: number, time: number, onRest?: () => void): void {
      way = { from: now(), to: goal, begun: Date.now(), time }
      Animated.timing(value, { toValue: goal, duration: time, easing, useNativeDriver }).start(
        ({ finished }) => {
          if (finished) onRest?.()
        },
      )
    },
  }
}
