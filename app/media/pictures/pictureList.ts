import { watched } from '@/app/core/common/watched'
import type { StorePicture, TicketPicture } from './ticketPicture'

/** A picture in an editor. */
export type EditedPicture = {
  readonly id: number
  readonly picture: TicketPicture
  readonly status: 'ready' | 'waiting' | 'failed'
  /** This phone has a copy, whatever becomes of the upload. */
  readonly isKept?: boolean
}

/**
 * The pictures of a log or remark while it is edited. New ones are stored one after the other; with
 * `keep`, all of them are copied to this phone first.
 */
export function createPictureList(
  pictures: readonly TicketPicture[],
  store: StorePicture,
  keep?: StorePicture,
) {
  let lastId = 0
  const entryOf =
    (status: EditedPicture['status']) =>
    (picture: TicketPicture): EditedPicture => ({ id: (lastId += 1), picture, status })
  const entries = watched(pictures.map(entryOf('ready')))

  /** Does nothing if the picture has been removed since. */
  const change = (id: number, news: Partial<EditedPicture>) =>
    entries.set(entries.get().map(entry => (entry.id === id ? { ...entry, ...news } : entry)))

  let keeping = Promise.resolve()
  async function keepCopies(added: readonly EditedPicture[]): Promise<void> {
    // One at a time: several whole pictures would fill a phone's memory.
    for (const { id, picture } of added) {
      const copy = await keep!(picture)
      if (typeof copy === 'object') change(id, { picture: copy, isKept: true })
    }
  }

  let isStoring = false
  async function storeWaiting(): Promise<void> {
    if (isStoring) return
    isStoring = true
    for (;;) {
      if (keep) await keeping
      const next = entries.get().find(({ status }) => status === 'waiting')
      if (!next) break
      const outcome = await store(next.picture)
      const hasFailed = typeof outcome === 'string'
      change(next.id, hasFailed ? { status: 'failed' } : { picture: outcome, status: 'ready' })
    }
    isStoring = false
  }

  return {
    entries,
    add(added: readonly TicketPicture[]): void {
      const waiting = added.map(entryOf('waiting'))
      entries.set([...entries.get(), ...waiting])
      if (keep) keeping = keeping.then(() => keepCopies(waiting))
      void storeWaiting()
    },
    remove: (id: number) => entries.set(entries.get().filter(entry => entry.id !== id)),
    retry(id: number): void {
      change(id, { status: 'waiting' })
      void storeWaiting()
    },
    /** Stores the photos of a draft that were not uploaded when the app ended. */
    resume(): void {
      const isLocal = ({ key, uri }: TicketPicture) => !key && Boolean(uri)
      entries.set(
        entries
          .get()
          .map(entry =>
            isLocal(entry.picture) ? { ...entry, status: 'waiting', isKept: true } : entry,
          ),
      )
      void storeWaiting()
    },
  }
}
