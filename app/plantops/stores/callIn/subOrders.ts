/*
 * Turns one department's part of an order into the row that the form shows. `toOrderRow` looks up
 * the department's name, decides whether the user may edit the part, and waits for the links to
 * its files. The links carry a token from the secure store, which is why the whole conversion is
 * asynchronous.
 */
import { isEmptyString } from '@/app/core/common/commonUtils'
import { sameId, type Id } from '@/app/core/common/id'
import { secureStore } from '@/app/core/session/secureStore'
import { settings } from '@/platform/settings'
import { textOf } from './callInTexts'

export enum CallInOrderStatus {
  pending = 2,
  processing = 3,
  solved = 4,
}

export type Maybe<T> = T | null | undefined

type FileRecord = {
  /** Its name on the file server. */
  readonly file: string
  readonly name?: string
}
/** What one department has to do about an order. */
export type SubOrder = {
  readonly orderId: Id
  readonly subOrderId: Id
  readonly deptId?: Id
  readonly name?: Maybe<string>
  readonly state?: number
  readonly callee?: Maybe<string>
  readonly content?: Maybe<string>
  readonly files?: Maybe<readonly FileRecord[]>
}

export type Department = { readonly id: Id; readonly name?: string }
export type Departments = Maybe<readonly Department[]>
export type OwnDepartments = Maybe<readonly Pick<Department, 'id'>[]>

type FileLink = {
  readonly uri: string
  readonly name?: string
  readonly file: string
  readonly needUpload: boolean
  readonly canRemove: boolean
}
export type OrderRow = {
  readonly orderId: Id
  readonly subOrderId: Id
  readonly department: string
  readonly handel: Maybe<string>
  readonly status: Maybe<number>
  readonly canEdit: boolean
  readonly statusString: string
  readonly contact: string
  readonly tel: Maybe<string>
  readonly content: string
  readonly pictures: readonly FileLink[]
  readonly files: Maybe<readonly FileRecord[]>
}

/**
 * `solved` has no entry because the fallback covers it. The same goes for any other code and for a
 * missing state, which also read '已完成'.
 */
const stateText = textOf(
  new Map([
    [CallInOrderStatus.pending, '未开始'],
    [CallInOrderStatus.processing, '执行中'],
  ]),
  '已完成',
)

/**
 * Gives '-' when there is no list, no match or no name, so callers need not check for null.
 */
export const findDepartmentNameWithId = (id: Maybe<Id>, departments: Departments): string =>
  departments?.find(department => sameId(department.id, id))?.name ?? '-'

async function linksTo(files: Maybe<readonly FileRecord[]>): Promise<FileLink[]> {
  // Without files the secure store isn't read at all.
  if (!files?.length) return []
  // A missing token is sent as an empty parameter. Encoding keeps a character such as & from
  // starting another one.
  const token = encodeURIComponent((await secureStore.getItem('CALLINTOKEN')) ?? '')
  return files.map(({ file, name }) => {
    // The name stands in the path and in the query, so it is encoded once for both: '../a?b.jpg'
    // becomes '..%2Fa%3Fb.jpg' and stays a single path segment.
    const key = encodeURIComponent(file)
    const path = `/inf/api/order/getFile/${key}?token=${token}&file=${key}`
    const uri = `${settings.callInFileHost}${path}`
    return { uri, name, file, needUpload: false, canRemove: true }
  })
}

/** What the form shows of one department's part. */
export async function toOrderRow(
  order: SubOrder,
  departments: Departments,
  ownDepartments: OwnDepartments,
): Promise<OrderRow> {
  const { orderId, subOrderId, deptId, state, content, files } = order
  // Without a list of own departments nothing counts as own, and the row can't be edited. Being
  // own is not enough either: a part in state 2 begins with empty content, but `canEdit` is true
  // only in state 3.
  const isOwn = ownDepartments?.some(({ id }) => sameId(id, deptId)) ?? false
  return {
    orderId,
    subOrderId,
    department: findDepartmentNameWithId(deptId, departments),
    handel: order.name,
    status: state,
    canEdit: isOwn && state === CallInOrderStatus.processing,
    statusString: stateText(state),
    contact: '-',
    tel: order.callee,
    // Where something can be written, the field begins empty.
    content: isEmptyString(content) ? (isOwn ? '' : '-') : content,
    pictures: await linksTo(files),
    files,
  }
}
