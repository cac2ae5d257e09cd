import { removeFile } from './files'
import { copyName } from './pictureSize'
import { smallerPicture } from './smallerPicture'

export type Shot = { readonly uri: string; readonly fileName?: string }

/** The phone's own camera screen, for one photo; null when the user cancelled. */
export async function takePicture(): Promise<Shot | null> {
  const { CameraType, launchCameraAsync } = await import('expo-image-picker')
  const { assets } = await launchCameraAsync({
    mediaTypes: 'images',
    cameraType: CameraType.back,
    // It is made smaller once, and not twice.
    quality: 1,
  })
  const photo = assets?.[0]
  if (!photo) return null
  const uri = await smallerPicture(photo.uri)
  await removeFile(photo.uri)
  return { uri, fileName: photo.fileName ? copyName(photo.fileName) : undefined }
}
