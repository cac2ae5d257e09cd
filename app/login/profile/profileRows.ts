/*
 * Builds the profile's rows as plain data, in their order on the screen, without knowing what a
 * press on them does.
 */
import type { TextKey } from '@/app/core/texts/localization'
import type { UserRecord } from '@/app/core/session/userRecord'

/**
 * An id is also the row's React key, the end of its `testID` and the key under which the screen
 * looks up its action.
 */
type RowId = 'account' | 'displayName' | 'customer' | 'privacy' | 'terms' | 'deregister' | 'version'

export type ProfileRow = {
  readonly id: RowId
  /** A key of the text tables. */
  readonly title: TextKey
  /**
   * Absent on rows that only lead somewhere.
   */
  readonly value?: string
}

/** What the profile tab lists, from top to bottom. */
export const profileRows = (
  user: UserRecord | null,
  customerName: string | null,
  versionName: string,
): readonly ProfileRow[] => [
  { id: 'account', title: 'lang_profile_account', value: user?.username },
  { id: 'displayName', title: 'lang_profile_display_name', value: user?.displayName },
  { id: 'customer', title: 'lang_profile_my_partner', value: customerName || '-' },
  { id: 'privacy', title: 'lang_privacy_statement' },
  { id: 'terms', title: '使用协议' },
  { id: 'deregister', title: '注销账号' },
  { id: 'version', title: 'lang_profile_version', value: `V${versionName}` },
]
