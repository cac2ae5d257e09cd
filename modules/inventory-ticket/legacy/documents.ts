import { fileOfDocument, type TicketDocument } from '@/app/media/attachments/ticketDocuments'
import { fetchFile } from '@/app/media/cache/fileDownloads'
import { fileExists } from '@/platform/files'
import { getBaseUri, legacyHeaders } from './legacyApi'

/** Answers where the document lies on this phone, or null. */
export async function downloadFile(document: TicketDocument): Promise<string | null> {
  const file = fileOfDocument(document, getBaseUri())
  if (!file) return null
  const { url, path } = file
  try {
    if (await fileExists(path)) return path
    const outcome = await fetchFile({ url, path, headers: () => legacyHeaders(url) })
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
