import { settings } from './settings'

const staticOrigins = Object.values(settings.staticHosts).map(host => `http://${host}`)

/** Where pages of the app may come from, as the web view reads it. */
export const SHOWN_ORIGINS = ['https://*', ...staticOrigins]

/** Any other address belongs into the phone's browser. */
export const isShownInApp = (address: string): boolean =>
  address.startsWith('https://') || staticOrigins.some(origin => address.startsWith(`${origin}/`))
