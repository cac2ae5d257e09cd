import type { ImageSourcePropType } from 'react-native'
import { isEmptyString } from '@/app/core/common/commonUtils'
import type { UserRecord } from '@/app/core/session/userRecord'
import { shownTime } from '@/app/ui/format/shownTime'
import { isAssigned, placeOf, statusConvertString, type AcidBucketTask } from './bucketTask'

/** The rows that the user can act on; those of the two persons stand at these positions. */
export enum BucketItemType {
  operator = 0,
  confirm = 1,
  serialNo = 2,
  remark = 3,
}

export type BucketRow = {
  readonly title: string
  isRequire: boolean
  canEdit: boolean
  subTitle: string | null | undefined
  readonly type?: BucketItemType
  /** A line with a scan button, or a block of text. */
  readonly itemType?: 'scan' | 'tip'
  readonly placeholder?: string
}

export type BucketSection = {
  readonly title: string
  readonly icon: ImageSourcePropType
  readonly sectionType: 0 | 1
  readonly dataObj: BucketRow[]
}

export const shownRow = (title: string, subTitle: BucketRow['subTitle'] = ''): BucketRow => ({
  title,
  subTitle,
  isRequire: false,
  canEdit: false,
})

export const basicSection = (dataObj: BucketRow[]): BucketSection => ({
  title: '基本信息',
  icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
  sectionType: 0,
  dataObj,
})

export const changeSection = (dataObj: BucketRow[]): BucketSection => ({
  title: '更换操作',
  icon: require('@/app/images/ovrum/acidBucket/change.png'),
  sectionType: 1,
  dataObj,
})

export const BASIC_ROWS = ['更换位置', '计划时间', '创建人', '创建时间', '任务状态']
const emptyBasics = () => basicSection(BASIC_ROWS.map(title => shownRow(title)))

/** The form in which the two persons are chosen. */
export const AcidBucketDetailToDoData = (): BucketSection[] => {
  const person = { isRequire: true, canEdit: true, subTitle: '请选择' }
  return [
    emptyBasics(),
    changeSection([
      { title: '操作人', ...person, type: BucketItemType.operator },
      { title: '确认人', ...person, type: BucketItemType.confirm },
    ]),
  ]
}

/** The form in which the batch number of the new bucket is entered. */
export const AcidBucketDoingDetail = (): BucketSection[] => [
  emptyBasics(),
  changeSection([
    shownRow('操作人'),
    shownRow('确认人'),
    shownRow('开始时间'),
    {
      title: '酸桶批号',
      isRequire: true,
      canEdit: true,
      subTitle: '',
      itemType: 'scan',
      type: BucketItemType.serialNo,
      placeholder: '请输入扫描酸桶批号',
    },
    {
      title: '备注',
      isRequire: false,
      canEdit: true,
      subTitle: '',
      itemType: 'tip',
      type: BucketItemType.remark,
      placeholder: '请输入',
    },
  ]),
]

/** Puts the values into the rows, in their order. */
function fill(rows: readonly BucketRow[], values: readonly BucketRow['subTitle'][]): void {
  rows.forEach((row, index) => {
    row.subTitle = values[index]
  })
}

/** The values of the basic rows. */
export const basicValues = (task: Partial<AcidBucketTask>) => [
  placeOf(task),
  shownTime(task.planChangeTime, 'minute'),
  task.createBy,
  shownTime(task.createTime, 'minute'),
  statusConvertString(task.status),
]

/** Without a user, the persons of an open task remain to be chosen. */
export function convertRequestDetail(
  task: AcidBucketTask,
  form: readonly BucketSection[],
  user?: UserRecord,
): BucketSection[] {
  const isOpen = !isAssigned(task)
  const chosen = user?.RealName ?? '请选择'
  for (const { sectionType, dataObj } of form) {
    if (sectionType === 0) {
      const [place, ...others] = basicValues(task)
      fill(dataObj, [isEmptyString(task.deviceName) ? '-' : place, ...others])
    } else {
      fill(dataObj, isOpen ? [chosen, chosen] : [task.operator, task.confirm])
      for (const row of dataObj) row.isRequire = row.canEdit = isOpen
    }
  }
  return [...form]
}

export function convertExecutingRequestDetail(
  task: AcidBucketTask,
  form: readonly BucketSection[],
  isEditable: boolean,
): BucketSection[] {
  for (const { sectionType, dataObj } of form) {
    if (sectionType === 0) {
      fill(dataObj, basicValues(task))
      continue
    }
    const start = shownTime(task.actualStartTime, 'minute')
    fill(dataObj, [task.operator, task.confirm, start, task.serialNo, task.remark])
    for (const row of dataObj) {
      if (row.type !== undefined) row.canEdit = isEditable
      if (row.type === BucketItemType.serialNo) row.isRequire = isEditable
    }
  }
  return [...form]
}

/** Puts a value that the user has chosen or scanned into the form. */
export function withValue(
  form: readonly BucketSection[],
  type: BucketItemType,
  value: string,
): BucketSection[] {
  for (const row of form.flatMap(({ dataObj }) => dataObj)) {
    if (row.type === type) row.subTitle = value
  }
  return [...form]
}
