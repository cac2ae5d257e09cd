import { AccessibilityInfo, Platform } from 'react-native'

/** Speaks a text of a live region on iPhones, which do not watch such regions. */
export function announce(text: string): void {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text)
}
