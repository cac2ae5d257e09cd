import { isFileName } from '@/app/media/cache/storageKeys'
import { storedAddress } from '@/app/media/cache/storedAddress'
import type { Id } from '@/app/core/common/id'
import { pathIn } from '@/platform/files'
import { extensionOf } from './fileTypes'
import { downloadAddress, filesApi, keep, type KeptFile } from './keptFiles'

export type TicketDocument = {
  readonly DocumentName: string
  /** The storage key; older documents have only their id. */
  readonly OssKey?: string | null
  readonly DocumentId?: Id | null
}

type ListedPicture = {
  /** The storage key. */
  readonly pid: string
  readonly isSign?: boolean
  readonly isLogImage?: boolean
}

/** Where the service has a document, and where this phone keeps it; null for one without a usable id. */
export function fileOfDocument(
  { DocumentName, OssKey, DocumentId }: TicketDocument,
  api = filesApi(),
): KeptFile | null {
  const extension = extensionOf(DocumentName)
  const id = String(OssKey || DocumentId || '')
  const name = `${id}.${extension}`
  if (!isFileName(id) || !isFileName(name)) return null
  const url = OssKey
    ? downloadAddress(OssKey, api)
    : `${api}tickets/docs/${encodeURIComponent(name)}`
  return { url, path: pathIn('media', name) }
}

/** Loads one file after the other, and goes on after a failure. */
async function keepEach<T>(
  records: readonly T[] | null | undefined,
  fileOf: (record: T) => KeptFile | null | Promise<KeptFile | null>,
): Promise<void> {
  for (const record of records ?? []) {
    try {
      const file = await fileOf(record)
      if (file) await keep(file)
    } catch (error) {
      console.warn('A file was not kept.', error)
    }
  }
}

/** Brings a ticket's documents onto this phone for work without a connection. */
export const downloadDocs = (documents?: readonly TicketDocument[] | null): Promise<void> =>
  keepEach(documents, fileOfDocument)

/** Brings a ticket's pictures to where they are drawn from, and then its documents. */
export async function downloadImages(
  pictures?: readonly ListedPicture[] | null,
  documents?: readonly TicketDocument[] | null,
): Promise<void> {
  await keepEach(pictures, async ({ pid }) =>
    isFileName(pid) ? { url: await storedAddress(pid), path: pathIn('media', pid) } : null,
  )
  await downloadDocs(documents)
}
