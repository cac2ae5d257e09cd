import type { SwitchBoxReply } from '@/app/assets/data/slices/switchBoxSlice'
import { listIn } from '@/app/core/common/actions'
import type { EditedPicture } from '@/app/media/pictures/pictureList'

type Entry = Pick<EditedPicture, 'picture' | 'status'>
export type Stored = Pick<SwitchBoxReply, 'LogoKey' | 'LocationImages'>

const placesIn = (box: Stored) => listIn(box, 'LocationImages')

/** A picture that was not uploaded must not replace a stored one. */
const keyOf = ({ picture, status }: Entry) => (status === 'ready' ? picture.key : undefined)

/**
 * The pictures of a box in its editor; `photo` is a newly chosen one. `savedIn` answers the fields to
 * save: the service's present pictures, with what the user has added and removed.
 */
export function boxPictures(box: Stored, photo: Entry | undefined, places: readonly Entry[]) {
  const before = placesIn(box)
  const keys = places.flatMap(place => keyOf(place) ?? [])
  const isRemoved = (key: string) => before.includes(key) && !keys.includes(key)
  const photoKey = photo && keyOf(photo)
  return {
    savedIn(newest: Stored) {
      const held = placesIn(newest)
      const added = keys.filter(key => !before.includes(key) && !held.includes(key))
      return {
        LocationImages: [...held.filter(key => !isRemoved(key)), ...added],
        LogoKey: photoKey ?? newest.LogoKey,
      }
    },
    hasFailed: [photo, ...places].some(entry => entry?.status === 'failed'),
    /** Nothing is on its way any more. */
    isSettled: ![photo, ...places].some(entry => entry?.status === 'waiting'),
    isChanged:
      photo !== undefined ||
      places.length !== before.length ||
      places.some((place, index) => place.picture.key !== before[index]),
  }
}
