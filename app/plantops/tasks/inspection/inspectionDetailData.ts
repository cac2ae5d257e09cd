import { isEmptyString } from '@/app/core/common/commonUtils'
import { sameId, type Id } from '@/app/core/common/id'
import { shownTime } from '@/app/ui/format/shownTime'
import { emptyRows } from '../../common/formSections'
import { InspectionDetailItemType } from '../../common/plantOpsEnums'
import {
  InspectionRangeStatus,
  InspectionTaskStatus,
  InspectionTaskType,
  TaskType,
} from './inspectionEnums'
import type {
  DeviceRecord,
  InspectionSection,
  InspectionTaskGroup,
  ProjectItemRecord,
  RangeEntry,
  RangeLists,
  SceneRecord,
  TaskBasicRecord,
  TaskGroupRecord,
  TaskInfoGroup,
  TaskRangeRecord,
} from './inspectionRecords'

type Maybe<T> = T | null | undefined

export const InitialDetailInfo = (): InspectionSection[] => [
  {
    title: '基本信息',
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    sectionType: InspectionDetailItemType.basicMsg,
    isExpand: true,
    data: emptyRows('任务编号', '工单状态', '计划日期', '执行人'),
  },
  {
    title: '巡检范围',
    icon: require('@/app/images/ovrum/airBottle/range.png'),
    sectionType: InspectionDetailItemType.range,
    canEdit: true,
    isExpand: true,
    waiteRange: [] as RangeLists,
    doneRange: [] as RangeLists,
    rangeIndex: 0,
  },
  {
    title: '巡检总结',
    icon: require('@/app/images/ovrum/plantOperation/inspection/xunjianzj.png'),
    sectionType: InspectionDetailItemType.summary,
    isExpand: true,
    canEdit: true,
  },
]

/** The codes come as texts; a number is no known one. */
export function convertInspectionStatus(executeStatus: unknown): string {
  if (executeStatus === '2' || executeStatus === '3') return '待执行'
  if (executeStatus === '1') return '执行中'
  return executeStatus === '4' ? '已完成' : ''
}

const isExecutor = ({ executorIds }: TaskBasicRecord, userId: Maybe<Id>) =>
  executorIds?.includes(userId!) ?? false

export function convertInspectionBasic(
  basic: TaskBasicRecord,
  sections: readonly InspectionSection[],
  userId: Maybe<Id>,
  executorText: string,
): InspectionSection[] {
  const { executeStatus } = basic
  const canEdit = isExecutor(basic, userId) && !sameId(executeStatus, 4)
  for (const section of sections) {
    if (section.sectionType === InspectionDetailItemType.basicMsg) {
      const [code, status, plan, executors] = section.data
      code!.subTitle = basic.code ?? '-'
      status!.subTitle = convertInspectionStatus(executeStatus)
      plan!.subTitle = shownTime(basic.planDate, 'second')
      executors!.subTitle = executorText
    } else if (section.sectionType === InspectionDetailItemType.range) {
      section.canEdit = canEdit
    } else if (section.sectionType === InspectionDetailItemType.summary) {
      const { executeResult: result, remark, summary } = basic
      Object.assign(section, { status: executeStatus, canEdit, result, remark, summary })
    }
  }
  return [...sections]
}

const WAITING = 0
const INSPECTED = 1
const BY_CARD = 2

const rangeStatusOf = ({ status, executorType }: SceneRecord | DeviceRecord) => {
  if (sameId(status, WAITING)) return InspectionRangeStatus.waiteInspect
  return sameId(executorType, BY_CARD)
    ? InspectionRangeStatus.creditCard
    : InspectionRangeStatus.direct
}
const sceneEntry = (scene: SceneRecord): RangeEntry => {
  const { taskId, name, code, sceneId } = scene
  return { taskId, name, code, sceneId, status: rangeStatusOf(scene) }
}
const deviceEntry = (device: DeviceRecord): RangeEntry => {
  const { deviceName: name, deviceCode, deviceId } = device
  return { name, deviceCode, deviceId, status: rangeStatusOf(device) }
}

export function convertInspectionRange(
  range: Maybe<TaskRangeRecord>,
  sections: readonly InspectionSection[],
): InspectionSection[] {
  if (!range) return [...sections]
  const listsOf = (wanted: number): RangeLists => {
    const isWanted = ({ status }: SceneRecord | DeviceRecord) => sameId(status, wanted)
    return {
      scenes: (range.scenes ?? []).filter(isWanted).map(sceneEntry),
      devices: (range.devices ?? []).filter(isWanted).map(deviceEntry),
    }
  }
  for (const section of sections) {
    if (section.sectionType !== InspectionDetailItemType.range) continue
    section.waiteRange = listsOf(WAITING)
    section.doneRange = listsOf(INSPECTED)
  }
  return [...sections]
}

const kindOf = ({ type }: TaskGroupRecord) =>
  type === '抄表类' ? InspectionTaskType.chaoBi : InspectionTaskType.panDu

