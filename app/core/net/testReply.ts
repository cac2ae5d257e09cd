import type { HttpReply } from '@/platform/http'

/** For tests: a reply of the service. A text is sent as it is, anything else as JSON. */
export const testReply = (
  body: unknown,
  status = 200,
  setCookie: string | null = null,
): HttpReply => ({
  status,
  header: () => setCookie,
  text: async () => (typeof body === 'string' ? body : JSON.stringify(body)),
})
