import { Appearance } from 'react-native'
import type { ColorScheme } from './colorScheme'

export type { ColorScheme }

/** In development, an address with "?scheme=dark" or "?scheme=light" goes before the system. */
export function getColorScheme(): ColorScheme {
  const asked = __DEV__ && new URLSearchParams(location.search).get('scheme')
  const scheme = asked || Appearance.getColorScheme()
  return scheme === 'light' || scheme === 'dark' ? scheme : null
}
