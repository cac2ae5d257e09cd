import { lateSubscription } from './lateSubscription'

const ATTEMPTS = 10
const PAUSE = 500
/** The library keeps times in whole seconds. */
const SECOND = 1000

/**
 * Reports screenshots while the app is in front. Android does so from version 14 on; an older one
 * only once the app may read photos.
 */
export const watchScreenshots = (onScreenshot: () => void): (() => void) =>
  lateSubscription(async () => {
    const { addScreenshotListener } = await import('expo-screen-capture')
    const subscription = addScreenshotListener(onScreenshot)
    return () => subscription.remove()
  })

async function newestPhoto() {
  const { Asset, AssetField, MediaType, Query } = await import('expo-media-library')
  const [photo] = await new Query()
    .eq(AssetField.MEDIA_TYPE, MediaType.IMAGE)
    .orderBy({ key: AssetField.MODIFICATION_TIME, ascending: false })
    .limit(1)
    .exeForMetadata()
  if (!photo) return null
  return { savedAt: photo.modificationTime ?? 0, address: await new Asset(photo.id).getUri() }
}

/**
 * The address of the newest photo, if it was saved at the given time or later. A screenshot is
 * reported before its file is there, so this waits a moment for it.
 */
export async function photoSavedSince(time: number): Promise<string | null> {
  for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
    const photo = await newestPhoto()
    if (photo && photo.savedAt > time - SECOND) return photo.address
    await new Promise(resolve => setTimeout(resolve, PAUSE))
  }
  return null
}
