/*
 * Gives the attachment rows their actions and runs the uploads behind them. A picked file becomes
 * an entry with a key, is added to the form, then copied and uploaded, and its progress and end
 * are dispatched under that key. The hook has no state of its own: it reads the list it is given
 * and writes through updateTicketAttachment.
 */
import { useAppDispatch } from '@/app/core/common/store'
import { openAttachment } from '@/app/media/attachments/openAttachment'
import { uploadVideo } from '@/app/media/attachments/uploadVideo'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import { updateTicketAttachment } from '@/app/tickets/data/actions/formActions'
import type { AttachmentEntry } from '@/app/tickets/data/formRecords'
import { useScene } from '@/app/ui/scene/scene'
import { keepAttachment } from './keptAttachments'
import { newAttachment } from './newAttachment'

const MOST_AT_ONCE = 9
const NONE: readonly AttachmentEntry[] = []

/** The files of the form. Each is uploaded as soon as it is chosen. */
export function useAttachments(attachments = NONE) {
  const dispatch = useAppDispatch()
  const { navigation } = useScene()

  async function upload(entry: AttachmentEntry): Promise<void> {
    const { key, name } = entry
    const end = (updateType: 'complete' | 'error') => () =>
      dispatch(updateTicketAttachment({ updateType, data: { key, name } }))
    const showProgress = (progress: string) =>
      dispatch(updateTicketAttachment({ updateType: 'progress', data: { key, progress } }))
    // Comes before the copy, so that a retried entry does not wait with its old figure.
    showProgress('0%')
    // This is the kept copy, or the picked file itself if copying failed, so the upload goes on
    // either way.
    const uri = await keepAttachment(entry)
    await uploadVideo({ key, uri, name }, end('complete'), end('error'), showProgress)
  }

  return {
    retry: (entry: AttachmentEntry) => void upload(entry),
    add: () =>
      openImagePicker(navigation, {
        max: MOST_AT_ONCE,
        assetType: 'All',
        dataChanged(images) {
          const isNew = ({ uri }: { readonly uri: string }) =>
            attachments.every(held => held.uri !== uri)
          for (const data of images.filter(isNew).map(newAttachment)) {
            // The entry has to be in the form first, as the progress that follows names it by its
            // key alone.
            dispatch(updateTicketAttachment({ updateType: 'add', data }))
            void upload(data)
          }
        },
      }),
    open: (entry: AttachmentEntry) => openAttachment(entry, attachments, { navigation }),
    remove: (data: AttachmentEntry) =>
      dispatch(updateTicketAttachment({ updateType: 'delete', data })),
  }
}
