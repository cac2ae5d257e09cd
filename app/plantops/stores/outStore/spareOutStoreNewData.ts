/*
 * Holds the form data of an exit that is still being made: a basic section with typed rows, and a
 * section of chosen spare parts. InitialAddSpareOutStoreInfo builds it, updateSpareInfo adds
 * parts, and the other update functions fill rows, options and counts. Rows are changed in place
 * and each of these functions returns a new outer array around the same sections. Before sending,
 * the checks look for rows still being edited or with a count of zero, and configStoreDetailList
 * makes the lines.
 */
import { isEmptyString } from '@/app/core/common/commonUtils'
import type { Id } from '@/app/core/common/id'
import type { DetailSection } from '../../common/formSections'
import {
  SpareOutStoreHouseItemType,
  SpareOutStoreRowType,
  SpareOutStoreStatus,
} from '../../common/plantOpsEnums'
import {
  newSpareSection,
  possibleCount,
  spareRows,
  spareSections,
  withRow,
  type Count,
  type SpareOutStoreRow,
  type SpareSection,
} from './spareRows'
import type { WarehouseExitLine } from './warehouseExits'

/** A spare part of the store that can be chosen. */
export type SparePart = {
  /**
   * Becomes the id of the row in the form and is sent as assetEntryId, since the exit line has no
   * id of its own yet.
   */
  readonly id: Id
  readonly name?: string
  readonly code?: string
  readonly inventory?: number | null
  /** Whether it is chosen. */
  readonly editable?: boolean
}
/**
 * The shape in which the service gives a purpose; updateDropdownOptions turns it into an Option.
 */
export type Purpose = { readonly label: string; readonly value: Id }
type Option = { readonly title: string; readonly id: Id }

/**
 * The fields that aren't readonly are the ones later calls write to: canEdit, value and
 * dropdownOptions.
 */
type NewExitRow = {
  readonly isRequire: boolean
  canEdit: boolean
  readonly rowType: SpareOutStoreRowType
  readonly title: string
  value: unknown
  readonly placeholder?: string
  dropdownOptions?: readonly Option[]
}
type BasicSection = DetailSection & {
  readonly sectionType: SpareOutStoreHouseItemType.basicMsg
  readonly data: readonly NewExitRow[]
}
export type NewExitSection = BasicSection | SpareSection

type Row = readonly [
  rowType: SpareOutStoreRowType,
  title: string,
  isRequire: boolean,
  placeholder?: string,
  dropdownOptions?: readonly Option[],
]

/** Rows without a placeholder are filled by the app. */
const rows = (): readonly Row[] => [
  [SpareOutStoreRowType.warehouseExitNo, '出库单号', true],
  [SpareOutStoreRowType.class, '课室', true, '请选择', []],
  [SpareOutStoreRowType.time, '出库时间', false],
  [SpareOutStoreRowType.executor, '执行人', false],
  [SpareOutStoreRowType.system, '所属系统', false, '请选择', []],
  [SpareOutStoreRowType.device, '设备', true, '请选择'],
  [SpareOutStoreRowType.use, '用途', true, '请选择', []],
  [SpareOutStoreRowType.relateOrderNo, '关联单号', false, '请选择', []],
  [SpareOutStoreRowType.remark, '备注', false, '请输入'],
]

/**
 * Whether a row can be edited follows from its placeholder: the exit number has none and is
 * locked, the remark has one and is open. An empty option list is still truthy, so the row gets
 * its dropdownOptions field before any options have come. Each call builds new rows, which matters
 * because they are changed in place.
 */
export const InitialAddSpareOutStoreInfo = (): NewExitSection[] => [
  {
    title: '基本信息',
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    isExpand: true,
    sectionType: SpareOutStoreHouseItemType.basicMsg,
    data: rows().map(([rowType, title, isRequire, placeholder, dropdownOptions]) => ({
      isRequire,
      canEdit: placeholder !== undefined,
      rowType,
      title,
      value: '',
      ...(placeholder !== undefined && { placeholder }),
      ...(dropdownOptions && { dropdownOptions }),
    })),
  },
  newSpareSection(false),
]

/**
 * Gives the row objects themselves, not copies, so that callers can write to them. A type that
 * isn't in the form gives an empty array.
 */
const rowsOfType = (sections: readonly NewExitSection[], rowType: SpareOutStoreRowType) =>
  sections
    .flatMap(section =>
      section.sectionType === SpareOutStoreHouseItemType.basicMsg ? section.data : [],
    )
    .filter(row => row.rowType === rowType)

/** Nothing can be taken of a part that the store lacks. */
const firstCount = (inventory: SparePart['inventory']) => (Number(inventory ?? 0) > 0 ? 1 : 0)

/** Adds what was chosen; a part that is listed already gets a second row. */
export function updateSpareInfo(
  parts: readonly SparePart[] | null | undefined,
  sections: readonly NewExitSection[],
): NewExitSection[] {
  // Pushes into the array the section holds, so the rows already there and their counts stay. With
  // null or undefined parts nothing is added.
  for (const { data } of spareSections(sections)) {
    for (const { id, name, code, inventory, editable } of parts ?? []) {
      // The list may hold parts that weren't chosen; only those with the flag set get a row.
      if (!editable) continue
      data.push({
        id,
        spareName: name,
        code,
        inventory,
        outStoreCount: firstCount(inventory),
        spareOutStatus: SpareOutStoreStatus.editing,
      })
    }
  }
  return [...sections]
}

