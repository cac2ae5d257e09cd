/*
 * Builds the sections that show one abnormal check, and reads back from them what is to be saved.
 * Fresh sections come from `InitialAbnormalData`; the filling functions then write the check, the
 * place labels and the records into them in place, and return a new outer array around the same
 * section objects. Who may edit is decided once, from executors and status, and steers both the
 * offer to add and the status of loaded records.
 */
import { isEmptyString } from '@/app/core/common/commonUtils'
import type { Id } from '@/app/core/common/id'
import { shownTime } from '@/app/ui/format/shownTime'
import { departmentLabels, type DepartmentTree } from '../../common/departmentLabels'
import { orDash, type DetailSection } from '../../common/formSections'
import { AbnormalDetailItemType, AbnormalDetailRecordStatus } from '../../common/plantOpsEnums'

type Maybe<T> = T | null | undefined

/** A check of something abnormal, as the service sends it. */
export type PointCheck = {
  readonly code?: string
  readonly name?: string
  readonly occurrenceTime?: Maybe<string>
  readonly deviceName?: Maybe<string>
  readonly source?: unknown
  readonly comment?: Maybe<string>
  readonly executorIds?: Maybe<readonly Id[]>
  readonly status?: Maybe<string>
  readonly executeResult?: Maybe<string>
  readonly departmentCode?: Maybe<Id>
  readonly systemCode?: Maybe<Id>
  readonly taskId?: Id
}
type CheckRecord = {
  readonly id: Id
  readonly taskId?: Id
  readonly code?: Maybe<string>
  readonly comment?: Maybe<string>
}
export type AbnormalRecordRow = {
  /** "" for a record that is not saved yet. */
  readonly id: Id
  readonly taskId?: Id
  readonly code: string
  comment: Maybe<string>
  recordStatus: AbnormalDetailRecordStatus
}

type BasicSection = DetailSection & {
  readonly sectionType: AbnormalDetailItemType.basicMsg
  readonly remarkTitle: string
  remark: Maybe<string>
  readonly dataObj: readonly { readonly title: string; content: Maybe<string> }[]
}
type RecordSection = DetailSection & {
  readonly sectionType: AbnormalDetailItemType.abnormalRecord
  /** Whether the form offers to add a record. */
  showAdd: boolean
  taskResult: string
  records: AbnormalRecordRow[]
}
export type AbnormalSection = BasicSection | RecordSection

/**
 * The order is fixed, because values are written by position: 3 is '执行人', 6 is '设备'. Moving or
 * inserting a title means changing the numbers in `configAbnormalDataInfo` and
 * `updateClassAndSystemCode` as well.
 */
const ROWS = ['工单编号', '工单名称', '产生时间', '执行人', '课室', '系统', '设备', '来源']

/**
 * Gives new objects on each call. The sections are changed in place later, so a shared constant
 * would carry the values of one check into the next.
 */
export const InitialAbnormalData = (): AbnormalSection[] => [
  {
    title: '基本信息',
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    isExpand: true,
    sectionType: AbnormalDetailItemType.basicMsg,
    remarkTitle: '异常点检内容',
    remark: '',
    dataObj: ROWS.map(title => ({ title, content: '-' })),
  },
  {
    title: '点检记录',
    icon: require('@/app/images/ovrum/airBottle/summary.png'),
    showAdd: true,
    taskResult: '',
    sectionType: AbnormalDetailItemType.abnormalRecord,
    records: [],
  },
]

const SOURCES = new Map<unknown, string>([
  ['1', 'Quellview报警'],
  ['2', 'SCADA'],
  ['3', '异常'],
  ['4', 'callin通知'],
  ['9', '其他'],
])
/** The codes come as texts; a number is no known one. */
export const convertAbnormalSource = (source: unknown): string => SOURCES.get(source) ?? '-'

/**
 * Without a list of executors nobody may edit. `includes` compares without converting, so for [5]
 * the user 5 matches and '5' does not.
 */
const mayEdit = ({ executorIds, status }: PointCheck, userId: Maybe<Id>) =>
  (executorIds?.includes(userId!) ?? false) && status !== '已完成'

const recordSections = (sections: readonly AbnormalSection[]) =>
  sections.filter(section => section.sectionType === AbnormalDetailItemType.abnormalRecord)
const basicSections = (sections: readonly AbnormalSection[]) =>
  sections.filter(section => section.sectionType === AbnormalDetailItemType.basicMsg)
const rowsOf = (sections: readonly AbnormalSection[]) =>
  recordSections(sections).flatMap(({ records }) => records)

