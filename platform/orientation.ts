import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation'

type Position = 'portrait' | 'landscape'

const turnTo = (position: Position): Promise<void> =>
  lockAsync(position === 'portrait' ? OrientationLock.PORTRAIT_UP : OrientationLock.LANDSCAPE)

/** Counts the holds: the page below may hold the phone right after the upper page has let go. */
let holds = 0

/** Wide pages, such as charts and signatures, hold the phone in one position while they are open. */
export function holdOrientation(position: Position): Promise<void> {
  holds += 1
  return turnTo(position)
}

const TURNING = 500

/** An iPhone that is let go while it is sideways may stay so: it turns upright first. */
export async function releaseOrientation(): Promise<void> {
  const before = holds
  await turnTo('portrait')
  await new Promise(resolve => setTimeout(resolve, TURNING))
  if (holds === before) await unlockAsync()
}
