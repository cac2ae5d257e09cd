import { Platform } from 'react-native'
import { isGranted } from '@/platform/isGranted'
import {
  checkPermission,
  requestPermission,
  type Permission,
  type PermissionAnswer,
} from '@/platform/permissions'
import { PERMISSION_ALERT_TYPE, PermissionAlert } from './PermissionAlert'

const EXPLANATIONS: Readonly<Partial<Record<Permission, string>>> = {
  camera: PERMISSION_ALERT_TYPE.TPYE_CAMERA,
  photoRead: PERMISSION_ALERT_TYPE.TPYE_PHOTO_READ,
  photoWrite: PERMISSION_ALERT_TYPE.TPYE_PHOTO_WRITE,
}

/** An iPhone's own question says what the permission is for; Android's does not. */
const explain = (permission: Permission) =>
  new Promise<void>(resolve => {
    const kind = EXPLANATIONS[permission]
    if (Platform.OS !== 'android' || !kind) return resolve()
    new PermissionAlert(kind, resolve).show()
  })

/** The answer that the user has given before, or else gives now. */
export async function askPermission(permission: Permission): Promise<PermissionAnswer> {
  const answer = await checkPermission(permission)
  if (isGranted(answer)) return answer
  await explain(permission)
  return requestPermission(permission)
}
