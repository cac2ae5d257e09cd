import { useEffect } from 'react'
import { AppState } from 'react-native'
import { afterInteractions } from '@/platform/afterInteractions'
import { manufacturer, osName } from '@/platform/deviceInfo'
import { watchScreenshots } from '@/platform/screenshots'

// An iPhone offers to share a screenshot by itself.
const isWatched = osName === 'android' && !manufacturer.toLowerCase().includes('huawei')

async function offer(takenAt: number) {
  const { offerScreenshot } = await import('./screenshotOffer')
  await offerScreenshot(takenAt)
}

/** While the frame stands and the app is in front, a new screenshot is offered for sharing. */
export function useScreenshotOffer(): void {
  useEffect(() => {
    if (!isWatched) return
    return watchScreenshots(() => {
      if (AppState.currentState !== 'active') return
      const takenAt = Date.now()
      afterInteractions(() => void offer(takenAt))
    })
  }, [])
}
