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

export async function http({ url, method, headers, body }: HttpRequest): Promise<HttpReply> {
  let reply: Response
  try {
    reply = await fetch(url, {
      method: method.toUpperCase(),
      headers,
      body,
      // The session travels in a header of its own: the phone's cookie jar stays out of it.
      credentials: 'omit',
      signal: AbortSignal.timeout(LONGEST),
    })
  } catch (cause) {
    throw new Error(NETWORK_FAILURE, { cause })
  }
  return {
    status: reply.status,
    header: name => reply.headers.get(name),
    text: () =>
      reply.text().catch(cause => {
        throw new Error(NETWORK_FAILURE, { cause })
      }),
  }
}
