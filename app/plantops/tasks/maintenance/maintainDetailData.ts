/*
 * Turns the service's records of a maintenance task into the sections of its form and into cards
 * for parts and tools. A form starts from InitialBasicMsg, convertBasicMessage fills in the task
 * and its projects, and configMaintainPictures adds the pictures separately. Both write into the
 * sections they are given and return a new array around the same objects. The status given to each
 * item here decides later whether the task still has unfinished work.
 */
import { isEmptyString } from '@/app/core/common/commonUtils'
import { sameId, type Id } from '@/app/core/common/id'
import { secureStore } from '@/app/core/session/secureStore'
import { shownTime } from '@/app/ui/format/shownTime'
import { exitCards, type ExitRecord, type NumberedCard } from '../../common/exitCards'
import { emptyRows, orDash, type DetailSection, type ShownRow } from '../../common/formSections'
import { MaintainDetailItemType } from '../../common/plantOpsEnums'
import { pictureItem, type FileRecord, type PictureItem } from '../common/pictureItem'
import { MaintainItemsStatus } from './maintainItemsStatus'

type Maybe<T> = T | null | undefined

/** A maintenance task, as the service sends it. */
export type MaintainBasic = {
  readonly code?: string
  readonly deviceName?: string
  readonly deviceClass?: Maybe<string>
  readonly deviceType?: Maybe<string>
  readonly specification?: Maybe<string>
  readonly departmentName?: Maybe<string>
  readonly systemName?: Maybe<string>
  readonly planDate?: Maybe<string>
  readonly status?: Maybe<string>
  readonly finishedTime?: Maybe<string>
  readonly abnormalSummary?: Maybe<string>
  readonly deviceRunningSummary?: Maybe<string>
  readonly executorIds?: Maybe<readonly Id[]>
}
type ItemRecord = {
  readonly id: Id
  readonly itemName?: string
  readonly itemContent?: string
  readonly contentType?: unknown
  readonly executeResult?: Maybe<string>
  readonly contentValue?: unknown
  readonly remark?: Maybe<string>
  readonly executorType?: Maybe<Id>
}
export type ProjectRecord = {
  readonly projectId: Id
  readonly projectName?: string
  readonly items?: Maybe<readonly ItemRecord[]>
}
type Projects = Maybe<readonly ProjectRecord[]>

/**
 * The result, the remark and the status stay writable because they change while the user works;
 * the rest is fixed once converted.
 */
export type MaintainItem = {
  readonly id: Id
  readonly maintainItem?: string
  readonly maintainContent?: string
  readonly maintainType?: unknown
  maintainResult?: Maybe<string>
  readonly contentValue?: unknown
  remark?: Maybe<string>
  status: MaintainItemsStatus
}
export type MaintainProject = {
  readonly projectId: Id
  readonly title?: string
  isExpand: boolean
  readonly maintainItems: readonly MaintainItem[]
}

/**
 * Ties the content to the section type, so that a switch on sectionType lets TypeScript know which
 * of data, value or images is there.
 */
type Of<T extends MaintainDetailItemType, Content> = DetailSection & {
  readonly sectionType: T
} & Content
export type MaintainSection =
  | Of<MaintainDetailItemType.basicMsg, { readonly data: readonly ShownRow[] }>
  | Of<MaintainDetailItemType.maintainItems, { data: readonly MaintainProject[] }>
  | Of<MaintainDetailItemType.summaryExcept, { value?: Maybe<string> }>
  | Of<MaintainDetailItemType.summaryDevice, { value?: Maybe<string> }>
  | Of<MaintainDetailItemType.maintainPicture, { images: readonly PictureItem[] }>

/**
 * Each call builds new sections, which is needed because the converters write into them. The order
 * of the ten labels is a contract with the values in convertBasicMessage, which are matched by
 * position: a row added or moved here must be added or moved there too.
 */
