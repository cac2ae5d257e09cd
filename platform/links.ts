import { Linking } from 'react-native'

/** Opens an address in the phone's browser, or in the app that it belongs to. */
export const openLink = (address: string): Promise<unknown> => Linking.openURL(address)

/** The app's own page in the phone's settings, where a refused permission is granted. */
export const openAppSettings = (): Promise<void> => Linking.openSettings()

/** Hands on the address that opened the app, and each that reaches it while it runs. */
export function watchLinks(onLink: (address: string) => void): void {
  Linking.addEventListener('url', ({ url }) => onLink(url))
  Linking.getInitialURL().then(
    address => address && onLink(address),
    error => console.warn('The address that opened the app cannot be read.', error),
  )
}
