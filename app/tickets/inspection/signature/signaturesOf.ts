import { appPictures } from '@/app/media/cache/pictureCache'
import { isLocalFile } from '@/app/media/cache/storageKeys'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import type { Said } from '@/app/tickets/detail/share/pictureLines'
import { signatureBlocks } from '@/app/tickets/inspection/body/blocks'
import { pathIn } from '@/platform/files'
import { readPicture } from '@/platform/pictureContent'

const PATIENCE = 5000

/** The picture as a "data:" address, to draw it into another one; null if it takes too long. */
async function contentOf(name: string): Promise<string | null> {
  if (name.startsWith('data:')) return name
  const leaving = new AbortController()
  const timer = setTimeout(() => leaving.abort(), PATIENCE)
  const isHere = isLocalFile(name) || (await appPictures.load(name, leaving.signal))
  clearTimeout(timer)
  const content = isHere && (await readPicture(isLocalFile(name) ? name : pathIn('media', name)))
  return content ? `data:image/jpeg;base64,${content}` : null
}

/** The signatures under an inspection, for its picture. */
export const signaturesOf = (order: ServerTicket): Promise<readonly Said[]> =>
  Promise.all(
    signatureBlocks(order)
      .filter(({ picture }) => picture)
      .map(async ({ title, picture }): Promise<Said> => {
        const content = await contentOf(picture!).catch(error => {
          console.warn('A signature can’t be drawn.', error)
          return null
        })
        return {
          text: content ? title : `${title}：已签`,
          as: 'heading',
          picture: content ?? undefined,
        }
      }),
  )
