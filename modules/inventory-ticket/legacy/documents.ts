import { fileOfDocument, type TicketDocument } from '@/app/media/attachments/ticketDocuments'
import { fetchFile } from '@/app/media/cache/fileDownloads'
import { getBaseUri, legacyHeaders } from './legacyApi'

/** Answers where the document lies on this phone, or null. */
export async function downloadFile(document: TicketDocument): Promise<string | null> {
  const file = fileOfDocument(document, getBaseUri())
  if (!file) return null
  const { url, path } = file
  try {
    const headers = () => legacyHeaders(url)
    const outcome = await fetchFile({ url, path, headers, neverChanges: true })
    return outcome === 'kept' ? path : null
  } catch (error) {
    console.warn('A document was not kept.', error)
    return null
  }
}

/** Loads one after the other, and goes on after a failure. */
export async function downloadDocs(documents?: readonly TicketDocument[] | null): Promise<void> {
  for (const document of documents ?? []) await downloadFile(document)
}
