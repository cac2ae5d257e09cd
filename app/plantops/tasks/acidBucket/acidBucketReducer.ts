/*
 * Holds the store state for acid bucket changes in two slices, one for the paged list and one for
 * the open task, joined to the store as 'acidBucket'. Inputs and filled forms arrive whole in save
 * actions and replace what was there. A task's answer passes through a check of its request id, so
 * the order in which answers arrive does not matter. Clearing either slice builds a fresh empty
 * state, yet each keeps one value: the list its scan result, the detail its loading flag.
 */
import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { BY_PAGE_ITEM, pages, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import {
  acidBucketListDestroyClear,
  bucketExecutingEdit,
  bucketForExecuteEdit,
  clearAcidBucketDetail,
  loadAcidBucketDetail,
  loadAcidBucketList,
  newListInput,
  saveAcidBucketInput,
  saveBucketExecutingInput,
  saveExecuteEditInput,
  saveForExecuteDetailInfo,
  saveForExecutingDetailInfo,
  saveScanResult,
  saveSearchResult,
  type BucketListInput,
  type ExecutingInput,
  type ForExecuteInput,
} from './acidBucketActions'
import {
  AcidBucketDetailToDoData,
  AcidBucketDoingDetail,
  type BucketSection,
} from './acidBucketDetailData'
import type { AcidBucketTask } from './bucketTask'

export type AcidBucketList = WithPages & {
  readonly loading: boolean
  readonly page: number
  readonly results: readonly AcidBucketTask[]
  readonly scanResult: string
  readonly searchText: string
  readonly listInput: BucketListInput
}

/**
 * A function, so that each clear gets a new input from newListInput.
 */
const emptyList = (): AcidBucketList => ({
  loading: false,
  page: 1,
  results: [],
  scanResult: '',
  searchText: '',
  listInput: newListInput(),
})

/**
 * The destroy action resets page, rows, search text and input, but carries scanResult over: with
 * searchText 'A' and scanResult 'B', only 'B' is left.
 */
const list = reducerFrom<AcidBucketList>(emptyList, on => [
  ...pages(
    on,
    loadAcidBucketList,
    { rows: 'results', page: 'page', loading: 'loading' },
    BY_PAGE_ITEM,
  ),
  on(saveAcidBucketInput, (state, { data }) => ({ ...state, listInput: data })),
  on(saveScanResult, (state, { data }) => ({ ...state, scanResult: data })),
  on(saveSearchResult, (state, { data }) => ({ ...state, searchText: data })),
  on(acidBucketListDestroyClear, ({ scanResult }) => ({ ...emptyList(), scanResult })),
])

export type AcidBucketDetail = {
  readonly loading: boolean
  /** The last request for a task, while its screen is open: a late answer must not bring another one. */
  readonly asked?: unknown
  /**
   * An empty object before the first answer, and again after an answer without payload, so readers
   * compare its id before they treat it as a task.
   */
  readonly detail: Partial<AcidBucketTask>
  readonly forExecuteRequestStatus: RequestState
  readonly forExecuteInput: ForExecuteInput
  readonly forExecuteDetail: readonly BucketSection[]
  readonly executingRequestStatus: RequestState
  readonly executingInput: ExecutingInput
  readonly executingDetail: readonly BucketSection[]
}

/**
 * The forms must be built anew here: their rows are mutable and the convert functions write into
 * them in place, so a shared constant would show one task's values in the next.
 */
const emptyDetail = (): AcidBucketDetail => ({
  loading: false,
  detail: {},
  forExecuteRequestStatus: 'initial',
  forExecuteInput: { operator: '', confirm: '' },
  forExecuteDetail: AcidBucketDetailToDoData(),
  executingRequestStatus: 'initial',
  executingInput: { actualStartTime: '', actualEndTime: '', serialNo: '', remark: '' },
  executingDetail: AcidBucketDoingDetail(),
})

/** An answer to any request but the last is ignored; after a clear, all that it tells is its end. */
function settle(state: AcidBucketDetail, { requestId }: AppAction, detail = state.detail) {
  // A clear leaves asked undefined, so the answer's task is dropped and only loading ends.
  if (state.asked === undefined) return { ...state, loading: false }
  // Asked r1, then r2: the answer to r1 returns the state untouched and loading stays true until
  // r2 ends. A failure passes no detail, so the task already held stays.
  return state.asked === requestId ? { ...state, loading: false, detail } : state
}

/**
 * The clear keeps loading because a request may still be running; its end then switches the flag
 * off through settle.
 */
const detail = reducerFrom<AcidBucketDetail>(emptyDetail, (on, follow) => [
  on(loadAcidBucketDetail.asked, (state, { requestId }) => ({
    ...state,
    loading: true,
    asked: requestId,
  })),
  on(loadAcidBucketDetail.answered, (state, action) =>
    settle(state, action, payloadOf<AcidBucketTask>(action) ?? {}),
  ),
  on(loadAcidBucketDetail.failed, (state, action) => settle(state, action)),
  on(clearAcidBucketDetail, ({ loading }) => ({ ...emptyDetail(), loading })),
  on(saveForExecuteDetailInfo, (state, { data }) => ({ ...state, forExecuteDetail: data })),
  on(saveExecuteEditInput, (state, { data }) => ({ ...state, forExecuteInput: data })),
  follow(bucketForExecuteEdit, 'forExecuteRequestStatus', STEPS),
  on(saveBucketExecutingInput, (state, { data }) => ({ ...state, executingInput: data })),
  on(saveForExecutingDetailInfo, (state, { data }) => ({ ...state, executingDetail: data })),
  follow(bucketExecutingEdit, 'executingRequestStatus', STEPS),
])

/** The changes of acid buckets: their list, and the one that is open. */
export const selectAcidBucket = joinStore(
  'acidBucket',
  combineSlices({
    AcidBucketListReducer: { reducer: list },
    AcidBucketDetailReducer: { reducer: detail },
  }),
)
