import { Appearance } from 'react-native'

export type ColorScheme = 'light' | 'dark' | null

export function getColorScheme(): ColorScheme {
  const scheme = Appearance.getColorScheme()
  return scheme === 'light' || scheme === 'dark' ? scheme : null
}
