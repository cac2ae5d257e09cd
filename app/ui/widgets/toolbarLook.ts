import type { ImageSourcePropType } from 'react-native'

/** The pictures of the bar itself, for its actions. */
export type ToolbarPicture = 'add' | 'edit' | 'delete' | 'filter' | 'share' | 'calender'

type Pictures = Readonly<
  Partial<Record<ToolbarPicture, ImageSourcePropType>> &
    Record<'back' | 'close', ImageSourcePropType>
>

/** How a kit draws its bar. */
export type ToolbarLook = {
  readonly background: string
  readonly border: string
  readonly navigation: string
  readonly title: string
  readonly suffix: string
  readonly arrow: string
  /** Texts and glyphs of actions; pictures have one colour in both states. */
  readonly enabled: string
  readonly disabled: string
  readonly picture: string
  readonly pictures: Pictures
  /** The size of the navigation picture, where it isn't its own. */
  readonly navigationSize?: number
}

export const toolbarPictures: Pictures = {
  back: require('@/app/images/back_arrow/back_arrow.png'),
  close: require('@/app/images/close/close.png'),
  add: require('@/app/images/add/add.png'),
  edit: require('@/app/images/edit/edit.png'),
  delete: require('@/app/images/delete/delete.png'),
  filter: require('@/app/images/filter/filter.png'),
  share: require('@/app/images/share/screen_share.png'),
  calender: require('@/app/images/ovrum/nav/calender.png'),
}
