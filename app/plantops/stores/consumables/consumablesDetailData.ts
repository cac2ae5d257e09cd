/*
 * Fills, edits and reads back the sectioned form of one replacement ticket. A ticket goes through
 * `convertBasicMessage`, which writes its values into the sections that `InitialDetailInfo` made,
 * while `updateDepartmentAndSystemCode` adds two labels that need the department tree. User
 * actions then change the rows of the exchange list, and the last functions turn the form and the
 * ticket into request bodies. The functions that change the form write into the section objects
 * they are given and return a new outer array around those same objects, so a comparison by
 * reference sees a new form but unchanged sections.
 */
import { isEmptyString } from '@/app/core/common/commonUtils'
import { sameId, type Id } from '@/app/core/common/id'
import { shownTime } from '@/app/ui/format/shownTime'
import { departmentLabels, type DepartmentTree } from '../../common/departmentLabels'
import { exitCards, type ExitRecord, type NumberedCard } from '../../common/exitCards'
import { emptyRows, orDash } from '../../common/formSections'
import {
  ConsumablesDetailItemType,
  ConsumablesReplacementStatus,
  ConsumablesStatus,
} from '../../common/plantOpsEnums'
import { presentTime } from '../../common/timeText'
import type { WarehouseExit } from '../outStore/warehouseExits'
import type {
  ConsumablesReplacementRow,
  ConsumablesSection,
  ConsumablesSelection,
  ConsumablesTicket,
  Maybe,
  SpareRecord,
} from './consumablesRecords'

/**
 * The array is readonly but the sections in it are not, which is what lets the functions below
 * assign to `data`, `status` and `canEdit`.
 */
type Sections = readonly ConsumablesSection[]

/**
 * A function and not a constant, because the sections are written to in place and each form needs
 * its own. The order of the basic rows is a contract: other functions address them by index,
 * counted from 0, so 4 is 课室, 5 is 系统 and 7 is 工单状态. A row that is added or moved here must be
 * followed there.
 */
export const InitialDetailInfo = (): ConsumablesSection[] => [
  {
    title: '基本信息',
    canEdit: false,
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    isExpand: true,
    sectionType: ConsumablesDetailItemType.basicMsg,
    data: emptyRows(
      '工单编号',
      '工单名称',
      '计划执行时间',
      '执行人',
      '课室',
      '系统',
      '设备',
      '工单状态',
      '取消原因',
      '工单描述',
    ),
  },
  {
    title: '耗材更换清单',
    canEdit: true,
    icon: require('@/app/images/ovrum/consumables/haocaigenhuanqingdan.png'),
    sectionType: ConsumablesDetailItemType.exchangeList,
    status: ConsumablesStatus.waitExecute,
    data: [],
  },
  {
    title: '备件出库单',
    canEdit: true,
    icon: require('@/app/images/ovrum/consumables/beijianchukudan.png'),
    sectionType: ConsumablesDetailItemType.outbound,
    data: [],
  },
]

const exchangeLists = (sections: Sections) =>
  sections.filter(section => section.sectionType === ConsumablesDetailItemType.exchangeList)
/**
 * The array is new but the rows in it are the form's own, so a change to a row found here shows in
 * the form.
 */
const replacementRows = (sections: Sections) => exchangeLists(sections).flatMap(({ data }) => data)

const EXECUTING = 1
const COMPLETE = 4
/** The codes come as texts; a number is no known one. */
const STATUS_TEXTS = new Map<unknown, string>([
  ['3', '待执行'],
  ['1', '执行中'],
  ['4', '已完成'],
])

/**
 * Whatever matches neither code, a missing status included, counts as waiting.
 */
function listStatus({ status }: ConsumablesTicket): ConsumablesStatus {
  if (sameId(status, COMPLETE)) return ConsumablesStatus.complete
  return sameId(status, EXECUTING) ? ConsumablesStatus.executing : ConsumablesStatus.waitExecute
}

/**
 * A row opens for input only while the ticket is being executed and no quantity is recorded. A
 * quantity of 0 is a recorded one: 0 ?? null stays 0, so the row is `initial`, while null or
 * undefined gives `edit`.
 */