/** A bound of 0 is none. */
const rangeText = ({ minValue, maxValue }: ProjectItemRecord) =>
  `${minValue || '-'}~${maxValue || '-'}`

/** A device's groups say whose they are. */
function titleOf({ name, deviceId }: TaskGroupRecord, range: Maybe<TaskRangeRecord>): string {
  const device = range?.devices?.find(each => sameId(each.deviceId, deviceId))
  return device ? `${device.deviceName}#${name}` : name
}

/** Fills the sections for results, wherever the caller has put them. */
export function convertInspectionTask(
  groups: Maybe<readonly TaskGroupRecord[]>,
  range: Maybe<TaskRangeRecord>,
  basic: TaskBasicRecord,
  sections: readonly InspectionSection[],
  userId: Maybe<Id>,
): InspectionSection[] {
  const { executeStatus } = basic
  const isFixed = !isExecutor(basic, userId) || sameId(executeStatus, 4) || sameId(executeStatus, 2)
  const statusOf = ({ inspectResult }: ProjectItemRecord) => {
    if (isFixed) return InspectionTaskStatus.view
    return isEmptyString(inspectResult) ? InspectionTaskStatus.new : InspectionTaskStatus.editInit
  }
  const makeGroup = (group: TaskGroupRecord): InspectionTaskGroup => {
    const kind = kindOf(group)
    return {
      title: titleOf(group, range),
      id: group.id,
      sceneId: group.sceneId,
      deviceId: group.deviceId,
      inspectionTaskType: kind,
      isExpand: true,
      inspectionTasks: (group.projectItems ?? []).map(item => {
        const { id, taskId, taskProjectId, tagAbbreviation, tagId, tagName, inspectResult } = item
        return {
          status: statusOf(item),
          itemName: item.name,
          id,
          taskId,
          taskProjectId,
          tagAbbreviation,
          tagId,
          tagName,
          ...(kind === InspectionTaskType.panDu
            ? { content: item.content, results: inspectResult }
            : { range: rangeText(item), unit: item.unit, value: inspectResult }),
        }
      }),
    }
  }
  for (const section of sections) {
    if (section.sectionType !== InspectionDetailItemType.task) continue
    section.data = (groups ?? []).map(makeGroup)
    section.executeStatus = executeStatus
  }
  return [...sections]
}

const TASK_TYPES: Readonly<Record<number, TaskType>> = {
  1: TaskType.text,
  2: TaskType.number,
  3: TaskType.checkbox,
  4: TaskType.dropdown,
}

/** The groups of the screen on which results are entered. */
export const configTaskInfoMessage = (groups: Maybe<readonly TaskGroupRecord[]>): TaskInfoGroup[] =>
  (groups ?? []).map(group => {
    const kind = kindOf(group)
    return {
      title: group.name,
      icon: require('@/app/images/ovrum/plantOperation/inspection/xunjianxiang.png'),
      id: group.id,
      sceneId: group.sceneId,
      deviceId: group.deviceId,
      inspectionTaskType: kind,
      isExpand: true,
      data: (group.projectItems ?? []).map(item => {
        const { contentValue, id, taskId, taskProjectId, executorType, inspectResult } = item
        const { unit, tagAbbreviation, tagName, tagId } = item
        return {
          taskType: TASK_TYPES[item.contentType ?? 0],
          contentValue,
          status: InspectionTaskStatus.new,
          itemName: item.name,
          id,
          taskId,
          taskProjectId,
          executorType,
          inspectResult,
          ...(kind === InspectionTaskType.panDu
            ? { content: item.content }
            : { range: rangeText(item), unit, tagAbbreviation, tagName, tagId }),
        }
      }),
    }
  })

const isWaiting = ({ status }: SceneRecord | DeviceRecord) => sameId(status, WAITING)

export const checkInspectionTaskIsInspect = (range: Maybe<TaskRangeRecord>): boolean =>
  [...(range?.scenes ?? []), ...(range?.devices ?? [])].some(isWaiting)

const UNFINISHED = [InspectionTaskStatus.new, InspectionTaskStatus.editing]

export const checkNoCompleteTask = (sections: readonly InspectionSection[]): boolean =>
  sections
    .flatMap(section => (section.sectionType === InspectionDetailItemType.task ? section.data : []))
    .some(group => group.inspectionTasks.some(({ status }) => UNFINISHED.includes(status)))

/** The device itself, while it waits to be inspected. */
export const findDeviceIdByDeviceCode = (code: string, devices: Maybe<readonly DeviceRecord[]>) =>
  devices?.find(device => isWaiting(device) && sameId(device.deviceCode, code))

/** The scene itself, while it waits to be inspected. */
export const findSceneIdBySceneCode = (code: string, scenes: Maybe<readonly SceneRecord[]>) =>
  scenes?.find(scene => isWaiting(scene) && sameId(scene.code, code))
