import { secureStore } from '@/app/core/session/secureStore'
import { fileExists, pathIn } from '@/platform/files'
import { isFileName, isLocalFile } from './storageKeys'

/** How the service itself is told of a stored picture; a file of this phone stays as it is. */
export const getUri = (key: string): string =>
  isLocalFile(key) ? key : `${secureStore.getOssBucket()}/qoxapi/api/common/getobject/${key}`

/** The path of a picture in a folder inside the one of the cached pictures; null where there is none. */
export async function globalCheckImageCache(folder: string, name: string): Promise<string | null> {
  if (!isFileName(folder) || !isFileName(name)) return null
  const cached = pathIn('media', name)
  const path = pathIn('media', folder) + cached.slice(cached.lastIndexOf('/'))
  return (await fileExists(path)) ? path : null
}
