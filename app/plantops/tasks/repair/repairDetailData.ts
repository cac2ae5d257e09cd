/*
 * Turns a repair order, its records and its files into the sections of the detail view. Fresh
 * sections come from `InitialBasicMsgData`; separate functions then fill in the order with its
 * records, the place labels, the order's own pictures and the picture section. They write in place
 * and return a new outer array around the same sections. Both picture functions share the host,
 * which is asked for once when the module loads.
 */
import { secureStore } from '@/app/core/session/secureStore'
import { isEmptyString } from '@/app/core/common/commonUtils'
import type { Id } from '@/app/core/common/id'
import { fileAddress } from '@/app/media/attachments/fileAddress'
import { shownTime } from '@/app/ui/format/shownTime'
import { departmentLabels, type DepartmentTree } from '../../common/departmentLabels'
import { emptyRows, orDash, type DetailSection, type ShownRow } from '../../common/formSections'
import { RepairDetailItemType, RepairStatus } from '../../common/plantOpsEnums'
import { pictureItem, type FileRecord } from '../common/pictureItem'
import { newPictureSection, type PictureSection } from './repairPictures'

type Maybe<T> = T | null | undefined

/** A repair order, as the service sends it. */
export type RepairBasic = {
  readonly code?: string
  readonly name?: string
  readonly planDate?: Maybe<string>
  readonly deviceName?: Maybe<string>
  readonly type?: unknown
  readonly source?: unknown
  readonly relateCode?: Maybe<string>
  readonly departmentCode?: Maybe<Id>
  readonly systemCode?: Maybe<Id>
  readonly executorIds?: Maybe<readonly Id[]>
  readonly status?: Maybe<string>
}
export type RepairRecords = {
  readonly faultPhenomenon?: Maybe<string>
  readonly faultCause?: Maybe<string>
  readonly list?: Maybe<
    readonly {
      readonly id: Id
      readonly taskId?: Id
      readonly name?: string
      readonly record?: string
    }[]
  >
}

type BasicSection = DetailSection & {
  readonly sectionType: RepairDetailItemType.basicMsg
  readonly data: readonly ShownRow[]
  /** Addresses of the order's pictures. */
  pictures: readonly string[]
}
export type RecordLine = {
  readonly id: Id
  readonly taskId?: Id
  readonly title?: string
  content?: string
  isEdit: boolean
}
type RecordsSection = DetailSection & {
  readonly sectionType: RepairDetailItemType.repairRecords
  repairStatus: RepairStatus
  records: readonly RecordLine[]
  faultPhenomenon?: Maybe<string>
  faultCause?: Maybe<string>
}
export type RepairSection = BasicSection | RecordsSection | PictureSection

/**
 * Set by the callback below and read at each use, so a picture address is made with the host known
 * at that moment.
 */
let host = ''
secureStore.getOssBucket(known => {
  host = known
})

/**
 * The order of the titles is fixed, because `convertBasicMessage` and `bindClassAndSystemCode`
 * write the rows by position, 0 to 9. New objects on each call keep one order's values out of the
 * next.
 */
export const InitialBasicMsgData = (): RepairSection[] => [
  {
    title: '基本信息',
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    isExpand: true,
    sectionType: RepairDetailItemType.basicMsg,
    pictures: [],
    data: emptyRows(
      '工单编号',
      '工单名称',
      '计划维修时间',
      '执行人',
      '课室',
      '系统',
      '设备',
      '维修类型',
      '维修需求来源',
      '关联工单号',
    ),
  },
  {
    title: '维修记录',
    icon: require('@/app/images/ovrum/plantOperation/maintain/shebeibaoyang.png'),
    isExpand: true,
    canEdit: true,
    sectionType: RepairDetailItemType.repairRecords,
    repairStatus: RepairStatus.initial,
    records: [],
  },
  newPictureSection(),
]

/** The codes come as texts; a number is no known one. */
const textOf = (texts: ReadonlyMap<unknown, string>) => (code: unknown) => texts.get(code) ?? '-'

const convertRepairType = textOf(
  new Map([
    ['1', '内部维修'],
    ['2', '委外维修'],
  ]),
)
/** The form for new orders offers other texts under some of these codes. */
export const convertRepairSource = textOf(
  new Map([
    ['1', '巡检'],
    ['2', '异常点检'],
    ['3', '保养'],
    ['4', '厂务工单'],
    ['5', '突发故障'],
    ['9', '其他'],
  ]),
)

/**
 * The right to edit comes first: without it the status is `view`, however many records there are.
 */
function recordsStatus(canEdit: boolean, records: readonly RecordLine[]): RepairStatus {
  if (!canEdit) return RepairStatus.view
  return records.length > 0 ? RepairStatus.addHasRecordsNoInput : RepairStatus.initial
}

