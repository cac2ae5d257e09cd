import type { Permission, PermissionAnswer } from './permissions'

export type { Permission, PermissionAnswer }

async function hasCamera(): Promise<boolean> {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? []
  return devices.some(({ kind }) => kind === 'videoinput')
}

const ANSWERS = { granted: 'granted', prompt: 'denied', denied: 'blocked' } as const

/** A browser guards the camera only. Its photos are those that the user selects for the app. */
export async function checkPermission(permission: Permission): Promise<PermissionAnswer> {
  if (permission !== 'camera') return 'limited'
  if (!(await hasCamera())) return 'unavailable'
  // Some browsers say nothing before they are asked.
  const status = await navigator.permissions.query({ name: 'camera' }).catch(() => null)
  return ANSWERS[status?.state ?? 'prompt']
}

/** Opening the camera is the only way to ask for it. */
export async function requestPermission(permission: Permission): Promise<PermissionAnswer> {
  const answer = await checkPermission(permission)
  if (answer !== 'denied') return answer
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true })
    stream.getTracks().forEach(track => track.stop())
    return 'granted'
  } catch {
    // Refused, or in use by somebody else.
    return 'blocked'
  }
}
