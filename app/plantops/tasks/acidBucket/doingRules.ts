import type { ExecutingInput } from './acidBucketActions'
import {
  BucketItemType,
  convertExecutingRequestDetail,
  withValue,
  type BucketSection,
} from './acidBucketDetailData'
import type { AcidBucketTask } from './bucketTask'

/** What the user has typed or scanned since the screen was opened, and not saved. */
export type Entered = { readonly serialNo?: string; readonly remark?: string }

export const FIELD_OF: Partial<Record<BucketItemType, keyof Entered>> = {
  [BucketItemType.serialNo]: 'serialNo',
  [BucketItemType.remark]: 'remark',
}

/** What was entered stays when the task arrives again. */
export function doingForm(
  task: AcidBucketTask,
  form: readonly BucketSection[],
  isEditable: boolean,
  { serialNo, remark }: Entered,
): BucketSection[] {
  let filled = convertExecutingRequestDetail(task, form, isEditable)
  if (serialNo !== undefined) filled = withValue(filled, BucketItemType.serialNo, serialNo)
  return remark === undefined ? filled : withValue(filled, BucketItemType.remark, remark)
}

export const doingInput = (
  { serialNo, remark }: AcidBucketTask,
  held: ExecutingInput,
  entered: Entered,
): ExecutingInput => ({ ...held, serialNo: serialNo ?? '', remark: remark ?? '', ...entered })

/** The edit for a press at this time. */
export const executingEdit = (
  task: AcidBucketTask,
  held: ExecutingInput,
  flow: boolean,
  now: string,
): ExecutingInput => ({
  ...held,
  actualEndTime: flow ? '' : now,
  flow,
  id: task.id,
  actualStartTime: task.actualStartTime,
  timeDate: now,
})

/** What is still unsaved after `sent` has arrived: the user may have gone on typing. */
export const enteredSince = (sent: Entered, now: Entered): Entered =>
  Object.fromEntries(
    Object.entries(now).filter(([field, text]) => text !== sent[field as keyof Entered]),
  )

/** Only what differs from the task that the user sees: the rest may have been changed by others. */
export const changedIn = (task: Partial<AcidBucketTask>, entered: Entered): Entered =>
  Object.fromEntries(
    Object.entries(entered).filter(
      ([field, text]) => text !== (task[field as keyof Entered] ?? ''),
    ),
  )
