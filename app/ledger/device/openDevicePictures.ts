import { getBaseUri } from '@/app/core/common/hosts'
import type { Id } from '@/app/core/common/id'
import { fileAddress } from '@/app/media/attachments/fileAddress'
import { authHeaders } from '@/app/media/cache/authHeaders'
import { createPictureCache } from '@/app/media/cache/pictureCache'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import type { Navigation } from '@/app/ui/scene/scene'

/** The ledger has a picture by its id, which may be the storage key of another one. */
const PREFIX = 'ledger-'

const cache = createPictureCache({
  addressOf: async key => fileAddress(getBaseUri(), key.slice(PREFIX.length)),
  headers: authHeaders,
})

/** Shows the pictures of a device full screen. */
export const openDevicePictures = (
  navigation: Navigation,
  images: readonly { readonly id: Id }[],
): void =>
  openPhotos(navigation, 'device_pictures', {
    cache,
    arrPhotos: images.map(({ id }) => ({ PictureId: `${PREFIX}${id}` })),
  })
