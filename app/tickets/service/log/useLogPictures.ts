import { useEffect, useEffectEvent, useState } from 'react'
import type { Id } from '@/app/core/common/id'
import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import { usePictureList } from '@/app/media/pictures/usePictureList'
import { createLogStore } from './logStore'

type Inputs = {
  readonly ticketId: Id
  readonly start: readonly TicketPicture[]
  /** Called with the pictures that are stored, here or at the service, and whether these are all. */
  readonly onChange: (stored: readonly TicketPicture[], isComplete: boolean) => void
}

/** The pictures of a form while it is filled in. */
export function useLogPictures({ ticketId, start, onChange }: Inputs) {
  /** The copies on this phone, by the picture that was chosen. */
  const [kept, setKept] = useState<ReadonlyMap<TicketPicture, TicketPicture>>(new Map())
  const [store] = useState(() =>
    createLogStore(ticketId, (picture, here) =>
      setKept(before => new Map(before).set(picture, here)),
    ),
  )
  const list = usePictureList(start, store)
  const { entries, isComplete } = list
  const report = useEffectEvent(() => {
    const stored = entries.map(({ picture, status }) =>
      status === 'ready' ? picture : kept.get(picture),
    )
    onChange(
      stored.filter(picture => picture !== undefined),
      isComplete,
    )
  })
  const state = entries.map(({ id, status }) => `${id} ${status}`).join()
  useEffect(() => report(), [state, kept])
  return list
}
