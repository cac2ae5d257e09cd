import { getBaseUri } from '@/app/core/common/hosts'
import { HEADERDEVICEID, JWTTOKENHEADER, TOKENHEADER } from '@/app/core/net/networkClient'
import { secureStore } from '@/app/core/session/secureStore'

/** With the "/", a host whose name only begins alike is another one. */
export const isServiceAddress = (url: string): boolean => url.startsWith(`${getBaseUri()}/`)

/** The session for a direct file transfer; nothing for an address that is not the service's. */
export async function authHeaders(url: string): Promise<Record<string, string>> {
  if (!isServiceAddress(url)) return {}
  const [token, jwt, deviceId] = await Promise.all([
    secureStore.getToken(),
    secureStore.getJwtToken(),
    secureStore.getDeviceId(),
  ])
  return {
    ...(token && { [TOKENHEADER]: token }),
    ...(jwt && { [JWTTOKENHEADER]: jwt }),
    [HEADERDEVICEID]: deviceId,
  }
}
