import { getImageUrlByKey, storagePath } from '@/app/core/common/helpers'
import { defaultFetch } from '@/app/core/net/networkClient'
import { apiGetOssPath } from '@/app/core/session/appActions'
import { storeOssPath, type StoragePathAnswer } from '@/app/core/session/userEffects'

async function askForPath(): Promise<void> {
  const { url } = apiGetOssPath()
  storeOssPath(await defaultFetch<StoragePathAnswer>({ url, verb: 'get' }))
  if (storagePath.get() === null) throw new Error('The service has named no storage path.')
}

/** All who need the path share one request. */
let asking: Promise<void> | null = null

/**
 * Where the service keeps the file of a key. Rejects while nobody knows the storage path: the answer
 * to the request at the start may have been lost, so this asks again.
 */
export async function storedAddress(key: string): Promise<string> {
  if (storagePath.get() === null) {
    asking ??= askForPath().finally(() => {
      asking = null
    })
    await asking
  }
  return getImageUrlByKey(key)
}
