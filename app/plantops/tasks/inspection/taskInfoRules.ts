import { isEmptyString } from '@/app/core/common/commonUtils'
import { sameId, type Id } from '@/app/core/common/id'
import { userIdOf, type UserRecord } from '@/app/core/session/userRecord'
import { InspectionTaskType } from './inspectionEnums'
import type {
  ItemResultRecord,
  MeterReadingRecord,
  TaskGroupRecord,
  TaskInfoGroup,
  TaskInfoRow,
} from './inspectionRecords'

/** The device or the scene whose items are answered. */
export type TaskObject =
  | { readonly deviceId: Id; readonly deviceCode: string | null }
  | { readonly sceneId: Id; readonly code: string | null }

const isSet = (id: Id | null | undefined) => !isEmptyString(id) && Number(id) !== 0

/** A scene's own groups name no device. */
export const groupsOf = (groups: readonly TaskGroupRecord[], place: TaskObject) =>
  groups.filter(({ deviceId, sceneId }) =>
    'deviceCode' in place
      ? !isEmptyString(place.deviceCode) && sameId(deviceId, place.deviceId)
      : !isEmptyString(place.code) && sameId(sceneId, place.sceneId) && !isSet(deviceId),
  )

/** What was entered and not saved, by item. */
export type KeptResults = Readonly<Record<string, string>>

export function setResult(row: TaskInfoRow, result: string): void {
  row.inspectResult = result
}

export function putBack(groups: readonly TaskInfoGroup[], kept: KeptResults = {}): void {
  for (const row of groups.flatMap(({ data }) => data)) {
    const result = kept[String(row.id)]
    if (result !== undefined) setResult(row, result)
  }
}

export function toggle(group: TaskInfoGroup): void {
  group.isExpand = !group.isExpand
}

/** Asks for the present values of a group's meters. */
export const meterQuery = ({ deviceId, data }: TaskInfoGroup) => ({
  deviceId,
  abbreviationList: data.flatMap(({ tagAbbreviation }) => tagAbbreviation || []),
  tagIdList: data.flatMap(({ tagId }) => (isSet(tagId) ? tagId! : [])),
})

export function hasMeters(group: TaskInfoGroup): boolean {
  const { abbreviationList, tagIdList } = meterQuery(group)
  const isReading = group.inspectionTaskType === InspectionTaskType.chaoBi
  return isReading && abbreviationList.length + tagIdList.length > 0
}

/** The groups whose meters are to be read without being asked, each once; they are marked for it. */
export function takeUnread(groups: readonly TaskInfoGroup[]): TaskInfoGroup[] {
  const unread = groups.filter(
    group => !group.isAutoCB && !isEmptyString(group.deviceId) && hasMeters(group),
  )
  for (const group of unread) group.isAutoCB = true
  return unread
}

/** What was entered, without the rows that the user has had read anew. */
export const withoutRead = (kept: KeptResults, read: readonly TaskInfoRow[]): KeptResults =>
  Object.fromEntries(Object.entries(kept).filter(([id]) => !read.some(row => sameId(row.id, id))))

/** Puts the readings into the rows of their meters, and answers these; the others keep their value. */
export function takeReadings(groups: readonly TaskInfoGroup[], answer: unknown): TaskInfoRow[] {
  const readings: readonly MeterReadingRecord[] = Array.isArray(answer) ? answer : []
  const read: TaskInfoRow[] = []
  for (const row of groups.flatMap(({ data }) => data)) {
    const reading = readings.find(
      ({ TagId, Abbreviation }) =>
        (isSet(row.tagId) && sameId(TagId, row.tagId)) ||
        (!!row.tagAbbreviation && Abbreviation === row.tagAbbreviation),
    )
    if (isEmptyString(reading?.Value)) continue
    setResult(row, String(reading!.Value))
    read.push(row)
  }
  return read
}

export const isComplete = (groups: readonly TaskInfoGroup[]): boolean =>
  groups.every(({ data }) => data.every(({ inspectResult }) => !isEmptyString(inspectResult)))

const DIRECTLY = 1
const BY_CARD = 2

export const resultsOf = (
  groups: readonly TaskInfoGroup[],
  user: UserRecord | null,
  isCreditCard: boolean | null | undefined,
  executeTime: string,
): ItemResultRecord[] =>
  groups
    .flatMap(({ data }) => data)
    .map(({ id, taskId, inspectResult, executorType }) => ({
      id,
      taskId,
      executeTime,
      executeResult: inspectResult ?? '',
      executorId: userIdOf(user),
      executorName: user?.Name,
      executorType: {
        true: BY_CARD,
        false: DIRECTLY,
        none: executorType ?? DIRECTLY,
      }[`${isCreditCard ?? 'none'}`],
    }))

/** The choices of a row. */
export const optionsOf = ({ contentValue }: Pick<TaskInfoRow, 'contentValue'>): string[] =>
  contentValue ? contentValue.split(',') : []

/** What "是" and "否" stand for; a single option leaves "否" its own word. */
export function yesAndNo(row: Pick<TaskInfoRow, 'contentValue'>): readonly [string, string] {
  const [yes = '', no = yes && '否'] = optionsOf(row)
  return [yes, no]
}
