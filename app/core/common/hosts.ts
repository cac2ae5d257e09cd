import { settings } from '@/platform/settings'

let baseHost: string | null = null
let storedHost = settings.productionHost
let validationHost = ''

/** The service's address as scheme and host, without a trailing "/". */
export const getBaseUri = (): string => baseHost ?? storedHost

/** Pictures and files come from the same host. */
export const getImageHost = getBaseUri

export function setImageHost(host: string): void {
  baseHost = host
}

/** The host that this phone keeps. One that was set before it had been read stays in use. */
export function setStoredHost(host: string): void {
  storedHost = host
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

const productionName = settings.productionHost.replace(/^https?:\/\//, '')

export const isProduction = (host: string): boolean => host.includes(productionName)
