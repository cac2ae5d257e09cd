/*
 * Checks that getPrivacyUrl looks up the stored bucket at each call: with none set here it gives
 * the production host, and after setOssBucket the same function gives the support host.
 */
import { settings } from '@/platform/settings'
import { secureStore } from '@/app/core/session/secureStore'
import { getPrivacyUrl } from './privacyUrl'

test('the pages come from the host that belongs to the server in use', async () => {
  const { production, support } = settings.staticHosts
  expect(getPrivacyUrl()).toBe(`https://${production}/app/en/privacy.htm`)
  await secureStore.setOssBucket('https://support.amperio.example')
  expect(getPrivacyUrl('app')).toBe(`https://${support}/app/en/app.htm`)
})