export function convertBasicMessage(
  basic: RepairBasic,
  records: Maybe<RepairRecords>,
  sections: readonly RepairSection[],
  userId: Maybe<Id>,
  executorText: string,
): RepairSection[] {
  const isExecutor = basic.executorIds?.includes(userId!) ?? false
  // Being an executor is not enough, as a finished order is closed to them too. A missing list of
  // executors counts as not being one.
  const canEdit = isExecutor && basic.status !== '已完成'
  for (const section of sections) {
    // Set on every section before the kinds are told apart, so the pictures and the records follow
    // it even when no records have come.
    section.canEdit = canEdit
    if (section.sectionType === RepairDetailItemType.basicMsg) {
      // Rows 4 and 5 are missing, because `bindClassAndSystemCode` fills them and a value here
      // would overwrite its labels.
      const values = {
        0: basic.code,
        1: basic.name,
        2: shownTime(basic.planDate, 'second'),
        3: executorText,
        6: orDash(basic.deviceName),
        7: convertRepairType(basic.type),
        8: convertRepairSource(basic.source),
        9: orDash(basic.relateCode),
      }
      for (const [row, value] of Object.entries(values)) {
        // Only null and undefined become a dash here. The keys come as texts from
        // `Object.entries`, hence `Number`.
        section.data[Number(row)]!.subTitle = value ?? '-'
      }
    } else if (
      section.sectionType === RepairDetailItemType.repairRecords &&
      records &&
      Object.keys(records).length > 0
    ) {
      // Null records or an object without fields do not get here, so the section then keeps the
      // records and the `repairStatus` it had.
      const { list, faultPhenomenon, faultCause } = records
      section.records = (list ?? []).map(({ id, taskId, name, record }) => ({
        id,
        taskId,
        title: name,
        content: record,
        isEdit: false,
      }))
      // Copies undefined too: a fault text missing from the new answer replaces the earlier one
      // instead of leaving it.
      Object.assign(section, { faultPhenomenon, faultCause })
      // Has to follow the assignment of `records`, whose length decides between the two editable
      // statuses.
      section.repairStatus = recordsStatus(canEdit, section.records)
    }
  }
  return [...sections]
}

export function bindClassAndSystemCode(
  { departmentCode, systemCode }: RepairBasic,
  departments: DepartmentTree,
  sections: readonly RepairSection[],
): RepairSection[] {
  const codes = { department: departmentCode, system: systemCode }
  const { department, system } = departmentLabels(departments, codes)
  for (const section of sections) {
    if (section.sectionType !== RepairDetailItemType.basicMsg) continue
    // Positions 4 and 5 are '课室' and '系统' in `InitialBasicMsgData`.
    section.data[4]!.subTitle = department
    section.data[5]!.subTitle = system
  }
  return [...sections]
}

/** The order's own pictures: of the files, those whose ids stand in the text. */
export function configRepairAbnormalImages(
  sections: readonly RepairSection[],
  files: Maybe<readonly FileRecord[]>,
  ids: Maybe<string>,
): RepairSection[] {
  // '3,7' becomes ['3', '7'], which is why ids are turned into text before they are compared. The
  // check for an empty text is needed because splitting one gives a list with one empty entry, not
  // an empty list. Spaces are not trimmed.
  const wanted = isEmptyString(ids) ? [] : ids.split(',')
  for (const section of sections) {
    if (section.sectionType !== RepairDetailItemType.basicMsg) continue
    // The pictures follow the order of `files`, not that of the ids in the text. Ids without a
    // file are passed over, and null files give no pictures.
    section.pictures = (files ?? [])
      .filter(({ id }) => wanted.includes(String(id)))
      .map(({ id }) => fileAddress(host, id))
  }
  return [...sections]
}

export function configRepairPictures(
  sections: readonly RepairSection[],
  files: Maybe<readonly FileRecord[]>,
): RepairSection[] {
  for (const section of sections) {
    if (section.sectionType !== RepairDetailItemType.repairPicture) continue
    // Takes all the files, with no choice by id. The list is replaced, so a picture that is in the
    // section but not among `files` is dropped.
    section.images = (files ?? []).map(file => pictureItem(host, file))
  }
  return [...sections]
}

/**
 * `recordsStatus` gives neither of these, so filling in loaded records with `convertBasicMessage`
 * ends the unsaved state.
 */
const UNSAVED = [RepairStatus.addHasRecordsHasInput, RepairStatus.addNoRecords]

export const checkHasNoSaveRecord = (sections: readonly RepairSection[]): boolean =>
  sections.some(
    section =>
      section.sectionType === RepairDetailItemType.repairRecords &&
      UNSAVED.includes(section.repairStatus),
  )
