import { NETWORK_FAILURE } from './http'

type FormRequest = {
  readonly url: string
  readonly headers?: Readonly<Record<string, string>>
  readonly form: FormData
  readonly onProgress?: (sent: number, total: number) => void
  readonly signal?: AbortSignal
}

export type FormReply = {
  readonly status: number
  readonly text: string
  readonly header: (name: string) => string | null
}

/** A video may take long: only a connection that moves nothing any more is given up. */
const PATIENCE = 120_000

/** Only this kind of request tells how much has been sent. */
export const sendForm = ({ url, headers = {}, form, onProgress, signal }: FormRequest) =>
  new Promise<FormReply>((resolve, reject) => {
    const request = new XMLHttpRequest()
    const abort = () => request.abort()
    const end = () => {
      clearTimeout(timer)
      signal?.removeEventListener('abort', abort)
      // A request that has loaded is settled by now.
      reject(new Error(NETWORK_FAILURE))
    }
    let timer = setTimeout(abort, PATIENCE)
    request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
      clearTimeout(timer)
      timer = setTimeout(abort, PATIENCE)
      if (lengthComputable) onProgress?.(loaded, total)
    }
    request.onload = () => {
      const { status, responseText } = request
      resolve({ status, text: responseText, header: name => request.getResponseHeader(name) })
    }
    request.onloadend = end
    if (signal?.aborted) return end()
    signal?.addEventListener('abort', abort)
    request.open('POST', url)
    // The session travels in a header of its own: the phone's cookie jar stays out of it.
    request.withCredentials = false
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.send(form)
  })
