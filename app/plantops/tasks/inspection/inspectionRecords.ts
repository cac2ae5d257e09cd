import type { ImageSourcePropType } from 'react-native'
import type { Id } from '@/app/core/common/id'
import type { DetailSection, ShownRow } from '../../common/formSections'
import type { InspectionDetailItemType } from '../../common/plantOpsEnums'
import type {
  InspectionRangeStatus,
  InspectionTaskStatus,
  InspectionTaskType,
  TaskType,
} from './inspectionEnums'

type Maybe<T> = T | null | undefined

// As the service sends them.

export type ProjectItemRecord = {
  readonly id: Id
  readonly name?: string
  readonly taskId?: Id
  readonly taskProjectId?: Id
  readonly content?: string
  readonly contentType?: number
  /** The options, joined by ",". */
  readonly contentValue?: Maybe<string>
  /** 1 inspected directly, 2 by card. */
  readonly executorType?: Maybe<number>
  readonly inspectResult?: Maybe<string>
  readonly minValue?: Maybe<Id>
  readonly maxValue?: Maybe<Id>
  readonly unit?: Maybe<string>
  readonly tagAbbreviation?: Maybe<string>
  readonly tagId?: Maybe<Id>
  readonly tagName?: Maybe<string>
}

export type TaskGroupRecord = {
  readonly id: Id
  readonly name: string
  readonly type?: Maybe<string>
  readonly sceneId?: Maybe<Id>
  /** 0 or missing for what belongs to the scene itself. */
  readonly deviceId?: Maybe<Id>
  readonly projectItems?: Maybe<readonly ProjectItemRecord[]>
}

export type TaskBasicRecord = {
  readonly code?: string
  readonly executeStatus?: Maybe<Id>
  readonly planDate?: Maybe<string>
  readonly executorIds?: Maybe<readonly Id[]>
  readonly executeResult?: Maybe<string>
  readonly remark?: Maybe<string>
  readonly summary?: Maybe<string>
}

type Visited = { readonly status?: Maybe<Id>; readonly executorType?: Maybe<Id> }
export type SceneRecord = Visited & {
  readonly taskId?: Id
  readonly name?: string
  readonly code?: string
  readonly sceneId?: Id
}
export type DeviceRecord = Visited & {
  readonly deviceName?: string
  readonly deviceCode?: string
  readonly deviceId?: Id
}
export type TaskRangeRecord = {
  readonly scenes?: Maybe<readonly SceneRecord[]>
  readonly devices?: Maybe<readonly DeviceRecord[]>
}

export type MeterReadingRecord = {
  readonly TagId?: Maybe<Id>
  readonly Abbreviation?: Maybe<string>
  readonly Value?: Maybe<Id>
}

/** The result of one item, as the service wants it. */
export type ItemResultRecord = {
  readonly id: Id
  readonly taskId?: Id
  readonly executeTime: string
  readonly executeResult: string
  readonly executorId?: Id
  readonly executorName?: string
  readonly executorType: number
}

// As the screens hold them. Their lists and rows change in place.

export type RangeEntry = {
  readonly name?: string
  readonly status: InspectionRangeStatus
  readonly taskId?: Id
  readonly code?: string
  readonly sceneId?: Id
  readonly deviceCode?: string
  readonly deviceId?: Id
}
/** Both lists are missing until the range has been filled. */
export type RangeLists = {
  readonly scenes?: readonly RangeEntry[]
  readonly devices?: readonly RangeEntry[]
}

type Place = Pick<TaskGroupRecord, 'id' | 'sceneId' | 'deviceId'>
type Item = Pick<ProjectItemRecord, 'id' | 'taskId' | 'taskProjectId' | 'content' | 'unit'> &
  Pick<ProjectItemRecord, 'tagAbbreviation' | 'tagId' | 'tagName'> & {
    readonly itemName?: string
    /** Of a meter. */
    readonly range?: string
    status: InspectionTaskStatus
  }

export type InspectionTaskRow = Item & { results?: Maybe<string>; value?: Maybe<string> }
export type InspectionTaskGroup = Place & {
  readonly title: string
  readonly inspectionTaskType: InspectionTaskType
  isExpand: boolean
  readonly inspectionTasks: readonly InspectionTaskRow[]
}

export type TaskInfoRow = Item &
  Pick<ProjectItemRecord, 'contentValue' | 'executorType'> & {
    readonly taskType?: TaskType
    inspectResult: Maybe<string>
  }
export type TaskInfoGroup = Place & {
  readonly title: string
  readonly icon: ImageSourcePropType
  readonly inspectionTaskType: InspectionTaskType
  isExpand: boolean
  readonly data: readonly TaskInfoRow[]
  /** Its meters have been read once without being asked. */
  isAutoCB?: boolean
}

type BasicSection = DetailSection & {
  readonly sectionType: InspectionDetailItemType.basicMsg
  readonly data: readonly ShownRow[]
}
type RangeSection = DetailSection & {
  readonly sectionType: InspectionDetailItemType.range
  waiteRange: RangeLists
  doneRange: RangeLists
  /** 0 shows what waits, 1 what is inspected. */
  rangeIndex: 0 | 1
}
type TaskSection = DetailSection & {
  readonly sectionType: InspectionDetailItemType.task
  data: readonly InspectionTaskGroup[]
  executeStatus?: Maybe<Id>
}
type SummarySection = DetailSection & {
  readonly sectionType: InspectionDetailItemType.summary
  status?: Maybe<Id>
  result?: Maybe<string>
  remark?: Maybe<string>
  summary?: Maybe<string>
}
export type InspectionSection = BasicSection | RangeSection | TaskSection | SummarySection
