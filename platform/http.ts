import { sendRequest } from './sendRequest'

export { NETWORK_FAILURE } from './networkFailure'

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

/** Rejects when no whole answer came. */
export async function http(request: HttpRequest): Promise<HttpReply> {
  const { text, ...reply } = await sendRequest(request)
  return { ...reply, text: async () => text }
}
