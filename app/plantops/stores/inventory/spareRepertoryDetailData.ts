/*
 * Turns a count from the service into the sections and rows of a form, applies edits to them, and
 * turns them back into the bodies for saving and submitting. `InitialSpareRepertoryDetailInfo`
 * makes the blank sections, `configSpareRepertoryDataInfo` fills them, and the change functions
 * then work on the result. Sections and rows are changed in place: what returns is a new outer
 * array around the same objects, so whoever holds the former array sees the edits too. Many rows
 * are found by position, from the front in the base section and from the end in a part, so their
 * order matters.
 */
import { isEmptyString } from '@/app/core/common/commonUtils'
import { sameId, type Id } from '@/app/core/common/id'
import { shownTime } from '@/app/ui/format/shownTime'
import { departmentLabels, type DepartmentTree } from '../../common/departmentLabels'
import { orDash, type DetailSection } from '../../common/formSections'
import { InventoryStatus, SpareRepertoryItemType } from '../../common/plantOpsEnums'
import { SpareRepertoryStatus } from './spareRepertoryStatus'

type Maybe<T> = T | null | undefined

type SparePartRecord = {
  readonly id: Id
  readonly inventoryId?: Id
  readonly name?: string
  readonly code?: string
  readonly brand?: string
  readonly typeName?: string
  /** The counted quantity. */
  readonly inventoryResults?: Maybe<number | string>
}

/** One count of the store, as the service sends it. */
export type Inventory = {
  readonly inventoryName?: string
  readonly inventoryNo?: string
  readonly planStartTime?: Maybe<string>
  readonly planEndTime?: Maybe<string>
  readonly principal?: string
  readonly executionStatus?: string
  readonly remark?: Maybe<string>
  readonly classroomId?: Maybe<Id>
  readonly ownershipSystemId?: Maybe<Id>
  readonly list?: Maybe<readonly SparePartRecord[]>
}

/**
 * The fields without `readonly` are those written after a row is built. Only the quantity row and
 * the row for the buttons carry an id; the descriptive rows have none and so can't be matched to a
 * part.
 */
export type InventoryRow = {
  readonly id?: Id
  readonly inventoryId?: Id
  readonly title?: string
  content?: string
  canEdit: boolean
  repertoryStatus?: SpareRepertoryStatus
}
/**
 * The rows of one spare part: what it is, its quantity, and while the store is being counted a row
 * for the buttons.
 */
export type InventoryItem = readonly InventoryRow[]

type BaseSection = DetailSection & {
  readonly sectionType: SpareRepertoryItemType.baseInfo
  readonly remarkTitle: string
  remark: string
  readonly dataObj: readonly { readonly title: string; content: unknown }[]
}
export type SpareListSection = DetailSection & {
  readonly sectionType: SpareRepertoryItemType.spareList
  waitData: readonly InventoryItem[]
  doneData: readonly InventoryItem[]
  showStart?: boolean
  inventoryStatus?: InventoryStatus
}
export type InventorySection = BaseSection | SpareListSection
type Sections = readonly InventorySection[]

/**
 * The position of a title is its key: `configSpareRepertoryDataInfo` fills rows 0, 1, 4, 5 and 6,
 * and `updateSpareRepertoryDepartmentAndSystemCode` fills 2 and 3. A title moved or inserted here
 * needs those numbers changed as well.
 */
const BASE_ROWS = ['盘点计划名称', '盘点编号', '课室', '系统', '计划日期', '盘点负责人', '执行状态']
const RESULT = '盘点结果'

/**
 * Each call makes new objects. The functions below write into them, so a shared constant would
 * carry the values of one count into the next.
 */
export const InitialSpareRepertoryDetailInfo = (): InventorySection[] => [
  {
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    title: '基本信息',
    isExpand: true,
    sectionType: SpareRepertoryItemType.baseInfo,
    remarkTitle: '备注',
    remark: '-',
    dataObj: BASE_ROWS.map(title => ({ title, content: '-' })),
  },
  {
    icon: require('@/app/images/ovrum/airBottle/summary.png'),
    title: '备件盘点表',
    isExpand: true,
    canEdit: true,
    sectionType: SpareRepertoryItemType.spareList,
    waitData: [],
    doneData: [],
  },
]