function inputStatus({ status }: ConsumablesTicket, { quantity }: SpareRecord) {
  if (sameId(status, COMPLETE)) return ConsumablesReplacementStatus.preview
  const isOpen = sameId(status, EXECUTING) && (quantity ?? null) === null
  return isOpen ? ConsumablesReplacementStatus.edit : ConsumablesReplacementStatus.initial
}

type User = { readonly Id?: Id; readonly TitleCode?: Maybe<Id> }

/**
 * String() joins a list with commas, so [3, 7] and '3,7' both become '3,7' and split into the ids
 * 3 and 7. The code of a title is compared with the whole text and not with its pieces.
 */
function isTaskOf({ taskObject }: ConsumablesTicket, user: Maybe<User>): boolean {
  if (isEmptyString(taskObject)) return false
  const named = String(taskObject)
  return named.split(',').some(id => sameId(id, user?.Id)) || sameId(named, user?.TitleCode)
}

/** The labels of department and system come by `updateDepartmentAndSystemCode`. */
export function convertBasicMessage(
  ticket: ConsumablesTicket,
  sections: Sections,
  user: Maybe<User>,
  executorText: string,
): ConsumablesSection[] {
  // One flag for the whole form: it replaces the `canEdit` values that the sections started with.
  const canEdit = !sameId(ticket.status, COMPLETE) && isTaskOf(ticket, user)
  for (const section of sections) {
    section.canEdit = canEdit
    if (section.sectionType === ConsumablesDetailItemType.basicMsg) {
      // The keys are row indexes. 4 and 5 are left out, so this function and the one for the
      // labels can run in either order without undoing each other.
      const values = {
        0: ticket.code,
        1: ticket.name,
        2: shownTime(ticket.planDate, 'second'),
        3: executorText,
        6: orDash(ticket.deviceName),
        7: STATUS_TEXTS.get(ticket.status),
        8: orDash(ticket.cancelReason),
        9: orDash(ticket.remark),
      }
      for (const [row, value] of Object.entries(values)) {
        // Object.entries turns the keys into texts, hence Number(). Only null and undefined become
        // '-': a status that has no text in the map gives undefined and so shows '-', while an
        // empty text stays empty.
        section.data[Number(row)]!.subTitle = value ?? '-'
      }
    } else if (section.sectionType === ConsumablesDetailItemType.exchangeList) {
      section.status = listStatus(ticket)
      // The rows are built anew from the ticket, so input that was not sent yet is lost when this
      // runs again.
      section.data = (ticket.spareList ?? []).map(spare => ({
        id: spare.sparePartAssetId,
        ticketId: spare.ticketId,
        name: spare.name,
        code: spare.sparePartCode,
        quantity: spare.quantity,
        inputStatus: inputStatus(ticket, spare),
        inputPlaceholder: '请输入',
      }))
    } else {
      section.data = convertWarehouseExitList(ticket.warehouseExitList)
    }
  }
  return [...sections]
}

/**
 * Touches nothing but rows 4 and 5 of the basic section, which must therefore exist already.
 */
export function updateDepartmentAndSystemCode(
  { departmentCode, systemCode }: ConsumablesTicket,
  tree: DepartmentTree,
  sections: Sections,
): ConsumablesSection[] {
  const labels = departmentLabels(tree, { department: departmentCode, system: systemCode })
  for (const section of sections) {
    if (section.sectionType !== ConsumablesDetailItemType.basicMsg) continue
    section.data[4]!.subTitle = labels.department
    section.data[5]!.subTitle = labels.system
  }
  return [...sections]
}

export const convertWarehouseExitList = (records: Maybe<readonly ExitRecord[]>): NumberedCard[] =>
  exitCards(records)

/**
 * The first selection of a ticket. Its `id` is the id of the spare part, the same one that
 * `didSelectedConsumables` compares to find out what is new.
 */
export const configConsumablesList = ({ spareList }: ConsumablesTicket): ConsumablesSelection[] =>
  (spareList ?? []).map(({ sparePartAssetId, name, sparePartCode, quantity }) => ({
    id: sparePartAssetId,
    name,
    sparePartCode,
    quantity,
  }))

