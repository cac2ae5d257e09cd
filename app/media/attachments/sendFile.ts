import { authHeaders } from '@/app/media/cache/authHeaders'
import { createTurns } from '@/app/media/cache/turns'
import { getBaseUri } from '@/app/core/common/hosts'
import { sessionEpoch, tellSessionEnded } from '@/app/core/session/sessionEpoch'
import { uploadForm, type Upload } from '@/platform/upload'
import { isRefusal, isStored } from './uploadReply'

/** The service itself does not take the file, now or later. */
export class FileRefused extends Error {}

type Sending = Pick<Upload, 'parts' | 'onProgress'> & { readonly path: string }

/**
 * A phone sends only so many requests to a host at a time. More files than that would keep all other
 * requests waiting, and the last of them would be given up before they have begun.
 */
const inTurn = createTurns(3)

/** Answers the service's reply; rejects when the file did not arrive, or was refused. */
export async function sendFile({ path, ...form }: Sending): Promise<string> {
  const url = getBaseUri() + path
  // Who asked sends it, also when somebody else has logged in before its turn comes.
  const epoch = sessionEpoch()
  const headers = await authHeaders(url)
  const { status, text } = await inTurn(() => uploadForm({ ...form, url, headers }))
  if (status === 401) tellSessionEnded(epoch)
  if (status !== 200 || !isStored(text)) {
    const message = `The service has refused the file (${status}).`
    throw isRefusal(status, text) ? new FileRefused(message) : new Error(message)
  }
  return text
}
