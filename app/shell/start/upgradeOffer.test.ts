import type { VersionState } from '@/app/core/session/versionSlice'
import { answerAlert, openAlerts } from '@/app/ui/dialogs/modalAlert'
import { offerUpgrade } from './upgradeOffer'

const NEWER: VersionState = {
  hasNewVersion: true,
  version: '2.4.0',
  upgradeUri: '',
  canIgnore: true,
  guideInfos: null,
}

/** How many alerts are open after the offer. */
function offer(version: Partial<VersionState> = {}): number {
  offerUpgrade({ ...NEWER, ...version }, jest.fn())
  return openAlerts.get().length
}

test('a declined update is not offered again, save by force; a still newer one is', () => {
  expect(offer()).toBe(1)
  answerAlert(openAlerts.get()[0]!.id, 0)
  expect(offer()).toBe(0)
  expect(offer({ version: '2.5.0' })).toBe(1)
  expect(offer({ canIgnore: false })).toBe(2)
})
