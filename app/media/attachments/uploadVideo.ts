import { sendFile } from './sendFile'

type Attachment = { readonly key: string; readonly uri: string; readonly name: string }

/** Only the service's answer completes an upload. */
function percentage(sent: number, total: number): string {
  const percent = (100 * sent) / total
  return `${percent >= 100 ? 99 : Math.round(percent)}%`
}

/** Uploads an attachment of any kind under its key. It ends in one of the two callbacks. */
export async function uploadVideo(
  { key, uri, name }: Attachment,
  onSuccess: () => void,
  onFailure: () => void,
  onProgress?: (text: string, sent: number, total: number) => void,
): Promise<void> {
  const isStored = await sendFile({
    path: '/bff/zt/rest/zt/commonUploadFile',
    parts: [
      { name: 'key', value: key },
      { name: 'file', file: { uri, fileName: name, type: 'application/octet-stream' } },
    ],
    onProgress: (sent, total) => onProgress?.(percentage(sent, total), sent, total),
  }).then(
    () => true,
    error => {
      console.warn('An attachment was not uploaded.', key, error)
      return false
    },
  )
  if (isStored) onSuccess()
  else onFailure()
}
