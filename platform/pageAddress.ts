import { STATIC_ORIGINS } from './staticOrigins'

/** Any other address belongs into the phone's browser. */
export const isShownInApp = (address: string): boolean =>
  address.startsWith('https://') || STATIC_ORIGINS.some(origin => address.startsWith(`${origin}/`))
