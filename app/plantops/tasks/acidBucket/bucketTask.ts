/*
 * Describes an acid bucket change and answers the questions that the forms and rules ask of it:
 * who is on it, where the bucket stands and how its status reads. The functions are pure and
 * accept absent fields.
 */
import { sameId, type Id } from '@/app/core/common/id'

/** The change of an acid bucket, as the service keeps it. */
export type AcidBucketTask = {
  readonly id: Id
  readonly deviceName?: string | null
  readonly positionName?: string | null
  readonly planChangeTime?: string | null
  readonly createBy?: string | null
  readonly createTime?: string | null
  readonly status?: string | null
  readonly operator?: string | null
  readonly operatorId?: Id | null
  readonly confirm?: string | null
  readonly confirmId?: Id | null
  readonly actualStartTime?: string | null
  readonly actualEndTime?: string | null
  /** The batch number of the new bucket. */
  readonly serialNo?: string | null
  readonly remark?: string | null
}

type Persons = Pick<AcidBucketTask, 'operatorId' | 'confirmId'>

/**
 * Null and undefined count as 0, so they, 0, negative ids and text that is no number are all
 * unset; '3' is set.
 */
const isSet = (id: Id | null | undefined) => Number(id ?? 0) > 0

/**
 * One person is enough here, whereas hasBothPersons needs two.
 */
export const isAssigned = ({ operatorId, confirmId }: Persons): boolean =>
  isSet(operatorId) || isSet(confirmId)

export const hasBothPersons = ({ operatorId, confirmId }: Persons): boolean =>
  isSet(operatorId) && isSet(confirmId)

export const takesPart = (userId: Id | undefined, { operatorId, confirmId }: Persons): boolean =>
  sameId(userId, operatorId) || sameId(userId, confirmId)

/** Behind a unit's name, where the bucket stands at it. */
export const positionText = ({ positionName }: Partial<AcidBucketTask>): string =>
  positionName ? `(${positionName})` : ''

/**
 * '硫酸单元' with position 'A' gives '硫酸单元(A)'; with neither, the result is empty.
 */
export const placeOf = (task: Partial<AcidBucketTask>): string =>
  (task.deviceName ?? '') + positionText(task)

export function statusConvertString(status: string | null | undefined): string {
  if (!status) return ''
  if (status === 'FORE_EXECUTE') return '待执行'
  // Any other non-empty status, even an unknown one, reads as finished.
  return status === 'EXECUTEING' ? '执行中' : '已完成'
}
