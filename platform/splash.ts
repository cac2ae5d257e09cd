import * as SplashScreen from 'expo-splash-screen'

/** Keeps the launch picture until `hideSplash`. */
export const keepSplash = (): void => void SplashScreen.preventAutoHideAsync().catch(() => {
  // It has gone already: there is nothing to keep.
})

export const hideSplash = (): void => SplashScreen.hide()