/** The labels of department and system come by `updateClassAndSystemCode`. */
export function configAbnormalDataInfo(
  check: PointCheck,
  sections: readonly AbnormalSection[],
  userId: Maybe<Id>,
  executorText: string,
): AbnormalSection[] {
  // A check without fields, such as the `{}` held before an answer, leaves the basic rows as they
  // are. The record section below is set in either case.
  for (const section of Object.keys(check).length > 0 ? basicSections(sections) : []) {
    // Rows 4 and 5 are left out, as `updateClassAndSystemCode` fills them; writing them here would
    // overwrite its labels.
    const values = {
      0: check.code,
      1: check.name,
      2: shownTime(check.occurrenceTime, 'second'),
      3: executorText,
      6: check.deviceName,
      7: convertAbnormalSource(check.source),
    }
    for (const [row, value] of Object.entries(values)) section.dataObj[Number(row)]!.content = value
    section.remark = check.comment
  }
  for (const section of recordSections(sections)) {
    section.showAdd = mayEdit(check, userId)
    // Only null and undefined fall through `??`, so an empty result stays empty. `showAdd` has to
    // be set first, because it picks between the prompt and the dash.
    section.taskResult = check.executeResult ?? (section.showAdd ? '请选择' : '-')
  }
  // The array is new but the sections in it are the same objects, so a change shows by comparing
  // the arrays and not by comparing their sections.
  return [...sections]
}

export function updateClassAndSystemCode(
  { departmentCode, systemCode }: PointCheck,
  tree: DepartmentTree,
  sections: readonly AbnormalSection[],
): AbnormalSection[] {
  const labels = departmentLabels(tree, { department: departmentCode, system: systemCode })
  for (const { dataObj } of basicSections(sections)) {
    // Positions 4 and 5 are '课室' and '系统' in `ROWS`.
    dataObj[4]!.content = labels.department
    dataObj[5]!.content = labels.system
  }
  return [...sections]
}

export function configAbnormalRecord(
  check: PointCheck,
  records: Maybe<readonly CheckRecord[]>,
  sections: readonly AbnormalSection[],
  userId: Maybe<Id>,
): AbnormalSection[] {
  const { edit, preview } = AbnormalDetailRecordStatus
  const recordStatus = mayEdit(check, userId) ? edit : preview
  for (const section of recordSections(sections)) {
    // The rows are replaced, not merged: any row added by `addRecordToDataInfo` and not among
    // `records` is gone afterwards. Null records give an empty list.
    section.records = (records ?? []).map(({ id, taskId, code, comment }) => ({
      id,
      taskId,
      comment,
      code: orDash(code) ?? '-',
      recordStatus,
    }))
  }
  return [...sections]
}

/** `count` is the number of records that are there. */
export function addRecordToDataInfo(
  sections: readonly AbnormalSection[],
  taskId: Id | undefined,
  count: number | string,
): AbnormalSection[] {
  // The count may be a text, so it is converted before adding: '1' gives '2', where '1' + 1 would
  // give '11'.
  const code = String(Number(count) + 1)
  const recordStatus = AbnormalDetailRecordStatus.initial
  for (const { records } of recordSections(sections)) {
    // The empty id marks the row as new for `hasEmptyRecord`, and the initial status makes it
    // count in `hasEditingRecord`.
    records.push({ id: '', taskId, code, comment: '', recordStatus })
  }
  return [...sections]
}

/** What saves the records: those that are there, and the new ones. */
export const configAbnormalRecordsParams = (
  sections: readonly AbnormalSection[],
  { taskId: checkId }: PointCheck,
) => ({
  taskId: checkId,
  list: rowsOf(sections).map(({ id, taskId, code, comment }) => ({ id, taskId, code, comment })),
})
export type AbnormalRecordsParams = ReturnType<typeof configAbnormalRecordsParams>

/**
 * Loaded rows get `edit` or `preview`, neither of which is listed, so they do not count as unsaved
 * until their status changes.
 */
const UNSAVED = [AbnormalDetailRecordStatus.initial, AbnormalDetailRecordStatus.editing]

export const hasEditingRecord = (sections: readonly AbnormalSection[]): boolean =>
  rowsOf(sections).some(({ recordStatus }) => UNSAVED.includes(recordStatus))

/**
 * Goes by the id and not by the status: a saved row that is being edited counts in
 * `hasEditingRecord` but not here.
 */
export const hasEmptyRecord = (sections: readonly AbnormalSection[]): boolean =>
  rowsOf(sections).some(({ id }) => isEmptyString(id))

export const hasRecords = (sections: readonly AbnormalSection[]): boolean =>
  rowsOf(sections).length > 0
