import { Platform } from 'react-native'

/** For animations: a browser has no such driver, and complains when it is asked for. */
export const useNativeDriver = Platform.OS !== 'web'
