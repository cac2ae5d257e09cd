import { settings } from '@/platform/settings'
import { secureStore } from '@/app/shell/session/secureStore'

let baseHost: string | null = null
let storedHost = settings.productionHost
let validationHost = ''

/** A session must not travel to the production host because the phone's own host was read late. */
export const hostIsKnown = new Promise<void>(resolve => {
  secureStore.getOssBucket(host => {
    storedHost = host
    resolve()
  })
})

/** The service's address as scheme and host, without a trailing "/". */
export const getBaseUri = (): string => baseHost ?? storedHost

/** Pictures and files come from the same host. */
export const getImageHost = getBaseUri

export function setImageHost(host: string): void {
  baseHost = host
}

/** Sends every request to a host that the user wants to change to, so that it can be tried. */
export function setValidateHost(host: string): void {
  validationHost = host
  baseHost = host
}

/** Ends the trial. The base host stays the one that was tried. */
export function clearValidateHost(): void {
  validationHost = ''
}

/** Where the next request goes. */
export const currentHost = (): string => validationHost || getBaseUri()
