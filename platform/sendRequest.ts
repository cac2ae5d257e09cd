import type { HttpRequest } from './http'
import { NETWORK_FAILURE } from './networkFailure'

type SentRequest = Omit<HttpRequest, 'body'> & {
  readonly body?: string | FormData
  readonly onProgress?: (sent: number, total: number) => void
  readonly signal?: AbortSignal
}

type SentReply = {
  readonly status: number
  readonly text: string
  readonly header: (name: string) => string | null
}

/**
 * No phone gives up by itself: where the reception is lost, a request would wait forever. A video may
 * take long, so that only a connection counts as lost that moves nothing any more.
 */
const PATIENCE = 120_000

/**
 * Not with `fetch`: it doesn't tell how much has been sent. On iPhones it never answers for a text
 * whose connection broke, and on Android it hands over the half that came.
 */
export const sendRequest = ({ url, method, headers = {}, body, onProgress, signal }: SentRequest) =>
  new Promise<SentReply>((resolve, reject) => {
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
    request.open(method.toUpperCase(), url)
    // The session travels in a header of its own: the phone's cookie jar stays out of it.
    request.withCredentials = false
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.send(body ?? null)
  })
