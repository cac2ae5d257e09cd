import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation'

/** Wide pages, such as charts and signatures, hold the phone in one position while they are open. */
export const holdOrientation = (position: 'portrait' | 'landscape'): Promise<void> =>
  lockAsync(position === 'portrait' ? OrientationLock.PORTRAIT_UP : OrientationLock.LANDSCAPE)

/** An iPhone that is let go while it is sideways may stay so: it turns upright first. */
export async function releaseOrientation(): Promise<void> {
  await holdOrientation('portrait')
  await unlockAsync()
}
