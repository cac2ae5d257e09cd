import { useEffect, useState, type ReactNode } from 'react'
import { Animated, Easing, StyleSheet } from 'react-native'
import { useNativeDriver } from '@/platform/nativeDriver'

const TURN_MS = 4000
const DEGREES = { inputRange: [0, 1], outputRange: ['0deg', '360deg'] }

/** Turns its content for as long as it is shown. */
export function SpinView({ children }: { readonly children: ReactNode }) {
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: TURN_MS,
        easing: Easing.linear,
        useNativeDriver,
        // Work that waits for animations to end must not wait for this one.
        isInteraction: false,
      }),
    )
    turning.start()
    return () => turning.stop()
  }, [turn])
  return (
    <Animated.View style={[styles.box, { transform: [{ rotate: turn.interpolate(DEGREES) }] }]}>
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } })
