import { secureStore } from '@/app/core/session/secureStore'
import { isLocalFile } from './storageKeys'

/** How the service itself is told of a stored picture; a file of this phone stays as it is. */
export const getUri = (key: string): string =>
  isLocalFile(key) ? key : `${secureStore.getOssBucket()}/qoxapi/api/common/getobject/${key}`
