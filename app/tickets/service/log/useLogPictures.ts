import { useEffect, useEffectEvent, useState } from 'react'
import type { Id } from '@/app/core/common/id'
import type { TicketPicture } from '@/modules/ticket-kit/media/ticketPicture'
import { usePictureList } from '@/modules/ticket-kit/media/usePictureList'
import { createLogStore } from './logStore'

type Inputs = {
  readonly ticketId: Id
  readonly start: readonly TicketPicture[]
  /** Gets the pictures that are stored, and whether that is all of them. */
  readonly onChange: (stored: readonly TicketPicture[], isComplete: boolean) => void
}

/** The pictures of a form while it is filled in. */
export function useLogPictures({ ticketId, start, onChange }: Inputs) {
  const [store] = useState(() => createLogStore(ticketId))
  const list = usePictureList(start, store)
  const { entries, isComplete } = list
  const report = useEffectEvent(() => {
    const stored = entries.filter(({ status }) => status === 'ready')
    onChange(
      stored.map(({ picture }) => picture),
      isComplete,
    )
  })
  const state = entries.map(({ id, status }) => `${id} ${status}`).join()
  useEffect(() => report(), [state])
  return list
}
