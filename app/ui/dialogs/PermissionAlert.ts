/*
 * Maps a kind of permission to its texts and shows them in a system alert. The caller creates an
 * object with the kind and a callback, then calls `show`.
 */
import { localStr, type TextKey } from '@/app/core/texts/localization'
import { systemAlert } from '@/platform/alerts'

export const PERMISSION_ALERT_TYPE = {
  TPYE_CAMERA: 'PERMISSION_ALERT_CAMERA',
  TPYE_PHOTO_READ: 'PERMISSION_ALERT_PHOTO_READ',
  TPYE_PHOTO_WRITE: 'PERMISSION_ALERT_PHOTO_WRITE',
} as const

/**
 * Holds keys, not texts: these are looked up on each `show`, in the language of that moment.
 */
const TEXT_KEYS = new Map<string, { readonly title: TextKey; readonly message: TextKey }>([
  [
    PERMISSION_ALERT_TYPE.TPYE_CAMERA,
    { title: 'permissionAndroidCameraTitle', message: 'permissionAndroidCameraDesc' },
  ],
  [
    PERMISSION_ALERT_TYPE.TPYE_PHOTO_READ,
    { title: 'permissionAndroidReadPhotoTitle', message: 'permissionAndroidReadPhotoDesc' },
  ],
  [
    PERMISSION_ALERT_TYPE.TPYE_PHOTO_WRITE,
    { title: 'permissionAndroidWritePhotoTitle', message: 'permissionAndroidWritePhotoDesc' },
  ],
])

/** Says what a permission is for. Its button runs the callback, which asks the system for it. */
export class PermissionAlert {
  /**
   * Takes any string as the kind; one that is not in the map is dealt with in `show`.
   */
  constructor(
    private readonly kind: string,
    private readonly callback?: () => void,
  ) {}

  show(): void {
    const keys = TEXT_KEYS.get(this.kind)
    // Passes no buttons, so the callback cannot run from here.
    if (!keys) return systemAlert('', '')
    systemAlert(localStr(keys.title), localStr(keys.message), [
      { text: localStr('permissionAndroidBtn'), onPress: this.callback },
    ])
  }
}
