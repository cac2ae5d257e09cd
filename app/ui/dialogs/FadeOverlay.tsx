import { useEffect, useState, type ReactNode } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { useEdges } from '@/platform/edges'
import { useNativeDriver } from '@/platform/nativeDriver'

const FADE_MS = 300
export const DIM = '#00000066'

type Props = { readonly visible: boolean; readonly children?: ReactNode }

/** Dims its parent. While hidden it lets touches through to what lies below. */
export function FadeOverlay({ visible, children }: Props) {
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const toValue = visible ? 1 : 0
    Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver }).start()
  }, [opacity, visible])

  // Up to the sides of the window, which a screen keeps clear of.
  const { left, right } = useEdges()
  const sides = { left: -left, right: -right }
  return (
    <Animated.View
      style={[styles.layer, sides, { opacity, pointerEvents: visible ? 'auto' : 'none' }]}
    >
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    height: '100%',
    zIndex: 999,
    backgroundColor: DIM,
  },
})
