import { Platform } from 'react-native'

/** An iPhone's own kinds of picture, which others can't show, are sent as JPEGs. */
export const nameForOthers = (name: string): string =>
  Platform.OS === 'ios' ? name.replace(/\.(heic|heif|dng)$/i, '.jpeg') : name
