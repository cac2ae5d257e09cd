import type { ImageSourcePropType } from 'react-native'
import { localStr } from '@/app/core/texts/localization'

export type ToolbarPicture = 'add' | 'edit' | 'delete' | 'filter' | 'share' | 'calender'

export type ToolbarAction = {
  /** The label of an action without a picture; for the others, what a screen reader says. */
  readonly title?: string
  /** One of the bar's own pictures; it wins over `icon`. */
  readonly iconType?: ToolbarPicture
  readonly icon?: ImageSourcePropType
  /** Draws the glyph that `type` names. */
  readonly isFontIcon?: boolean
  readonly type?: string
  /** The action shows only to users who hold this privilege. */
  readonly code?: string
  readonly disable?: boolean
  readonly testID?: string
}

/** The handlers of a bar go by the position among these actions, not among all. */
export const shownActions = (
  actions: readonly ToolbarAction[],
  hasAuth: (code: string) => boolean,
): readonly ToolbarAction[] => actions.filter(({ code }) => !code || hasAuth(code))

const PICTURE_NAMES = {
  add: 'app_add',
  edit: 'app_edit',
  delete: 'app_delete',
  filter: 'app_filter',
  share: 'app_share',
  calender: 'app_calendar',
} as const

const GLYPH_NAMES: Readonly<Record<string, string>> = {
  icon_more: 'app_more',
  icon_add: 'app_add',
  icon_search: 'app_search',
  icon_scan: 'app_scan',
}

/** What a screen reader says for an action. */
export function spokenName({ title, iconType, type = '' }: ToolbarAction): string | undefined {
  // Some screens give a glyph's character code as its title.
  if (title && !title.startsWith('&#')) return title
  const name = iconType ? PICTURE_NAMES[iconType] : GLYPH_NAMES[type]
  return name && localStr(name)
}

/** Only "transparent" counts as a colour of the bar; every other one gives the brand colour. */
export function barColors(color: string, borderColor: string, brand: string) {
  if (color === 'transparent') return { background: 'transparent', border: 'transparent' }
  return { background: brand, border: borderColor || brand }
}
