import { Linking } from 'react-native'

/** Opens an address in the phone's browser, or in the app that it belongs to. */
export const openLink = (address: string): Promise<unknown> => Linking.openURL(address)

/** The app's own page in the phone's settings, where a refused permission is granted. */
export const openAppSettings = (): Promise<void> => Linking.openSettings()