export const InitialBasicMsg = (): MaintainSection[] => [
  {
    title: '基本信息',
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    sectionType: MaintainDetailItemType.basicMsg,
    isExpand: true,
    canEdit: false,
    data: emptyRows(
      '任务编号',
      '设备',
      '规格型号',
      '课室',
      '系统',
      '计划日期',
      '执行人',
      '执行状态',
      '执行完成时间',
      '执行方式',
    ),
  },
  {
    title: '保养项目',
    icon: require('@/app/images/ovrum/plantOperation/maintain/shebeibaoyang.png'),
    sectionType: MaintainDetailItemType.maintainItems,
    isExpand: true,
    canEdit: true,
    data: [],
  },
  {
    title: '异常总结',
    icon: require('@/app/images/ovrum/plantOperation/maintain/yichang.png'),
    sectionType: MaintainDetailItemType.summaryExcept,
    isExpand: true,
    canEdit: true,
  },
  {
    title: '设备运行总结',
    icon: require('@/app/images/ovrum/plantOperation/maintain/shebeiyunxing.png'),
    sectionType: MaintainDetailItemType.summaryDevice,
    isExpand: true,
    canEdit: true,
  },
  {
    title: '图片',
    icon: require('@/app/images/ovrum/plantOperation/maintain/tupian.png'),
    sectionType: MaintainDetailItemType.maintainPicture,
    isExpand: true,
    canEdit: true,
    images: [],
  },
]

const DIRECTLY = 1
const BY_CARD = 2
const isFinished = ({ status }: MaintainBasic) => status === '已完成'

/** How the task is done: as the last project says that says anything, unless the flag is given. */
export function getMaintainType(projects: Projects, isCard?: boolean | null): Id {
  // False is a real answer and means a direct start; only null and undefined leave the decision to
  // the projects.
  if (isCard !== undefined && isCard !== null) return isCard ? BY_CARD : DIRECTLY
  // Takes the first type named within each project, then the last of these across projects. With
  // types 1 and 2 in project A, 2 in project B and none in project C, the list is 1, 2, undefined
  // and the result is 2. If no item names a type, it is 1. The value is returned as the service
  // sent it, so it may be a string.
  const types = (projects ?? []).map(
    ({ items }) => items?.find(item => (item.executorType ?? null) !== null)?.executorType,
  )
  return types.findLast(type => (type ?? null) !== null) ?? DIRECTLY
}

/**
 * The finished check comes first, so even an unanswered item of a finished task is view only.
 * Otherwise a result or a remark alone is enough to count as saved. The editing status does not
 * come from here, as it exists only while a user is changing an item.
 */
function statusOf({ executeResult, remark }: ItemRecord, basic: MaintainBasic) {
  if (isFinished(basic)) return MaintainItemsStatus.view
  const isNew = isEmptyString(executeResult) && isEmptyString(remark)
  return isNew ? MaintainItemsStatus.new : MaintainItemsStatus.edit
}

/**
 * Builds new objects, so editing an item leaves the service's record untouched. Missing projects
 * or items become empty lists, and projects start unfolded.
 */
const projectsOf = (projects: Projects, basic: MaintainBasic): MaintainProject[] =>
  (projects ?? []).map(({ projectId, projectName, items }) => ({
    projectId,
    title: projectName,
    isExpand: true,
    maintainItems: (items ?? []).map(item => ({
      id: item.id,
      maintainItem: item.itemName,
      maintainContent: item.itemContent,
      maintainType: item.contentType,
      maintainResult: item.executeResult,
      contentValue: item.contentValue,
      remark: item.remark,
      status: statusOf(item, basic),
    })),
  }))

/**
 * Fills the given sections in place, so pass a form that may be changed. The picture section gets
 * only its edit right here and keeps its images.
 */
