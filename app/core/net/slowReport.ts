import { http } from '@/platform/http'

const LONGEST = 20_000

/** The limit in seconds that an answered request has passed; the timer reports the longest. */
function passedLimit(elapsed: number): 10 | 2 | null {
  if (elapsed > LONGEST) return null
  if (elapsed > 10_000) return 10
  return elapsed > 2000 ? 2 : null
}

function readable(url: string): string {
  try {
    return decodeURIComponent(url)
  } catch {
    return url // A lone "%" is no escape.
  }
}

function report(host: string, query: string, url: string): void {
  const address = `${host}/bff/zt/rest/mobile/log?${query}&url=${readable(url)}`
  http({ url: address, method: 'get' }).catch(() => {
    // The report is a favour to the service; the request itself goes on.
  })
}

/** Sends a request, and tells the service when its answer keeps people waiting. */
export async function reportWhenSlow<T>(
  host: string,
  url: string,
  send: () => Promise<T>,
): Promise<T> {
  const began = Date.now()
  const timer = setTimeout(() => report(host, 'timeout=20', url), LONGEST)
  try {
    const reply = await send()
    const elapsed = Date.now() - began
    const limit = passedLimit(elapsed)
    if (limit) report(host, `timeout=${limit}&real=${elapsed}`, url)
    return reply
  } finally {
    clearTimeout(timer)
  }
}
