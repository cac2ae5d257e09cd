import { Platform, type KeyboardTypeOptions } from 'react-native'

/**
 * For values that can lie below 0. An iPhone's pad of digits has neither a minus nor a key to end
 * with; Android knows no other one, and would show letters.
 */
export const readingKeyboard = (): KeyboardTypeOptions =>
  Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric'
