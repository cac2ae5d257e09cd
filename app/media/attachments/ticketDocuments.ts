import { isFileName } from '@/app/media/cache/storageKeys'
import { getBaseUri } from '@/app/core/common/hosts'
import type { Id } from '@/app/core/common/id'
import { pathIn } from '@/platform/files'
import { extensionOf } from './fileTypes'
import { downloadAddress, keep, type KeptFile } from './keptFiles'

type TicketDocument = {
  readonly DocumentName: string
  /** The storage key; older documents have only their id. */
  readonly OssKey?: string | null
  readonly DocumentId?: Id | null
}

/** Where the service hands out a document that has no storage key. */
const documentAddress = (id: Id, extension: string): string =>
  `${getBaseUri()}/qoxapi/api/tickets/docs/${encodeURIComponent(`${id}.${extension}`)}`

/** Where the service has a document, and where this phone keeps it; null for one without a usable id. */
export function fileOfDocument({
  DocumentName,
  OssKey,
  DocumentId,
}: TicketDocument): KeptFile | null {
  const extension = extensionOf(DocumentName)
  const id = String(OssKey || DocumentId || '')
  const name = `${id}.${extension}`
  if (!isFileName(id) || !isFileName(name)) return null
  const url = OssKey ? downloadAddress(OssKey) : documentAddress(id, extension)
  return { url, path: pathIn('media', name) }
}

/** Brings a ticket's documents onto this phone for work without a connection. */
export async function downloadDocs(documents?: readonly TicketDocument[] | null): Promise<void> {
  for (const document of documents ?? []) {
    try {
      const file = fileOfDocument(document)
      if (file) await keep(file)
    } catch (error) {
      console.warn('A document was not kept.', document.DocumentId, error)
    }
  }
}
