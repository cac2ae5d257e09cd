import { useEffect, useEffectEvent } from 'react'
import { addBackListener } from '@/platform/back'

/** While active, the back button is ours and goes no further, whether we act on it or not. */
export function useBackPress(isActive: boolean, onPress: (() => void) | undefined): void {
  const press = useEffectEvent(() => {
    onPress?.()
    return true
  })
  useEffect(() => (isActive ? addBackListener(() => press()) : undefined), [isActive])
}
