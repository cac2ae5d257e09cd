import { useEffect, useState } from 'react'
import { AppState } from 'react-native'
import { changeTheme } from '@/app/ui/theme/appTheme'
import { getColorScheme } from '@/platform/colorScheme'
import { osName } from '@/platform/deviceInfo'
import { hasPushedScreen } from './Screens'
import { isInTransition } from './transitionWatch'

const REBUILD_PAUSE = 100

function applyScheme() {
  changeTheme()
  return getColorScheme()
}

/**
 * Applies the system's colour scheme before anything is drawn. Android keeps it until the next start.
 * When an iPhone comes back under another one, the tree goes for a moment and is built again with the
 * new colours.
 */
export function useThemedTree(): boolean {
  const [isShown, setShown] = useState(true)
  const [firstScheme] = useState(applyScheme)

  useEffect(() => {
    if (osName !== 'ios') return
    let applied = firstScheme
    let rebuild: ReturnType<typeof setTimeout> | undefined
    const follow = () => {
      // An iPhone takes pictures of the app in both schemes while it lies in the background.
      if (AppState.currentState !== 'active' || getColorScheme() === applied) return
      // The rebuild would throw away the open screens, and what has been typed there.
      if (hasPushedScreen() || isInTransition.get()) return
      applied = applyScheme()
      setShown(false)
      clearTimeout(rebuild)
      rebuild = setTimeout(() => setShown(true), REBUILD_PAUSE)
    }
    const subscription = AppState.addEventListener('change', follow)
    const stop = isInTransition.subscribe(follow)
    return () => {
      subscription.remove()
      stop()
      clearTimeout(rebuild)
    }
  }, [firstScheme])

  return isShown
}
