/*
 * Defines the requests for acid bucket tasks and the events by which the screens keep their inputs
 * and forms in the store. Two loads fetch the list and a single task, and two writes save a
 * waiting or a running task. Each write also names the work it belongs to and brings a `find`,
 * which reads the task again to tell whether the edit has already taken effect.
 */
import { sameId, type Id } from '@/app/core/common/id'
import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import { holds } from '@/app/core/net/holds'
import { defaultFetch } from '@/app/core/net/networkClient'
import { typesOf } from '../../common/requestTypes'
import type { BucketSection } from './acidBucketDetailData'
import type { AcidBucketTask } from './bucketTask'

/**
 * A function, so each call gives a fresh object: the first page of 20 waiting tasks, the earliest
 * planned change first.
 */
export const newListInput = () => ({
  pageItem: { page: 1, pageSize: 20, order: [{ field: 'planChangeTime', order: 'ASC' }] },
  qrCode: '',
  status: 'FORE_EXECUTE',
})
export type BucketListInput = ReturnType<typeof newListInput> & { readonly deviceName?: string }

/** What both edits tell the service. */
type Step = {
  readonly id?: Id
  /** True saves and keeps the task in its state; false moves it on. */
  readonly flow?: boolean
  /** When the button was pressed. */
  readonly timeDate?: string
}
export type ForExecuteInput = Step & {
  readonly operator: string
  readonly operatorId?: Id
  readonly confirm: string
  readonly confirmId?: Id
}
export type ExecutingInput = Step & {
  readonly actualStartTime: string | null | undefined
  readonly actualEndTime: string
  readonly serialNo: string
  readonly remark: string
}

export const loadAcidBucketList = loads(
  ['ACID_BUCKET_LIST_REQUEST', 'ACID_BUCKET_LIST_SUCCESS', 'ACID_BUCKET_LIST_FAILURE'],
  (input: BucketListInput) => ({ url: '/zizu/api/bucket/change/list', body: input }),
)

/**
 * Encoding keeps an id within one part of the path: 'a/b' becomes 'a%2Fb'.
 */
const detailUrl = (id: Id) => `/zizu/api/bucket/change/detail/${encodeURIComponent(id)}`

export const loadAcidBucketDetail = loadsFresh(
  ['BUCKET_DETAIL_REQUEST', 'BUCKET_DETAIL_SUCCESS', 'BUCKET_DETAIL_FAILURE'],
  (id: Id) => ({ url: detailUrl(id) }),
)

/** Whether the service holds an edit whose answer got lost. */
const lookFor = (id: Id | undefined, isDone: (task: AcidBucketTask) => boolean) => async () => {
  // Without an id there is no task to look up, so the edit counts as not found.
  if (id === undefined) return undefined
  const task = await defaultFetch<AcidBucketTask | null>({ url: detailUrl(id), verb: 'get' })
  // A task that exists but does not show the edit yet gives undefined, just as no task does.
  return task && isDone(task) ? task : undefined
}

/** Every save of a task waits for the one before: a late one would bring back what it holds. */
const workOf = ({ id }: Step) => String(id)

/**
 * Both persons must match. That is enough for a save, but a start must also have left the waiting
 * state: with persons 1 and 1 sent and `flow` false, a task that holds both yet is still
 * FORE_EXECUTE does not count as done. `workOf` turns the id into text, so 8 and '8' are the same
 * work.
 */
export const bucketForExecuteEdit = writes(
  typesOf('Bucket_ForExecute_Edit', 'Failure'),
  (input: ForExecuteInput) => ({
    url: '/zizu/api/bucket/change/edit/foreExecute',
    body: input,
    work: workOf(input),
    find: lookFor(
      input.id,
      ({ status, operatorId, confirmId }) =>
        sameId(operatorId, input.operatorId) &&
        sameId(confirmId, input.confirmId) &&
        (input.flow || status !== 'FORE_EXECUTE'),
    ),
  }),
)
/**
 * Compares only the batch number and the remark, not the times. Finishing needs the status
 * FINISHED as well.
 */
export const bucketExecutingEdit = writes(
  typesOf('Bucket_Executing_Edit', 'Failure'),
  (input: ExecutingInput) => ({
    url: '/zizu/api/bucket/change/edit/executeing',
    body: input,
    work: workOf(input),
    find: lookFor(
      input.id,
      task =>
        holds(task, { serialNo: input.serialNo, remark: input.remark }) &&
        (input.flow || task.status === 'FINISHED'),
    ),
  }),
)

/**
 * Takes the complete input and not just a change, so the caller merges first, as `ask` does in the
 * list screen.
 */
export const saveAcidBucketInput = event<BucketListInput>('Acid_Bucket_Input_Save')
export const saveScanResult = event<string>('Acid_Bucket_Scan_Value_Save')
export const saveSearchResult = event<string>('Acid_Bucket_Search_Value_Save')
export const acidBucketListDestroyClear = event('ACID_BUCKET_LIST_Destroy_Clear')

export const clearAcidBucketDetail = event('Bucket_Detail_Clear_Action')
/**
 * The waiting task's screen sends this together with the event below, so that the input and the
 * form drawn from it agree.
 */
export const saveExecuteEditInput = event<ForExecuteInput>('Bucket_ForExecute_Edit_Input')
export const saveForExecuteDetailInfo = event<BucketSection[]>('Bucket_ForExecute_Detail_Info')
export const saveBucketExecutingInput = event<ExecutingInput>('Bucket_Executing_Input_Save')
export const saveForExecutingDetailInfo = event<BucketSection[]>('Bucket_Executing_Detail_Info')
