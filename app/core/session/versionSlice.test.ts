/*
 * Checks how an offered version is judged against the running one, through `versionOffer` alone
 * and without a store.
 */
import { versionOffer, type VersionAnswer } from './versionSlice'

const UpgradeUrl = 'https://cloud.example/app'
const offer = (answer: VersionAnswer, running?: string) => {
  const { hasNewVersion, version, canIgnore } = versionOffer({ UpgradeUrl, ...answer }, running)
  return [hasNewVersion, version, canIgnore]
}

// The rows pin that parts compare as numbers, so 2.10 is newer than 2.9, and that 2.3 equals
// 2.3.0.
test.each<[string, VersionAnswer, string | undefined, unknown[]]>([
  ['a forced update', { NewVersion: 'V2.3.0', ForceUpdate: '1' }, 'v2.2.9', [true, '2.3.0', false]],
  ['forced says "0"', { NewVersion: '2.10', ForceUpdate: '0' }, '2.9', [true, '2.10', true]],
  ['the running version', { NewVersion: '2.3', ForceUpdate: 1 }, '2.3.0', [false, '', true]],
  ['no version offered', { NewVersion: null }, '2.3', [false, '', true]],
  ['a build without a version', { NewVersion: '2.3' }, undefined, [false, '', true]],
])('%s', (_, answer, running, expected) => {
  expect(offer(answer, running)).toEqual(expected)
})

// Offered and running are both 2.3 here, so there is no update, yet the address is filled in.
test('the address comes with every version that is offered', () => {
  expect(versionOffer({ NewVersion: '2.3', UpgradeUrl }, '2.3').upgradeUri).toBe(UpgradeUrl)
})
