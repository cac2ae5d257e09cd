/*
 * Keeps the state of abnormal checks in two slices, joined to the store under 'abnormal': the list
 * with its search, and the check that is open. Answers are stored as they come, while the form is
 * a field of its own that changes by its own event, so the sections have to be built from the
 * answers outside the reducer. The two writes are followed through `STEPS` into status fields.
 */
import { payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices, lastAnswerOnly, type Asked } from '@/app/core/common/slices'
import { pages, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import {
  abnormalDetailDestroyClear,
  abnormalListDestroyClear,
  loadAbnormalDetail,
  loadAbnormalList,
  loadAbnormalRecordList,
  newListInput,
  saveAbnormalDetailDataInfo,
  saveAbnormalListInput,
  saveAbnormalRecordList,
  saveAbnormalSearchInput,
  saveAbnormalTask,
  saveAbnormalTaskResult,
  type AbnormalListInput,
} from './abnormalActions'
import { InitialAbnormalData, type AbnormalSection } from './abnormalDetailData'

type AbnormalList = WithPages & {
  readonly abnormalInput: AbnormalListInput
  readonly loading: boolean
  readonly page: number
  readonly results: readonly unknown[]
  readonly searchText: string
}

/**
 * Gives both the starting state and the cleared one. Being a function, it reads today's date again
 * through `newListInput` each time.
 */
const emptyList = (): AbnormalList => ({
  abnormalInput: newListInput(),
  loading: false,
  page: 1,
  results: [],
  searchText: '',
})

/**
 * Clearing takes over `loading` from the state, so a request under way at that moment still shows
 * as such. The old state is not spread, so other fields that `pages` may keep there are dropped.
 */
const list = reducerFrom<AbnormalList>(emptyList, on => [
  ...pages(on, loadAbnormalList, { rows: 'results', page: 'page', loading: 'loading' }),
  on(saveAbnormalSearchInput, (state, { data }) => ({ ...state, searchText: data })),
  on(saveAbnormalListInput, (state, { data }) => ({ ...state, abnormalInput: data })),
  on(abnormalListDestroyClear, ({ loading }) => ({ ...emptyList(), loading })),
])

type AbnormalDetail = {
  readonly asked?: Asked
  readonly responseBasic: unknown
  /**
   * Undefined before an answer is stored, which keeps "not loaded yet" apart from an empty list of
   * records.
   */
  readonly responseRecords: unknown
  readonly abnormalDataInfo: readonly AbnormalSection[]
  readonly saveRecordRequestStatus: RequestState
  readonly saveTaskRequestStatus: RequestState
  readonly taskResult: string
}

const emptyDetail = (): AbnormalDetail => ({
  responseBasic: {},
  responseRecords: undefined,
  abnormalDataInfo: InitialAbnormalData(),
  saveRecordRequestStatus: 'initial',
  saveTaskRequestStatus: 'initial',
  taskResult: '',
})

/**
 * `emptyDetail` itself handles the clearing: it takes nothing from the old state, so the form, the
 * answers and both statuses start over, and `asked` is absent from what it returns.
 */
const detail = reducerFrom<AbnormalDetail>(emptyDetail, (on, follow) => [
  on(loadAbnormalDetail.answered, (state, action) => ({
    ...state,
    responseBasic: payloadOf(action),
  })),
  on(loadAbnormalRecordList.answered, (state, action) => ({
    ...state,
    responseRecords: payloadOf(action),
  })),
  on(saveAbnormalDetailDataInfo, (state, { data }) => ({ ...state, abnormalDataInfo: data })),
  on(saveAbnormalTaskResult, (state, { data }) => ({ ...state, taskResult: data })),
  follow(saveAbnormalRecordList, 'saveRecordRequestStatus', STEPS),
  follow(saveAbnormalTask, 'saveTaskRequestStatus', STEPS),
  on(abnormalDetailDestroyClear, emptyDetail),
])

/** Checks of what was found abnormal: their list, and the one that is open. */
export const selectAbnormal = joinStore(
  'abnormal',
  combineSlices({
    AbnormalListReducer: { reducer: list },
    AbnormalDetailReducer: {
      reducer: lastAnswerOnly(
        [loadAbnormalDetail, loadAbnormalRecordList],
        detail,
        abnormalDetailDestroyClear,
      ),
    },
  }),
)
