import { settings } from './settings'

/** The app's own pages come without a certificate, too. */
export const STATIC_ORIGINS = Object.values(settings.staticHosts).map(host => `http://${host}`)
