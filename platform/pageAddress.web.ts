import { settings } from './settings'

const HOSTS: readonly string[] = Object.values(settings.staticHosts)

/** The server of the app's own page passes on these pages; a frame can't show any other. */
export const isShownInApp = (address: string): boolean =>
  HOSTS.includes(new URL(address, location.href).host)
