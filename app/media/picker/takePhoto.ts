import { Platform } from 'react-native'
import { askPermission } from '@/app/ui/dialogs/askPermission'
import { takePicture, type Shot } from '@/platform/camera'
import { reportedName } from '@/platform/files'
import { isGranted } from '@/platform/isGranted'
import type { Permission } from '@/platform/permissions'
import { savePhoto } from '@/platform/photos'
import { offerSettings, type Refusal } from './offerSettings'
import type { PickedImage } from './pickedImages'

type Question = readonly [permission: Permission, refusal: Refusal]

const CAMERA: Question = ['camera', 'lang_image_picker_accept_msg']
const STORAGE: Question = ['photoWrite', 'lang_image_picker_access_storage']

/** In a browser the user hands over a picture, and nothing is asked. */
const QUESTIONS: Readonly<Partial<Record<typeof Platform.OS, readonly Question[]>>> = {
  ios: [CAMERA],
  android: [CAMERA, STORAGE],
}

async function isAllowed(): Promise<boolean> {
  for (const [permission, refusal] of QUESTIONS[Platform.OS] ?? []) {
    if (isGranted(await askPermission(permission))) continue
    offerSettings(refusal)
    return false
  }
  return true
}

/** The library gets a copy in its own time. */
const keepInLibrary = (address: string) =>
  void savePhoto(address).catch(error => console.warn('The photo is not in the library.', error))

async function imageOf({ uri, fileName = `${Date.now()}.jpg` }: Shot): Promise<PickedImage> {
  if (Platform.OS === 'ios') {
    const path = uri.replace('file://', '')
    keepInLibrary(path)
    return { uri: path, filename: fileName, isStatic: true }
  }
  const image: PickedImage = { name: '', uri, filename: fileName, isStatic: true }
  try {
    const filename = await reportedName(uri)
    keepInLibrary(uri)
    return { ...image, filename }
  } catch (error) {
    console.warn('The photo keeps the name that the camera gave it.', error)
    return image
  }
}

const PAUSE = 1500
let lastAccepted = 0

/**
 * Takes one photo with the phone's camera and hands it over in a list. Whoever calls shares the
 * pause after a call: a second tap opens no second camera.
 */
export async function takePhoto(callback: (images: readonly PickedImage[]) => void): Promise<void> {
  const now = Date.now()
  if (Math.abs(now - lastAccepted) < PAUSE) return
  lastAccepted = now

  let image: PickedImage
  try {
    const shot = (await isAllowed()) ? await takePicture() : null
    if (!shot) return
    image = await imageOf(shot)
  } catch (error) {
    console.warn('No photo was taken.', error)
    return
  }
  callback([image])
}
