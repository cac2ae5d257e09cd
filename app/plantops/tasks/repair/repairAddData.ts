/*
 * Builds the form for a new repair order and keeps it filled. `InitialAddRepairInfo` makes one
 * section of rows and one of pictures; later calls find a row by its `rowType`, or a picture by
 * its name, and change it in place. They return a new outer array around the same sections. The
 * picture ids for the order are read from the form at the end.
 */
import type { Id } from '@/app/core/common/id'
import { isRecord, parseJson } from '@/app/core/common/json'
import type { DetailSection } from '../../common/formSections'
import { RepairAddRowType, RepairDetailItemType } from '../../common/plantOpsEnums'
import { newPictureSection, type PictureSection } from './repairPictures'

export type RepairOption = { readonly title: string; readonly id: Id }

export type RepairAddRow = {
  readonly isRequire: boolean
  readonly canEdit: boolean
  readonly rowType: RepairAddRowType
  readonly title: string
  /**
   * Starts as '' in each row and then takes whatever `updateRowValueWithType` is given, so a
   * reader has to know the shape by `rowType`.
   */
  value: unknown
  readonly placeholder?: string
  dropdownOptions?: readonly RepairOption[]
}
type BasicSection = DetailSection & {
  readonly sectionType: RepairDetailItemType.basicMsg
  readonly data: readonly RepairAddRow[]
}
export type RepairAddSection = BasicSection | PictureSection

const TYPES = ['内部维修', '委外维修']
/**
 * '其他' is not listed, because `numbered` would give it '6' as the sixth title; `rows` appends it
 * with its own id '9'.
 */
const SOURCES = ['巡检', '保养', '异常点检', '厂务工务', '突发故障']

/**
 * Ids are texts counted from 1: '内部维修' gets '1' and '委外维修' gets '2'. They follow the position, so
 * a title inserted in the middle shifts the ids of all titles after it.
 */
const numbered = (titles: readonly string[]): RepairOption[] =>
  titles.map((title, index) => ({ title, id: String(index + 1) }))

type Row = readonly [
  rowType: RepairAddRowType,
  title: string,
  isRequire: boolean,
  placeholder?: string,
  dropdownOptions?: readonly RepairOption[],
]

/**
 * The empty option lists of '课室' and '系统' stand until `updateDepartmentCodes` and
 * `updateSystemCodes` bring theirs. Rows without a fifth entry have undefined options.
 */
const rows = (): readonly Row[] => [
  [RepairAddRowType.orderNo, '工单编号', true],
  [RepairAddRowType.orderName, '工单名称', true, '请输入'],
  [RepairAddRowType.department, '课室', true, '请选择', []],
  [RepairAddRowType.system, '系统', false, '请选择', []],
  [RepairAddRowType.device, '设备', true, '请选择'],
  [RepairAddRowType.repairType, '维修类型', true, '内部维修/委外维修', numbered(TYPES)],
  [
    ...([RepairAddRowType.repairSource, '维修需求来源', true] as const),
    '巡检/保养/异常点检/厂务工务/突发故障/其他',
    [...numbered(SOURCES), { title: '其他', id: '9' }],
  ],
  [RepairAddRowType.relateOrderNo, '关联工单', false, '请选择'],
  [RepairAddRowType.faultDescription, '故障描述', true, '请输入'],
]

/**
 * The order number is the one row that cannot be edited. Each call makes new row objects, which
 * the update functions rely on, as they write into them.
 */
export const InitialAddRepairInfo = (): RepairAddSection[] => [
  {
    title: '基本信息',
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    isExpand: true,
    sectionType: RepairDetailItemType.basicMsg,
    data: rows().map(([rowType, title, isRequire, placeholder, dropdownOptions]) => ({
      isRequire,
      canEdit: rowType !== RepairAddRowType.orderNo,
      rowType,
      title,
      value: '',
      placeholder,
      dropdownOptions,
    })),
  },
  newPictureSection(),
]

/**
 * `flatMap` removes one level of nesting, so `data` is wrapped once more: the result is one list
 * of rows for each basic section, and other sections add nothing.
 */
const rowLists = (sections: readonly RepairAddSection[]) =>
  sections.flatMap(section =>
    section.sectionType === RepairDetailItemType.basicMsg ? [section.data] : [],
  )
const picturesOf = (sections: readonly RepairAddSection[]) =>
  sections.flatMap(section =>
    section.sectionType === RepairDetailItemType.repairPicture ? section.images : [],
  )

/**
 * Fixes the row type first and returns the function that fills in options, so departments and
 * systems share one loop. Only the options are replaced: a `value` chosen from earlier ones stays
 * until it is set anew.
 */
const offer =
  (rowType: RepairAddRowType) =>
  (options: readonly RepairOption[], sections: readonly RepairAddSection[]): RepairAddSection[] => {
    for (const row of rowLists(sections).flat()) {
      if (row.rowType === rowType) row.dropdownOptions = options
    }
    return [...sections]
  }

export const updateDepartmentCodes = offer(RepairAddRowType.department)
export const updateSystemCodes = offer(RepairAddRowType.system)

export function updateRowValueWithType(
  value: unknown,
  rowType: RepairAddRowType,
  sections: readonly RepairAddSection[],
): RepairAddSection[] {
  for (const list of rowLists(sections)) {
    // Takes the first row of that type in each list. If there is none, the rows stay as they are,
    // yet a new outer array is returned all the same.
    const row = list.find(each => each.rowType === rowType)
    if (row) row.value = value
  }
  return [...sections]
}

/** The ids of the pictures that the service has. */
export const configFileAttribute = (sections: readonly RepairAddSection[]) =>
  picturesOf(sections).map(({ id }) => id)

/** Notes in the form that a picture has arrived; `answer` is the text that its upload got. */
export function configRepairPictures(
  answer: string,
  sections: readonly RepairAddSection[],
): RepairAddSection[] {
  const reply = parseJson(answer)
  // Both the reply and its `data` have to be records before a field is read. Otherwise `file` is
  // undefined, and the check below returns without touching a picture.
  const file = isRecord(reply) && isRecord(reply.data) ? reply.data : undefined
  // Without a name, the answer tells of no picture.
  if (file?.fileName === undefined) return [...sections]
  for (const picture of picturesOf(sections)) {
    // The name links the answer to the picture, as the id only arrives with it. The loop does not
    // stop at the first match, so each picture of that name is marked.
    if (picture.name !== file.fileName) continue
    Object.assign(picture, { canRemove: true, needUpload: false, id: file.id })
  }
  return [...sections]
}
