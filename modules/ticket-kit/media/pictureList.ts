import { watched } from '@/app/core/common/watched'
import type { StorePicture } from './ticketMedia'
import type { TicketPicture } from './ticketPicture'

/** A picture in an editor. */
export type EditedPicture = {
  readonly id: number
  readonly picture: TicketPicture
  readonly status: 'ready' | 'waiting' | 'failed'
}

/** The pictures of a log or remark while it is edited. Added ones are stored one after the other. */
export function createPictureList(pictures: readonly TicketPicture[], store: StorePicture) {
  let lastId = 0
  const entryOf =
    (status: EditedPicture['status']) =>
    (picture: TicketPicture): EditedPicture => ({ id: (lastId += 1), picture, status })
  const entries = watched(pictures.map(entryOf('ready')))

  /** One that was removed meanwhile does not come back. */
  const change = (id: number, news: Partial<EditedPicture>) =>
    entries.set(entries.get().map(entry => (entry.id === id ? { ...entry, ...news } : entry)))

  let isStoring = false
  async function storeWaiting(): Promise<void> {
    if (isStoring) return
    isStoring = true
    let next: EditedPicture | undefined
    while ((next = entries.get().find(({ status }) => status === 'waiting'))) {
      const outcome = await store(next.picture)
      const hasFailed = typeof outcome === 'string'
      change(next.id, hasFailed ? { status: 'failed' } : { picture: outcome, status: 'ready' })
    }
    isStoring = false
  }

  return {
    entries,
    add(added: readonly TicketPicture[]): void {
      entries.set([...entries.get(), ...added.map(entryOf('waiting'))])
      void storeWaiting()
    },
    remove: (id: number) => entries.set(entries.get().filter(entry => entry.id !== id)),
    retry(id: number): void {
      change(id, { status: 'waiting' })
      void storeWaiting()
    },
  }
}
