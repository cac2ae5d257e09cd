import { BackHandler, Platform } from 'react-native'

/** Answers whether it took the press. The listener added last is asked first. */
export type BackListener = () => boolean

/** iPhones have no back button: there, nothing is added. */
export function addBackListener(listener: BackListener): () => void {
  if (Platform.OS === 'ios') return () => {}
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
  return () => subscription.remove()
}

/** Leaves the app. An iPhone app is not allowed to end itself. */
export function exitApp(): void {
  if (Platform.OS === 'android') BackHandler.exitApp()
}