export function convertBasicMessage(
  basic: MaintainBasic,
  projects: Projects,
  sections: readonly MaintainSection[],
  executorNames: string,
  userId: Maybe<Id>,
  isCard?: boolean | null,
): MaintainSection[] {
  const { deviceClass, deviceType, specification } = basic
  // Editing needs both an executor's id and an unfinished task. Without a list of executors nobody
  // may edit.
  const canEdit = (basic.executorIds?.includes(userId!) ?? false) && !isFinished(basic)
  // Keep these in the order of the labels in InitialBasicMsg. The device parts get their dashes
  // one by one, so a class 'Pump' without type or model gives 'Pump/-/-'. The execution type is
  // compared with sameId because it can arrive as the string '1'.
  const values = [
    basic.code,
    basic.deviceName,
    [deviceClass, deviceType, specification].map(orDash).join('/'),
    orDash(basic.departmentName),
    orDash(basic.systemName),
    shownTime(basic.planDate, 'second'),
    executorNames,
    basic.status,
    shownTime(basic.finishedTime, 'second'),
    sameId(getMaintainType(projects, isCard), DIRECTLY) ? '直接开始' : '刷卡执行',
  ]
  for (const section of sections) {
    // Overrides the starting value in every section, including the basic one that starts as not
    // editable.
    section.canEdit = canEdit
    switch (section.sectionType) {
      case MaintainDetailItemType.basicMsg:
        // A row without a value shows a dash. Since ?? is used, an empty string is kept as it is.
        section.data.forEach((row, index) => {
          row.subTitle = values[index] ?? '-'
        })
        break
      case MaintainDetailItemType.maintainItems:
        // Replaces the projects as a whole, so text not yet saved and the folding of the former
        // ones are lost when a task is converted again.
        section.data = projectsOf(projects, basic)
        break
      case MaintainDetailItemType.summaryExcept:
        section.value = basic.abnormalSummary
        break
      case MaintainDetailItemType.summaryDevice:
        section.value = basic.deviceRunningSummary
    }
  }
  // The array is new but its sections are not: a comparison by reference notices a changed list,
  // not a changed section.
  return [...sections]
}

/**
 * Editing counts as unfinished because the text in the boxes has not been saved yet, even if the
 * item had a result before.
 */
const UNFINISHED = [MaintainItemsStatus.new, MaintainItemsStatus.editing]

/**
 * One such item in any project is enough. A form without items gives false, so it does not count
 * as incomplete.
 */
export const checkNoCompleteMaintain = (sections: readonly MaintainSection[]): boolean =>
  sections
    .flatMap(section =>
      section.sectionType === MaintainDetailItemType.maintainItems ? section.data : [],
    )
    .some(project => project.maintainItems.some(({ status }) => UNFINISHED.includes(status)))

export function configMaintainPictures(
  sections: readonly MaintainSection[],
  files: Maybe<readonly FileRecord[]>,
): MaintainSection[] {
  // Replaces the images instead of adding to them, so a repeated call makes no duplicates and
  // missing files empty the section.
  for (const section of sections) {
    if (section.sectionType !== MaintainDetailItemType.maintainPicture) continue
    section.images = (files ?? []).map(file => pictureItem(secureStore.getOssBucket(), file))
  }
  return [...sections]
}

/** One loan of a tool. */
type ToolUseRecord = {
  readonly id: Id
  readonly taskId?: Id
  readonly serialNo?: string
  readonly borrowByName?: string
  readonly name?: string
  readonly code?: string
  readonly usageStatus?: Maybe<Id>
  readonly borrowTime?: Maybe<string>
}

/**
 * Each loan becomes a card of its own with a single group of rows, whereas parts that share an
 * exit are gathered on one card. Only a usage status of 0, as number or string, reads as lent; any
 * other value, or none, reads as returned.
 */
export const convertReceivingTools = (records: Maybe<readonly ToolUseRecord[]>): NumberedCard[] =>
  (records ?? []).map(tool => ({
    id: tool.id,
    taskId: tool.taskId,
    noTitle: '领用单号',
    userTitle: '领用人',
    outboundNo: tool.serialNo,
    recipients: tool.borrowByName,
    data: [
      [
        { name: '工具名称', value: tool.name },
        { name: '工具编码', value: tool.code },
        { name: '领用状态', value: sameId(tool.usageStatus, 0) ? '已领用' : '已归还' },
        { name: '领用时间', value: shownTime(tool.borrowTime, 'second') },
      ],
    ],
  }))

/**
 * The formatter is handed in to fill gaps: an empty code becomes a dash, while a quantity of 0
 * stays 0.
 */
export const convertSpareParts = (records: Maybe<readonly ExitRecord[]>): NumberedCard[] =>
  exitCards(records, orDash)
