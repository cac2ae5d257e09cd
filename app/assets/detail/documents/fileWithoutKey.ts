import type { AssetDocument } from '@/app/assets/data/nodeRecords'
import { extensionOf } from '@/app/media/attachments/fileTypes'
import type { KeptFile } from '@/app/media/attachments/keptFiles'
import { fileOfDocument } from '@/app/media/attachments/ticketDocuments'
import { pathIn } from '@/platform/files'

/** Older documents have only an id. A work order's document can have the same: this one's path differs. */
export function fileWithoutKey({ Id, FileName }: AssetDocument): KeptFile | null {
  const DocumentName = FileName ?? ''
  const file = fileOfDocument({ DocumentName, DocumentId: Id })
  return file && { ...file, path: pathIn('media', `asset-${Id}.${extensionOf(DocumentName)}`) }
}
