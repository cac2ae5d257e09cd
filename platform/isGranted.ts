import type { PermissionAnswer } from './permissions'

/** Whether it may be used, be it for some selected photos only. */
export const isGranted = (answer: PermissionAnswer): boolean =>
  answer === 'granted' || answer === 'limited'
