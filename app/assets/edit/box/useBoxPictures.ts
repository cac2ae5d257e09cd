import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { listIn } from '@/app/core/common/actions'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import { usePictureList } from '@/app/media/pictures/usePictureList'
import { boxPictures, type Stored } from './boxPictures'
import { storePhoto, storePlace } from './storePicture'

type Pictures = readonly TicketPicture[]

/** What was changed and not saved. The files lie on this phone, under their keys. */
type Draft = {
  readonly photo: Pictures
  readonly added: Pictures
  /** Storage keys. */
  readonly removed: readonly string[]
}

/** Named at once, so that the phone can keep a picture that is still on its way. */
const withKeys = (pictures: Pictures, nameOf: (index: number) => string): Pictures =>
  pictures.map((picture, index) => ({ ...picture, key: `box-${Date.now()}-${nameOf(index)}` }))

const toKeep = (pictures: Pictures): Pictures => pictures.map(({ key, name }) => ({ key, name }))

/**
 * The photo of a box and the pictures of its place, as its editor changes them. The phone keeps them
 * under the name.
 */
export function useBoxPictures(name: string, box: Stored) {
  const { draft, isRead, keep, forget } = useKeptDraft<Draft>(name)
  const [stored] = useState(() => listIn(box, 'LocationImages'))
  const photo = usePictureList([], storePhoto)
  const places = usePictureList(
    stored.map(key => ({ key })),
    storePlace,
  )
  const pictures = boxPictures({ LocationImages: stored }, photo.entries[0], places.entries)

  const isOpen = useRef(false)
  const open = useEffectEvent(() => {
    for (const { id, picture } of places.entries) {
      if (draft?.removed.includes(picture.key!)) places.remove(id)
    }
    // An earlier save whose answer got lost may have stored the pictures of the draft.
    const isNew = ({ key }: TicketPicture) => key !== box.LogoKey && !stored.includes(key!)
    // All others are uploaded again.
    photo.add((draft?.photo ?? []).filter(isNew))
    places.add((draft?.added ?? []).filter(isNew))
    isOpen.current = true
  })
  useEffect(() => {
    if (isRead) open()
  }, [isRead])

  const keepChanges = useEffectEvent(() => {
    // An earlier draft has to be read first: it would be overwritten.
    if (!isOpen.current) return
    const keys = places.pictures.map(({ key }) => key)
    if (!pictures.isChanged) return forget()
    keep({
      photo: toKeep(photo.pictures),
      added: toKeep(places.pictures.filter(({ key }) => !stored.includes(key!))),
      removed: stored.filter(key => !keys.includes(key)),
    })
  })
  useEffect(() => keepChanges(), [photo.entries, places.entries])

  return {
    ...pictures,
    forget,
    photo: { ...photo, add: (chosen: Pictures) => photo.add(withKeys(chosen, () => 'logo')) },
    places: {
      ...places,
      add: (chosen: Pictures) =>
        places.add(withKeys(chosen, index => String(places.entries.length + index))),
    },
  }
}
