/*
 * Describes the picture section of a repair form and builds an empty one, open and editable, as a
 * new object on each call.
 */
import type { DetailSection } from '../../common/formSections'
import { RepairDetailItemType } from '../../common/plantOpsEnums'
import type { PictureItem } from '../common/pictureItem'

export type PictureSection = DetailSection & {
  readonly sectionType: RepairDetailItemType.repairPicture
  /**
   * The array is readonly but the field is not: pictures change by assigning another array.
   */
  images: readonly PictureItem[]
}

/** For a new order as for one that exists. */
export const newPictureSection = (): PictureSection => ({
  title: '图片',
  icon: require('@/app/images/ovrum/plantOperation/maintain/tupian.png'),
  isExpand: true,
  sectionType: RepairDetailItemType.repairPicture,
  canEdit: true,
  images: [],
})
