import { useEffect, useState } from 'react'
import { AppState } from 'react-native'
import { changeTheme } from '@/app/ui/theme/appTheme'
import { getColorScheme } from '@/platform/colorScheme'

const REBUILD_PAUSE = 100

function applyScheme() {
  changeTheme()
  return getColorScheme()
}

/**
 * Applies the system's colour scheme before anything is drawn. When the app comes back under
 * another scheme, the tree goes for a moment and is built again with the new colours.
 */
export function useThemedTree(): boolean {
  const [isShown, setShown] = useState(true)
  const [firstScheme] = useState(applyScheme)

  useEffect(() => {
    let applied = firstScheme
    let rebuild: ReturnType<typeof setTimeout> | undefined
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active' || getColorScheme() === applied) return
      applied = applyScheme()
      setShown(false)
      clearTimeout(rebuild)
      rebuild = setTimeout(() => setShown(true), REBUILD_PAUSE)
    })
    return () => {
      subscription.remove()
      clearTimeout(rebuild)
    }
  }, [firstScheme])

  return isShown
}
