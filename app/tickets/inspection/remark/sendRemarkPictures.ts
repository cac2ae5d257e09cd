import { localStr } from '@/app/core/texts/localization'
import { sendPending } from '@/app/tickets/detail/editor/entryPictures'
import type { ItemEdits } from '@/app/tickets/inspection/items/itemEdits'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

/**
 * The entries with their pictures at the service: some were added without a connection. Null when one
 * did not arrive, and the user knows.
 */
export async function sendRemarkPictures(items: ItemEdits): Promise<ItemEdits | null> {
  const sent: Record<string, ItemEdits[string]> = {}
  try {
    for (const [place, edit] of Object.entries(items)) {
      const { Pictures } = edit
      sent[place] = Pictures ? { ...edit, Pictures: await sendPending(Pictures) } : edit
    }
    return sent
  } catch (error) {
    console.warn('The pictures of an inspection were not sent.', error)
    modalAlert.alert('', localStr('app_upload_failed'))
    return null
  }
}
