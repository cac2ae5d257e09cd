import { md5Hex } from '@/app/core/net/signature'
import type { PickedImage } from '@/app/media/picker/pickedImages'
import type { AttachmentEntry } from '@/app/tickets/data/formRecords'

/** The ending of a file name with its dot, or "". */
const endingOf = (name: string): string => /\.[^.]*$/.exec(name)?.[0] ?? ''

/** A picked file on its way to the service, under a storage key of its own. */
export function newAttachment({ uri, filename }: PickedImage): AttachmentEntry & { uri: string } {
  const ending = endingOf(filename)
  const now = Date.now()
  const key = `${now}${md5Hex(`${now}${Math.random()}${ending}`)}${ending}`
  return { uri, name: filename, key, progress: '0%' }
}
