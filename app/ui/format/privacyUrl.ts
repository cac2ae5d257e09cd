import { settings } from '@/platform/settings'
import { secureStore } from '@/app/shell/session/secureStore'
import { getLanguage } from '@/app/shell/texts/localization'

const productionName = settings.productionHost.replace(/^https?:\/\//, '')

/** The privacy statement ("privacy") or the terms of use ("app"), in the user's language. */
export function getPrivacyUrl(page: 'privacy' | 'app' = 'privacy'): string {
  const isProduction = secureStore.getOssBucket().includes(productionName)
  const host = settings.staticHosts[isProduction ? 'production' : 'support']
  return `https://${host}/app/${getLanguage()}/${page}.htm`
}
