import { Platform } from 'react-native'
import { askPermission } from '@/app/ui/dialogs/askPermission'
import { modalHasLeft } from '@/app/ui/dialogs/useModalTurn'
import { takePicture, type Shot } from '@/platform/camera'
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

function imageOf({ uri, fileName = `${Date.now()}.jpg` }: Shot): PickedImage {
  const image = { uri, filename: fileName, isStatic: true } as const
  return Platform.OS === 'ios'
    ? { ...image, uri: uri.replace('file://', '') }
    : { ...image, name: '' }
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

  let shot: Shot | null
  try {
    if (!(await isAllowed())) return
    // The menu that offered the camera may still be on its way out.
    await modalHasLeft()
    shot = await takePicture()
  } catch (error) {
    console.warn('No photo was taken.', error)
    return
  }
  if (!shot) return
  const image = imageOf(shot)
  // The library gets a copy in its own time.
  savePhoto(image.uri).catch(error => console.warn('The photo is not in the library.', error))
  callback([image])
}