const baseSections = (sections: Sections) =>
  sections.filter(section => section.sectionType === SpareRepertoryItemType.baseInfo)
const spareLists = (sections: Sections) =>
  sections.filter(section => section.sectionType === SpareRepertoryItemType.spareList)

const STATUS_TEXTS = new Map([
  ['NOT_STARTED', '待执行'],
  ['EXECUTING', '执行中'],
  ['FINISHED', '已完成'],
])
export const convertSpareRepertoryStatus = (executionStatus: Maybe<string>): string =>
  STATUS_TEXTS.get(executionStatus ?? '') ?? ''

/**
 * Zero is a real result: 0 is counted, while null and undefined are not. A plain truth test would
 * send parts with no stock back to the waiting ones.
 */
const isCounted = ({ inventoryResults }: SparePartRecord) => (inventoryResults ?? null) !== null

function toItem(part: SparePartRecord, status: InventoryStatus): InventoryItem {
  const { id, inventoryId, inventoryResults } = part
  const isDone = isCounted(part)
  // A waiting part can be typed into at once. A counted one starts locked, with `canEdit` false on
  // its quantity, until `changeInventoryStatus` sets it to editing.
  const repertoryStatus = isDone ? SpareRepertoryStatus.edit : SpareRepertoryStatus.initial
  const own = { id, inventoryId, repertoryStatus }
  const rows = [
    { title: '备件名称', content: part.name, canEdit: false },
    { title: '备件编码', content: part.code, canEdit: false },
    { title: '品牌', content: part.brand, canEdit: false },
    { title: '类型', content: part.typeName, canEdit: false },
    // A missing result becomes "null", which counts as an empty text.
    { ...own, title: RESULT, content: String(inventoryResults), canEdit: !isDone },
  ]
  // While counting, a part has six rows and its quantity is the second from the end; otherwise it
  // has five and the quantity is last. The functions that edit by position rely on the six.
  const isCounting = status === InventoryStatus.inventorying
  return isCounting ? [...rows, { ...own, content: '', canEdit: true }] : rows
}

/** The labels of department and system come by `updateSpareRepertoryDepartmentAndSystemCode`. */
export function configSpareRepertoryDataInfo(
  inventory: Inventory,
  sections: Sections,
  inventoryStatus: InventoryStatus,
): InventorySection[] {
  const { planStartTime, planEndTime, executionStatus } = inventory
  // An object without keys means that no count has come yet, so the base rows keep their dashes.
  // The spare lists are still set up, as empty ones.
  for (const section of Object.keys(inventory).length > 0 ? baseSections(sections) : []) {
    // The keys are positions in `BASE_ROWS`. Rows 2 and 3 are left out on purpose, so labels
    // already written there survive a refill.
    const values = {
      0: inventory.inventoryName,
      1: inventory.inventoryNo,
      4: `${shownTime(planStartTime, 'day')}至${shownTime(planEndTime, 'day')}`,
      5: inventory.principal,
      6: convertSpareRepertoryStatus(executionStatus),
    }
    for (const [row, value] of Object.entries(values)) section.dataObj[Number(row)]!.content = value
    section.remark = orDash(inventory.remark) ?? '-'
  }
  // Only FINISHED closes a count; a missing status leaves it open to editing.
  const isOpen = executionStatus !== 'FINISHED'
  const parts = inventory.list ?? []
  const itemsOf = (some: readonly SparePartRecord[]) =>
    some.map(part => toItem(part, inventoryStatus))
  for (const section of spareLists(sections)) {
    Object.assign(section, { canEdit: isOpen, showStart: isOpen, inventoryStatus })
    // Both lists are rebuilt from the count, so quantities typed into the former rows but not yet
    // in `inventory` are lost. This is also the step that moves a part from waiting to counted.
    section.waitData = itemsOf(parts.filter(part => !isCounted(part)))
    section.doneData = itemsOf(parts.filter(isCounted))
  }
  return [...sections]
}

