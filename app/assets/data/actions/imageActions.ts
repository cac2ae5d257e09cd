import { writes } from '@/app/core/common/requests'

/** Deletes pictures at the service, by their storage keys. */
export const deleteImages = writes('IMAGE_DELETE', (keys: readonly string[]) => ({
  url: '/qoxapi/api/images/delete',
  body: keys,
}))
