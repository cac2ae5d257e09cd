import type { Permission, PermissionAnswer } from '../permissions'

/** A phone whose user has granted everything. */
export const checkPermission = jest.fn(
  async (_permission: Permission): Promise<PermissionAnswer> => 'granted',
)
export const requestPermission = jest.fn(
  async (_permission: Permission): Promise<PermissionAnswer> => 'granted',
)
