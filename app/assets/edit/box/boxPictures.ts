import type { SwitchBoxReply } from '@/app/assets/data/slices/switchBoxSlice'
import { listIn } from '@/app/core/common/actions'
import type { EditedPicture } from '@/modules/ticket-kit/media/pictureList'

type Entry = Pick<EditedPicture, 'picture' | 'status'>

/** What becomes of a box's pictures in its editor. One that did not arrive takes no other's place. */
export function boxPictures(
  { LogoKey, LocationImages }: Pick<SwitchBoxReply, 'LogoKey' | 'LocationImages'>,
  photo: Entry | undefined,
  places: readonly Entry[],
) {
  const keyOf = ({ picture, status }: Entry) => (status === 'ready' ? picture.key : undefined)
  const stored = listIn({ LocationImages }, 'LocationImages')
  return {
    saved: {
      LocationImages: places.flatMap(place => keyOf(place) ?? []),
      LogoKey: (photo && keyOf(photo)) ?? LogoKey,
    },
    hasFailed: [photo, ...places].some(entry => entry?.status === 'failed'),
    /** Nothing is on its way any more. */
    isSettled: ![photo, ...places].some(entry => entry?.status === 'waiting'),
    isChanged:
      photo?.picture.key !== (LogoKey || undefined) ||
      places.length !== stored.length ||
      places.some((place, index) => place.picture.key !== stored[index]),
  }
}