export function changeConsumablesStatus(
  sections: Sections,
  id: Id,
  status: ConsumablesReplacementStatus,
): ConsumablesSection[] {
  // The first row with this id is changed. An id that is not in the list changes nothing, and a
  // new array is returned all the same.
  const row = replacementRows(sections).find(each => sameId(each.id, id))
  if (row) row.inputStatus = status
  return [...sections]
}

/**
 * True while at least one row is still open for input, so true means that something waits to be
 * saved. An empty list gives false.
 */
export const checkHasNoSaveRecords = (sections: Sections): boolean =>
  replacementRows(sections).some(row => row.inputStatus === ConsumablesReplacementStatus.edit)

type ChosenPart = { readonly id: Id; readonly name?: string; readonly code?: string }

/** Adds what is chosen and not selected yet, to the form and to the selection. */
export function didSelectedConsumables(
  sections: Sections,
  chosen: readonly ChosenPart[],
  selection: ConsumablesSelection[],
) {
  // Only the selection is asked, not the rows of the form, so the two must be kept in step. With 5
  // selected and 5 and 8 chosen, only 8 is added, with quantity 1 and open for input.
  const added = chosen.filter(part => !selection.some(({ id }) => sameId(id, part.id)))
  for (const { data } of exchangeLists(sections)) {
    data.push(
      ...added.map(({ id, name, code }) => ({
        id,
        name,
        code,
        quantity: 1,
        inputPlaceholder: '请输入',
        inputStatus: ConsumablesReplacementStatus.edit,
      })),
    )
  }
  // The caller's own array grows here, and it is the one that comes back as `selectedList`.
  selection.push(
    ...added.map(({ id, name, code }) => ({ id, name, sparePartCode: code, quantity: 1 })),
  )
  return { detailInfo: [...sections], selectedList: selection }
}

/** Takes out this very row, and none that is like it. */
export function removeConsumables(
  row: ConsumablesReplacementRow,
  sections: Sections,
  selection: readonly ConsumablesSelection[],
) {
  // Rows are compared by reference, so the caller must pass the object that the form holds; a copy
  // with the same values removes nothing.
  for (const section of exchangeLists(sections)) {
    section.data = section.data.filter(each => each !== row)
  }
  // The selection goes by id instead, and unlike in `didSelectedConsumables` the result is a new
  // array.
  const consumablesList = selection.filter(({ id }) => !sameId(id, row.id))
  return { detailInfo: [...sections], consumablesList }
}

/**
 * The quantity may be a number or the typed text; it goes into the request as it is.
 */
type TakenPart = { readonly id: Id; readonly quantity: number | string }

/** What has spare parts leave the store for the ticket. */
export const configGenerateWarehouseExitParams = (
  warehouseExitNo: unknown,
  parts: readonly TakenPart[],
  ticket: ConsumablesTicket,
  recipient: string,
): WarehouseExit => ({
  detailList: parts.map(({ id, quantity }) => ({
    assetEntryId: id,
    warehouseExitQuantity: quantity,
  })),
  deviceId: ticket.deviceId,
  deviceName: ticket.deviceName,
  classroomId: ticket.departmentCode,
  ownershipSystemId: ticket.systemCode,
  warehouseExitTime: presentTime(),
  use: '耗材更换',
  associatedVoucher: ticket.code,
  recipient,
  warehouseExitNo,
})

/** The ticket goes back whole, with what was replaced and the numbers of its exits. */
export const configConsumablesSubmitParams = (ticket: ConsumablesTicket, sections: Sections) => ({
  ...ticket,
  spareList: replacementRows(sections).map(({ id, code, quantity, name }) => ({
    sparePartAssetId: id,
    sparePartCode: code,
    quantity,
    name,
  })),
  taskObject: ticket.taskObject?.toString(),
  warehouseExitList: sections.flatMap(section =>
    section.sectionType === ConsumablesDetailItemType.outbound
      ? section.data.map(({ outboundNo }) => outboundNo)
      : [],
  ),
})
/**
 * Derived from the function, so the type follows when a field is added to the request.
 */
export type ConsumablesSubmission = ReturnType<typeof configConsumablesSubmitParams>
