/*
 * Turns an exit that the service holds into the two sections the detail screen shows, and turns
 * its spare rows back into the lines that are sent. InitialSpareOutStoreData gives the empty form;
 * configSpareOutStoreDataInfo and the department function then write into those section objects in
 * place. What they return is a new outer array around the same sections. Edits to a row go through
 * withRow, which finds it by id, while deletion goes by the row object itself.
 */
import { isEmptyString } from '@/app/core/common/commonUtils'
import { shownTime } from '@/app/ui/format/shownTime'
import { departmentLabels, type DepartmentTree } from '../../common/departmentLabels'
import { orDash, type DetailSection } from '../../common/formSections'
import { SpareOutStoreHouseItemType, SpareOutStoreStatus } from '../../common/plantOpsEnums'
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
import type { WarehouseExit, WarehouseExitLine } from './warehouseExits'

type BasicSection = DetailSection & {
  readonly sectionType: SpareOutStoreHouseItemType.basicMsg
  readonly dataObj: readonly { readonly title: string; content: unknown }[]
  readonly remarkTitle: string
  remark: string
}
/** A section of an exit that the service holds. */
export type SavedExitSection = BasicSection | SpareSection

/**
 * The order counts: the functions below write by index, with 0 for the exit number, 1 for the
 * department, 4 for the system and 7 for the related order. Moving a title here means moving those
 * indexes as well.
 */
const ROWS = ['出库单号', '课室', '出库时间', '执行人', '所属系统', '设备', '用途', '关联单号']

/**
 * A function rather than a constant, because later calls write into these objects. A shared array
 * would carry the values of one exit into the next form.
 */
export const InitialSpareOutStoreData = (): SavedExitSection[] => [
  {
    title: '基本信息',
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    isExpand: true,
    sectionType: SpareOutStoreHouseItemType.basicMsg,
    dataObj: ROWS.map(title => ({ title, content: '-' })),
    remarkTitle: '备注',
    remark: '-',
  },
  newSpareSection(true),
]

const basicSections = (sections: readonly SavedExitSection[]) =>
  sections.filter(section => section.sectionType === SpareOutStoreHouseItemType.basicMsg)

/**
 * A cancel quantity of null or undefined becomes 0, so the input starts with a number. Rows start
 * in the withdrawal status, the same one that changeSpareOutStoreStatus treats as done.
 */
const toRow = (line: WarehouseExitLine): SpareOutStoreRow => ({
  id: line.id!,
  assetEntryId: line.assetEntryId,
  spareName: line.name,
  code: line.code,
  inventory: line.inventory,
  warehouseExitId: line.warehouseExitId,
  outStoreCount: line.warehouseExitQuantity,
  withdrawalCount: line.warehouseExitCancelQuantity ?? 0,
  spareOutStatus: SpareOutStoreStatus.withdrawal,
})

/** What of an exit is sent back with it. */
const savedFields = (exit: WarehouseExit): WarehouseExit => ({
  id: exit.id,
  warehouseExitNo: exit.warehouseExitNo,
  use: exit.use,
  associatedVoucher: exit.associatedVoucher,
  recipient: exit.recipient,
  warehouseExitTime: exit.warehouseExitTime,
  remark: exit.remark,
  classroomId: exit.classroomId,
  ownershipSystemId: exit.ownershipSystemId,
  deviceId: exit.deviceId,
  deviceName: exit.deviceName,
})

/** The labels of department and system come by `updateSpareOutStoreDepartmentAndSystemCode`. */
export function configSpareOutStoreDataInfo(
  exit: WarehouseExit,
  sections: readonly SavedExitSection[],
) {
  // An exit without a single key leaves the basic section as it was. One key is enough to write
  // all six rows and the remark, so { remark: null } also passes through here.
  for (const section of Object.keys(exit).length > 0 ? basicSections(sections) : []) {
    const values = {
      0: exit.warehouseExitNo,
      2: shownTime(exit.warehouseExitTime, 'second'),
      3: exit.recipient,
      5: orDash(exit.deviceName),
      6: exit.use,
      7: orDash(exit.associatedVoucher),
    }
    // Object.entries gives the keys as text, hence Number(row). Rows 1 and 4 are absent from
    // values, so labels already written there stay whatever the order of the two calls.
    for (const [row, value] of Object.entries(values)) section.dataObj[Number(row)]!.content = value
    section.remark = orDash(exit.remark) ?? '-'
  }
  // The rows are replaced, not added to, so a second call with the same exit doesn't double them.
  // Without a detailList the section ends up empty.
  for (const section of spareSections(sections)) {
    section.isWithdrawal = true
    section.data = (exit.detailList ?? []).map(toRow)
  }
  // The input holds no detailList; the lines to send are made from the rows by
  // configExitStoreDetailList.
  return { dataInfo: [...sections], input: savedFields(exit) }
}

export function updateSpareOutStoreDepartmentAndSystemCode(
  { classroomId, ownershipSystemId }: WarehouseExit,
  tree: DepartmentTree,
  sections: readonly SavedExitSection[],
): SavedExitSection[] {
  // Only ids come with the exit, so their labels are looked up in the department tree.
  const labels = departmentLabels(tree, { department: classroomId, system: ownershipSystemId })
  for (const { dataObj } of basicSections(sections)) {
    dataObj[1]!.content = labels.department
    dataObj[4]!.content = labels.system
  }
  return [...sections]
}

export const changeSpareOutStoreStatus = (
  sections: readonly SavedExitSection[],
  status: SpareOutStoreStatus,
  row: SpareOutStoreRow,
): SavedExitSection[] =>
  withRow(sections, row, held => {
    held.spareOutStatus = status
    const isDone = status === SpareOutStoreStatus.withdrawal
    // An emptied input is tolerated while the row is being edited and becomes 0 only when the edit
    // is done.
    if (isDone && isEmptyString(held.withdrawalCount)) held.withdrawalCount = 0
  })

/** No more can come back than was taken out. */
export const updateWithdrawalCountCount = (
  sections: readonly SavedExitSection[],
  count: Count,
  row: SpareOutStoreRow,
): SavedExitSection[] =>
  withRow(sections, row, held => {
    // With 5 taken out, "3" stays the text "3", while "7", "-2" and "2a" all become 5. An empty
    // text stays empty, since Number('') is 0 and so within the range.
    held.withdrawalCount = possibleCount(count, held.outStoreCount)
  })

/** Takes out this very row, and none that is like it. */
export function deleteSpareOutStore(
  sections: readonly SavedExitSection[],
  row: SpareOutStoreRow,
): SavedExitSection[] {
  for (const section of spareSections(sections)) {
    // Compares by reference, so the caller must pass the object that the section holds. Two lines
    // with the same id can thus be told apart, and a copy removes nothing.
    section.data = section.data.filter(each => each !== row)
  }
  return [...sections]
}

/**
 * Counts may still be text here and are made numbers. A withdrawal count of 0 is sent as null: "3"
 * gives 3, while 0 and "" give null. The name, code and status of a row are not sent.
 */
export const configExitStoreDetailList = (
  sections: readonly SavedExitSection[],
): WarehouseExitLine[] =>
  spareRows(sections).map(row => ({
    id: row.id,
    assetEntryId: row.assetEntryId,
    inventory: row.inventory,
    warehouseExitId: row.warehouseExitId,
    warehouseExitQuantity: Number(row.outStoreCount),
    warehouseExitCancelQuantity: Number(row.withdrawalCount) || null,
  }))
