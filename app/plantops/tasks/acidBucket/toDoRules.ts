import { isEmptyString } from '@/app/core/common/commonUtils'
import { sameId, type Id } from '@/app/core/common/id'
import { userIdOf, type UserRecord } from '@/app/core/session/userRecord'
import type { OrgUser } from '../gasBottles/airBottleActions'
import type { ForExecuteInput } from './acidBucketActions'
import {
  BucketItemType,
  convertRequestDetail,
  withValue,
  type BucketSection,
} from './acidBucketDetailData'
import { hasBothPersons, isAssigned, takesPart, type AcidBucketTask } from './bucketTask'

export type PersonRole = BucketItemType.operator | BucketItemType.confirm

/** Whom the user has chosen himself since the screen was opened. */
export type Chosen = Partial<
  Pick<ForExecuteInput, 'operator' | 'operatorId' | 'confirm' | 'confirmId'>
>

export const personChosen = (role: PersonRole, { userId, realName }: OrgUser): Chosen =>
  role === BucketItemType.operator
    ? { operator: realName, operatorId: userId }
    : { confirm: realName, confirmId: userId }

/** The user, if he belongs to the people who can be chosen. */
export const memberAmong = (people: readonly OrgUser[], user: UserRecord | null) =>
  people.some(({ userId }) => sameId(userId, userIdOf(user))) ? user! : undefined

/** A chosen person stays when the task arrives again, unless it has been given to others. */
export function toDoForm(
  task: AcidBucketTask,
  form: readonly BucketSection[],
  member: UserRecord | undefined,
  { operator, confirm }: Chosen,
): BucketSection[] {
  let filled = convertRequestDetail(task, form, member)
  if (isAssigned(task)) return filled
  if (operator) filled = withValue(filled, BucketItemType.operator, operator)
  return confirm ? withValue(filled, BucketItemType.confirm, confirm) : filled
}

export function toDoInput(
  task: AcidBucketTask,
  held: ForExecuteInput,
  member: UserRecord | undefined,
  chosen: Chosen,
): ForExecuteInput {
  if (hasBothPersons(task)) {
    const { id, operator, operatorId, confirm, confirmId } = task
    return {
      ...held,
      id,
      operator: operator ?? '',
      operatorId: operatorId ?? undefined,
      confirm: confirm ?? '',
      confirmId: confirmId ?? undefined,
    }
  }
  const name = member?.RealName ?? ''
  const id = userIdOf(member)
  const own = member && { operator: name, operatorId: id, confirm: name, confirmId: id }
  return { ...held, ...own, ...(isAssigned(task) ? {} : chosen) }
}

/** Whether somebody else was first. The user's own edit may have arrived without an answer. */
export const isTakenByOthers = (now: AcidBucketTask, asked: ForExecuteInput): boolean =>
  isAssigned(now) &&
  !(sameId(now.operatorId, asked.operatorId) && sameId(now.confirmId, asked.confirmId))

/** What the user has to mend before the persons can be sent. */
export function faultOfPersons(input: ForExecuteInput, userId: Id | undefined): string | undefined {
  const { operator, operatorId, confirm, confirmId } = input
  if (isEmptyString(operator) || sameId(operatorId, -1)) return '请选择操作人'
  if (isEmptyString(confirm) || sameId(confirmId, -1)) return '请选择确认人'
  if (!takesPart(userId, input)) return '确认人或操作人必须有一个是当前操作人'
  return undefined
}

/** Saving is for the persons alone: a task that has them can only be started, by one of them. */
export function toDoSteps(
  task: AcidBucketTask,
  userId: Id | undefined,
): readonly ('save' | 'start')[] {
  if (!isAssigned(task)) return ['save', 'start']
  return takesPart(userId, task) ? ['start'] : []
}
