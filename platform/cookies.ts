import { TurboModuleRegistry, type TurboModule } from 'react-native'

interface CookieJar extends TurboModule {
  clearCookies(whenDone: () => void): void
}

/**
 * Pictures and files are loaded with the phone's own cookies where it has some for the host, and not
 * with the session they were given.
 */
export const forgetCookies = (): Promise<void> =>
  new Promise(resolve => {
    const jar = TurboModuleRegistry.get<CookieJar>('Networking')
    if (jar) jar.clearCookies(resolve)
    else resolve()
  })
