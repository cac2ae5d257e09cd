import { authHeaders } from '@/app/media/cache/authHeaders'
import { getBaseUri } from '@/app/shell/common/hosts'
import { uploadForm, type Upload } from '@/platform/upload'

type Sending = Pick<Upload, 'parts' | 'onProgress'> & { readonly path: string }

/** Answers the service's reply; rejects when the file did not arrive, or was refused. */
export async function sendFile({ path, ...form }: Sending): Promise<string> {
  const url = getBaseUri() + path
  const { status, text } = await uploadForm({ ...form, url, headers: await authHeaders(url) })
  if (status !== 200 || !text) throw new Error(`The service has refused the file (${status}).`)
  return text
}
