/*
 * Keeps the state of stock counts in two slices, one for the list with its filters and one for the
 * count that is open, and joins them to the store. The open count is held twice: as the service
 * sent it, and as the form sections made from it. The loaded answer fills only the first; the
 * sections come by an event of their own, so the conversion between them has to happen outside
 * these reducers, after the answer.
 */
import { payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices, lastAnswerOnly, type Asked } from '@/app/core/common/slices'
import { BY_PAGE_NUM, pages, type WithPages } from '../../common/paging'
import { InventoryStatus } from '../../common/plantOpsEnums'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import * as actions from './spareRepertoryActions'
import {
  InitialSpareRepertoryDetailInfo,
  type Inventory,
  type InventorySection,
} from './spareRepertoryDetailData'

const { initial, inventorying } = InventoryStatus

/**
 * `page` is the page of the rows, taken from the request, while `spareRepertoryInput` is the
 * filter last saved by an event. The two are stored apart.
 */
type InventoryList = WithPages & {
  readonly loading: boolean
  readonly page: number
  readonly spareRepertoryInput: actions.InventoryListInput
  readonly spareRepertoryList: readonly unknown[]
  readonly searchText: string
  readonly datePickerVisible: boolean
}

const emptyList = (): InventoryList => ({
  loading: false,
  page: 1,
  spareRepertoryInput: actions.newListInput(),
  spareRepertoryList: [],
  searchText: '',
  datePickerVisible: false,
})

/**
 * Clearing the list puts rows, search text and filters back to their start, with the dates taken
 * anew from today, but keeps `loading` and `page` as they stand. A request still under way thus
 * doesn't lose its mark.
 */
const list = reducerFrom<InventoryList>(emptyList, on => [
  ...pages(
    on,
    actions.loadSpareRepertoryList,
    { rows: 'spareRepertoryList', page: 'page', loading: 'loading' },
    // The question calls its page otherwise than the answer.
    { ...BY_PAGE_NUM, pageOf: ({ body }) => (body as actions.InventoryListInput).pageNo },
  ),
  on(actions.saveSpareRepertoryListInput, (state, { data }) => ({
    ...state,
    spareRepertoryInput: data,
  })),
  on(actions.spareRepertorySaveSearchText, (state, { data }) => ({ ...state, searchText: data })),
  on(actions.saveDatePickerVisible, (state, { data }) => ({ ...state, datePickerVisible: data })),
  on(actions.spareRepertoryListDestroyClear, ({ loading, page }) => ({
    ...emptyList(),
    loading,
    page,
  })),
])

type InventoryDetail = {
  readonly asked?: Asked
  readonly spareRepertoryDataInfo: readonly InventorySection[]
  readonly spareRepertoryDetail: Inventory
  /** The tab that is open: 0 for parts that wait, 1 for those that are counted. */
  readonly inventoryIndex: number
  /**
   * The state of the whole count, not of one part, which has its own status in its rows. Sections
   * carry a copy from the moment they were built, so a change here doesn't reach them until they
   * are built again.
   */
  readonly inventoryStatus: InventoryStatus
  readonly inventoryRequestStatus: RequestState
  readonly inventorySubmitRequestStatus: RequestState
}

/**
 * The detail starts as an object without keys, which `configSpareRepertoryDataInfo` takes as
 * nothing loaded. The sections must be new ones each time, since edits change them in place.
 */
const emptyDetail = (): InventoryDetail => ({
  spareRepertoryDataInfo: InitialSpareRepertoryDetailInfo(),
  spareRepertoryDetail: {},
  inventoryIndex: 0,
  inventoryStatus: initial,
  inventoryRequestStatus: 'initial',
  inventorySubmitRequestStatus: 'initial',
})

/**
 * An answer without a payload becomes an empty object, so readers needn't test for null.
 * `startExecute` moves `inventoryStatus` through three values of which only the middle one is
 * `inventorying`; `updateInventoryStatus` sets the same field directly. Draft and submission are
 * tracked in separate fields, so one doesn't hide the state of the other.
 */
const detail = reducerFrom<InventoryDetail>(emptyDetail, (on, follow) => [
  on(actions.loadSpareRepertoryDetail.answered, (state, action) => ({
    ...state,
    spareRepertoryDetail: payloadOf<Inventory>(action) ?? {},
  })),
  on(actions.spareRepertoryDetailInfoDataSave, (state, { data }) => ({
    ...state,
    spareRepertoryDataInfo: data,
  })),
  on(actions.updateInventoryStatus, (state, { data }) => ({ ...state, inventoryStatus: data })),
  on(actions.saveInventoryIndex, (state, { data }) => ({ ...state, inventoryIndex: data })),
  follow(actions.startExecute, 'inventoryStatus', [initial, inventorying, initial]),
  follow(actions.saveDraft, 'inventoryRequestStatus', STEPS),
  follow(actions.inventorySubmit, 'inventorySubmitRequestStatus', STEPS),
  on(actions.spareRepertoryDetailDestroyClear, emptyDetail),
])

/**
 * The wrapper around the detail reducer needs the loading and the clearing action themselves. The
 * list slice goes without such a wrapper.
 */
const { loadSpareRepertoryDetail, spareRepertoryDetailDestroyClear } = actions

/** Counts of the store: their list, and the one that is open. */
export const selectSpareRepertory = joinStore(
  'spareRepertory',
  combineSlices({
    spareRepertoryListReducer: { reducer: list },
    spareRepertoryDetailReducer: {
      reducer: lastAnswerOnly(loadSpareRepertoryDetail, detail, spareRepertoryDetailDestroyClear),
    },
  }),
)
