import { useState } from 'react'
import { useWatched } from '@/app/core/common/watched'
import { createPictureList } from './pictureList'
import type { StorePicture, TicketPicture } from './ticketPicture'

/**
 * What `PictureEditor` edits. `store` is `upload` of the module's media or, without a connection,
 * `keep`. The log can be saved once all its pictures are stored. An editor with a draft also gives
 * `keep` as the third parameter, so that photos on their way outlive the app.
 */
export function usePictureList(
  start: readonly TicketPicture[],
  store: StorePicture,
  keep?: StorePicture,
) {
  const [{ entries: watchedEntries, ...changes }] = useState(() =>
    createPictureList(start, store, keep),
  )
  const entries = useWatched(watchedEntries)
  return {
    ...changes,
    entries,
    pictures: entries.map(({ picture }) => picture),
    isComplete: entries.every(({ status }) => status === 'ready'),
  }
}

export type PictureList = ReturnType<typeof usePictureList>
