import { isProduction } from '@/app/core/common/hosts'
import { secureStore } from '@/app/core/session/secureStore'
import { getLanguage } from '@/app/core/texts/localization'
import { settings } from '@/platform/settings'

/** The privacy statement ("privacy") or the terms of use ("app"), in the user's language. */
export function getPrivacyUrl(page: 'privacy' | 'app' = 'privacy'): string {
  const kind = isProduction(secureStore.getOssBucket()) ? 'production' : 'support'
  return `https://${settings.staticHosts[kind]}/app/${getLanguage()}/${page}.htm`
}
