import { TurboModuleRegistry, type TurboModule } from 'react-native'

interface CookieJar extends TurboModule {
  clearCookies(whenDone: () => void): void
}

/**
 * Pictures are loaded with the phone's own cookies where it has some for the host, and not with the
 * session they were given.
 */
export const forgetCookies = (): void =>
  TurboModuleRegistry.get<CookieJar>('Networking')?.clearCookies(() => {})