export function updateSpareRepertoryDepartmentAndSystemCode(
  { classroomId, ownershipSystemId }: Inventory,
  tree: DepartmentTree,
  sections: Sections,
): InventorySection[] {
  // Writes nothing but rows 2 and 3, so it may run before or after the other rows are filled, as
  // long as it gets the same sections.
  const labels = departmentLabels(tree, { department: classroomId, system: ownershipSystemId })
  for (const { dataObj } of baseSections(sections)) {
    dataObj[2]!.content = labels.department
    dataObj[3]!.content = labels.system
  }
  return [...sections]
}

const itemsIn = (sections: Sections, isDone: boolean) =>
  spareLists(sections).flatMap(({ doneData, waitData }) => (isDone ? doneData : waitData))

/** Quantities change while the store is being counted, when the row for the buttons is the last. */
export function changeInventoryResult(
  text: string,
  id: Id,
  isDone: boolean,
  sections: Sections,
): InventorySection[] {
  for (const item of itemsIn(sections, isDone)) {
    // Counting from the end passes over the row for the buttons. The part stays in its list even
    // with a quantity typed in, so `checkNoInventoryResults` goes on reporting it as waiting.
    const result = item.at(-2)!
    if (sameId(result.id, id)) result.content = text
  }
  return [...sections]
}

export function changeInventoryStatus(
  id: Id,
  isDone: boolean,
  sections: Sections,
  status: SpareRepertoryStatus,
): InventorySection[] {
  for (const item of itemsIn(sections, isDone)) {
    // Needs the row for the buttons to be last, as it is while counting. The status goes to both
    // rows so that the quantity and its buttons agree.
    const [result, buttons] = item.slice(-2) as [InventoryRow, InventoryRow]
    if (!sameId(buttons.id, id)) continue
    buttons.repertoryStatus = status
    result.repertoryStatus = status
    // Editing is the only status that unlocks the quantity; setting any other one locks it again
    // but leaves the typed text, which the caller has to put back when an edit is given up.
    result.canEdit = status === SpareRepertoryStatus.editing
  }
  return [...sections]
}

/** Whether a counted part is open and not saved. */
export const checkHasNoSaveRecords = (sections: Sections): boolean =>
  itemsIn(sections, true).some(
    item => item.at(-1)!.repertoryStatus === SpareRepertoryStatus.editing,
  )

/** Whether a part still waits to be counted. */
export const checkNoInventoryResults = (sections: Sections): boolean =>
  itemsIn(sections, false).length > 0

/** The quantity that comes back when an edit is given up. */
export const getCancelBeforeInventoryCount = ({ list }: Inventory, id: Id): number | string =>
  list?.find(part => sameId(part.id, id))?.inventoryResults ?? 0

/** Null for a part without a quantity: any text would count as one. */
function resultOf(item: InventoryItem) {
  // Found by title and not by position, so it works with and without the row for the buttons.
  // Every item from `toItem` has this row.
  const { id, content } = item.find(({ title }) => title === RESULT)!
  // A part loaded with null shows the text "null" and is sent as null again, while the text '0' is
  // sent as it is.
  return { id, inventoryResults: isEmptyString(content) ? null : content }
}

/**
 * A draft lists all parts, the counted ones first, with null for those still without a quantity.
 */
export const configSaveDraftParams = (inventoryId: Id, sections: Sections) => ({
  inventoryId,
  list: [...itemsIn(sections, true), ...itemsIn(sections, false)].map(resultOf),
})
/**
 * Only parts from the counted list are submitted. One that was just typed into still waits and is
 * left out until the sections are rebuilt from a count that holds its quantity.
 */
export const configSubmitParams = (inventoryId: Id, sections: Sections) => ({
  inventoryId,
  list: itemsIn(sections, true).map(resultOf),
})
export type InventoryResults = ReturnType<typeof configSaveDraftParams>
