import { Platform } from 'react-native'

/** photoWrite: to add photos to the phone's library, which says nothing about reading there. */
export type Permission = 'camera' | 'photoRead' | 'photoWrite'

/** limited: some photos that the user has selected; blocked: the phone does not ask again. */
export type PermissionAnswer = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable'

type Response = {
  readonly granted: boolean
  readonly canAskAgain: boolean
  readonly accessPrivileges?: 'all' | 'limited' | 'none'
}

function answerOf({ granted, canAskAgain, accessPrivileges }: Response): PermissionAnswer {
  if (granted) return accessPrivileges === 'limited' ? 'limited' : 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

/** From Android 13 on, every app may add photos, and the right to it can't be had. */
const mayAlwaysWrite = Platform.OS === 'android' && Platform.Version >= 33

async function ask(permission: Permission, isRequest: boolean): Promise<PermissionAnswer> {
  if (permission === 'camera') {
    const camera = await import('expo-image-picker')
    const { getCameraPermissionsAsync, requestCameraPermissionsAsync } = camera
    return answerOf(await (isRequest ? requestCameraPermissionsAsync : getCameraPermissionsAsync)())
  }
  const isWrite = permission === 'photoWrite'
  if (isWrite && mayAlwaysWrite) return 'granted'
  const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-media-library')
  // Android asks once for both kinds.
  return answerOf(
    await (isRequest ? requestPermissionsAsync : getPermissionsAsync)(isWrite, ['photo', 'video']),
  )
}

export const checkPermission = (permission: Permission): Promise<PermissionAnswer> =>
  ask(permission, false)

/** Shows the system's question, unless it was answered for good. */
export const requestPermission = (permission: Permission): Promise<PermissionAnswer> =>
  ask(permission, true)
