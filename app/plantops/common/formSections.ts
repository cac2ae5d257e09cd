import type { ImageSourcePropType } from 'react-native'
import { isEmptyString } from '@/app/core/common/commonUtils'

/**
 * One section of a form; its feature adds the rows and what else it needs. The functions of a form
 * change its sections in place and answer a new list, which the store then holds: no form may share a
 * record with another one.
 */
export type DetailSection = {
  readonly title: string
  readonly icon: ImageSourcePropType
  readonly sectionType: number
  isExpand?: boolean
  canEdit?: boolean
}

export type ShownRow = { readonly title: string; subTitle: string }

/** Rows that show "-" until they are filled. */
export const emptyRows = (...titles: readonly string[]): ShownRow[] =>
  titles.map(title => ({ title, subTitle: '-' }))

/** A shown value; "-" stands for a missing one. */
export const orDash = <T>(value: T) => (isEmptyString(value) ? '-' : value)
