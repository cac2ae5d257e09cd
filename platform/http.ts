export type HttpRequest = {
  readonly url: string
  readonly method: string
  readonly headers?: Readonly<Record<string, string>>
  readonly body?: string
}

export type HttpReply = {
  readonly status: number
  /** The header's whole text, or null. "Set-Cookie" can be read in the browser too. */
  readonly header: (name: string) => string | null
  readonly text: () => Promise<string>
}

/** The message of every transport failure; a reply of any status is no failure. */
export const NETWORK_FAILURE = 'Network request failed'

/** No phone gives up by itself: where the reception is lost, a request would wait forever. */
const LONGEST = 120_000

/**
 * Not with `fetch`: on iPhones it never answers for a text whose connection broke, and on Android it
 * hands over the half that came.
 */
export const http = ({ url, method, headers = {}, body }: HttpRequest): Promise<HttpReply> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest()
    const timer = setTimeout(() => request.abort(), LONGEST)
    request.onload = () => {
      const text = request.responseText
      resolve({
        status: request.status,
        header: name => request.getResponseHeader(name),
        text: async () => text,
      })
    }
    // It comes after every ending; a request that has loaded is settled by then.
    request.onloadend = () => {
      clearTimeout(timer)
      reject(new Error(NETWORK_FAILURE))
    }
    request.open(method.toUpperCase(), url)
    // The session travels in a header of its own: the phone's cookie jar stays out of it.
    request.withCredentials = false
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.send(body ?? null)
  })
