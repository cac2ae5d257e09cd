import { useEffect, useEffectEvent, useState } from 'react'
import { AppState } from 'react-native'
import { afterInteractions } from '@/platform/afterInteractions'
import { isGranted } from '@/platform/isGranted'
import { checkPermission, type Permission, type PermissionAnswer } from '@/platform/permissions'
import { askPermission } from './askPermission'

/**
 * Asks once, when the screen has come in; undefined until there is an answer. Who grants the
 * permission later, in the phone's settings, comes back to a screen that knows.
 */
export function usePermission(
  permission: Permission,
  onRefused: () => void,
): PermissionAnswer | undefined {
  const [answer, setAnswer] = useState<PermissionAnswer>()
  const refuse = useEffectEvent(onRefused)

  useEffect(() => {
    let isOpen = true
    const settle = (given: PermissionAnswer) => {
      if (!isOpen) return
      setAnswer(given)
      if (given === 'denied' || given === 'blocked') refuse()
    }
    afterInteractions(() => {
      if (!isOpen) return
      askPermission(permission).then(settle, error => {
        console.warn('The permission cannot be asked for.', error)
        settle('unavailable')
      })
    })
    return () => {
      isOpen = false
    }
  }, [permission])

  const mayChange = answer !== undefined && !isGranted(answer)
  useEffect(() => {
    if (!mayChange) return
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') checkPermission(permission).then(setAnswer, console.warn)
    })
    return () => subscription.remove()
  }, [permission, mayChange])

  return answer
}
