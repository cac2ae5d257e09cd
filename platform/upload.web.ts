/*
 * Builds the form from the contents of the files and posts it to RELAY_PATH instead of the real
 * address, which travels in the headers that relayHeaders makes.
 */
import { contentOf } from './files.web'
import { RELAY_FAILED, RELAY_PATH, relayHeaders } from './http.web'
import { NETWORK_FAILURE } from './networkFailure'
import { sendRequest } from './sendRequest'
import type { Upload, UploadReply } from './upload'

export type { FormPart, Upload, UploadReply } from './upload'

/** A POST as multipart form, by way of the page's own server; rejects when no answer came. */
export async function uploadForm(upload: Upload): Promise<UploadReply> {
  const { url, headers = {}, parts, ...request } = upload
  const form = new FormData()
  for (const part of parts) {
    if ('value' in part) {
      form.append(part.name, part.value)
    } else {
      const { uri, fileName, type } = part.file
      form.append(part.name, new File([await contentOf(uri)], fileName, { type }))
    }
  }
  const reply = await sendRequest({
    ...request,
    url: RELAY_PATH,
    method: 'post',
    headers: relayHeaders(url, headers),
    body: form,
  })
  // The relay can reply although the upload failed behind it. Its header tells, and the caller
  // gets a rejection like that of a lost network.
  if (reply.header(RELAY_FAILED)) throw new Error(NETWORK_FAILURE)
  return reply
}
