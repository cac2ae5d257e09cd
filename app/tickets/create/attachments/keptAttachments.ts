import type { AttachmentEntry } from '@/app/tickets/data/formRecords'
import { copyPicture } from '@/platform/copyPicture'
import { fileExists, pathIn } from '@/platform/files'

const placeOf = (key: string): string => pathIn('media', key)

/** Puts the file where it outlives the app until it is uploaded, and answers where it can be read. */
export async function keepAttachment({ key, uri = '' }: AttachmentEntry): Promise<string> {
  const path = placeOf(key)
  try {
    if (!(await fileExists(path))) await copyPicture(uri, path)
    return path
  } catch (error) {
    console.warn('An attachment was not kept.', key, error)
    return uri
  }
}

/** As they were kept with the form: an upload ends with the app, and the user can begin it again. */
export const resumed = (attachments?: readonly AttachmentEntry[]) =>
  attachments?.map(({ uri, ...entry }) => {
    if (!uri || entry.done) return entry
    return { ...entry, uri: placeOf(entry.key), error: true }
  })
