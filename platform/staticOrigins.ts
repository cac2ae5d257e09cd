import { settings } from './settings'

/** The app's own pages may also come by plain HTTP. */
export const STATIC_ORIGINS = Object.values(settings.staticHosts).map(host => `http://${host}`)