export const changeAddSpareOutStoreStatus = (
  sections: readonly NewExitSection[],
  status: SpareOutStoreStatus,
  row: SpareOutStoreRow,
): NewExitSection[] =>
  withRow(sections, row, held => {
    held.spareOutStatus = status
    const isDone = status === SpareOutStoreStatus.edit
    // An empty count is allowed while typing and filled in when the edit is done: 1 with a stock
    // of 4, 0 when the stock is 0 or unknown.
    if (isDone && isEmptyString(held.outStoreCount)) held.outStoreCount = firstCount(held.inventory)
  })

export const changeAddSpareOutStoreCancelAction = (
  sections: readonly NewExitSection[],
  status: SpareOutStoreStatus,
  row: SpareOutStoreRow,
): NewExitSection[] =>
  withRow(sections, row, held => {
    held.spareOutStatus = status
    // The count from before the edit isn't remembered, so cancelling starts again at 1, or at 0
    // without stock.
    held.outStoreCount = firstCount(held.inventory)
  })

/** No more can be taken out than the store has. */
export const updateSpareOutStoreCount = (
  sections: readonly NewExitSection[],
  count: Count,
  row: SpareOutStoreRow,
): NewExitSection[] =>
  withRow(sections, row, held => {
    // Of a stock of 4, "2" stays as typed and "9" becomes 4. An unknown stock counts as 0, so a
    // typed "1" becomes 0. Empty text passes, to be filled in when the edit is done.
    held.outStoreCount = possibleCount(count, held.inventory ?? 0)
  })

export function updateSpareRowValueWithType(
  value: unknown,
  rowType: SpareOutStoreRowType,
  sections: readonly NewExitSection[],
): NewExitSection[] {
  // Writes to the first row of the type and does nothing if there is none.
  const [row] = rowsOfType(sections, rowType)
  if (row) row.value = value
  return [...sections]
}

/** The purposes come as the service has them, all other options as the form shows them. */
export function updateDropdownOptions(
  rowType: SpareOutStoreRowType,
  options: readonly Option[] | readonly Purpose[],
  sections: readonly NewExitSection[],
): NewExitSection[] {
  // The type of row decides which shape the options have, which TypeScript can't derive from the
  // two parameters, hence the casts. A purpose { label: '维修', value: '2' } becomes { title: '维修',
  // id: '2' }.
  const shown =
    rowType === SpareOutStoreRowType.use
      ? (options as readonly Purpose[]).map(({ label, value }) => ({ title: label, id: value }))
      : (options as readonly Option[])
  for (const row of rowsOfType(sections, rowType)) row.dropdownOptions = shown
  return [...sections]
}

type RelatedOrder = {
  readonly departmentName?: string
  readonly systemName?: string
  readonly deviceName?: string
  readonly code?: string
}

/** The order says what the parts are for: its rows can no longer be changed. */
export function updateAddSpareOutStore(
  order: RelatedOrder,
  sections: readonly NewExitSection[],
  use: string,
): NewExitSection[] {
  // The exit number, time, executor and remark aren't listed, so they keep their values and their
  // canEdit.
  const values: readonly (readonly [SpareOutStoreRowType, unknown])[] = [
    [SpareOutStoreRowType.class, order.departmentName],
    [SpareOutStoreRowType.system, order.systemName],
    [SpareOutStoreRowType.device, order.deviceName],
    [SpareOutStoreRowType.use, use],
    [SpareOutStoreRowType.relateOrderNo, order.code],
  ]
  for (const [rowType, value] of values) {
    // Object.assign copies undefined too: a field the order lacks clears the value of its row, and
    // the row is locked all the same.
    for (const row of rowsOfType(sections, rowType)) Object.assign(row, { value, canEdit: false })
  }
  return [...sections]
}

/**
 * True as soon as one row is still being edited; false for a form without parts.
 */
export const checkOutStoreIsHasNoSave = (sections: readonly NewExitSection[]): boolean =>
  spareRows(sections).some(({ spareOutStatus }) => spareOutStatus === SpareOutStoreStatus.editing)

/**
 * Makes a check for one count field, which gives the name on the first row whose count is zero. An
 * emptied input counts as zero, since Number('') is 0. A field that isn't set gives NaN and is
 * passed over, which is why rows of a new exit never match on withdrawalCount.
 */
const nameOfZero =
  (field: 'outStoreCount' | 'withdrawalCount') =>
  (sections: Parameters<typeof spareRows>[0]): string =>
    spareRows(sections).find(row => Number(row[field]) === 0)?.spareName ?? ''

/** The name of a part of which none is taken out. */
export const configStoreHasZeroRecord = nameOfZero('outStoreCount')
/** The name of a part of which none came back. */
export const checkStoreHasZeroRecord = nameOfZero('withdrawalCount')

/**
 * The id is null because the line isn't saved yet, and the row's own id, that of the part, goes to
 * assetEntryId. Counts typed as text are sent as numbers.
 */
export const configStoreDetailList = (sections: readonly NewExitSection[]): WarehouseExitLine[] =>
  spareRows(sections).map(({ id, inventory, outStoreCount }) => ({
    id: null,
    assetEntryId: id,
    inventory,
    warehouseExitQuantity: Number(outStoreCount),
  }))
