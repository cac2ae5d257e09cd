/*
 * Keeps whether a newer version of the app is on offer and whether the user may put it off. When
 * the version check is answered, `versionOffer` compares the offer with the version from `appInfo`
 * and its result replaces the slice's earlier values.
 */
import { payloadOf } from '@/app/core/common/actions'
import { isNewerVersion } from '@/app/core/common/isNewerVersion'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import { checkVersion } from './appActions'
import { appInfo } from './appInfo'

export type VersionState = {
  readonly hasNewVersion: boolean
  /** The newer version, without the letter v. */
  readonly version: string
  readonly upgradeUri: string
  /** Whether the user may go on without the update. */
  readonly canIgnore: boolean
  readonly guideInfos: null
}

export type VersionAnswer = {
  readonly NewVersion?: string | null
  readonly ForceUpdate?: unknown
  readonly UpgradeUrl?: string | null
}

const INITIAL: VersionState = {
  hasNewVersion: false,
  version: '',
  upgradeUri: '',
  canIgnore: true,
  guideInfos: null,
}

/**
 * Removes the letter wherever it stands, in either case: `V2.3.0` becomes `2.3.0`, and null
 * becomes empty text.
 */
const withoutLetter = (version: string | null | undefined) => (version ?? '').replace(/v/gi, '')

/** What the service's offer means for the version that runs. */
export function versionOffer(
  answer: VersionAnswer | null | undefined,
  running: string | undefined,
): VersionState {
  const offered = withoutLetter(answer?.NewVersion)
  if (!offered) return INITIAL
  const current = withoutLetter(running)
  const offer = { ...INITIAL, upgradeUri: answer?.UpgradeUrl ?? '' }
  // Without a known running version nothing can be compared, so no update is announced, but the
  // address is still passed on.
  if (!current || !isNewerVersion(current, offered)) return offer
  // The text `'0'` is truthy in JavaScript and needs its own check; the number 0 and a missing
  // value already count as not forced.
  const isForced = Boolean(answer?.ForceUpdate) && answer?.ForceUpdate !== '0'
  return { ...offer, hasNewVersion: true, version: offered, canIgnore: !isForced }
}

export const versionSlice: Slice<VersionState> = {
  reducer: commonReducer(
    reducerOf(INITIAL, on => [
      on(checkVersion.answered, (_, action) =>
        versionOffer(payloadOf<VersionAnswer>(action), appInfo.get()?.versionName),
      ),
    ]),
    INITIAL,
  ),
}
