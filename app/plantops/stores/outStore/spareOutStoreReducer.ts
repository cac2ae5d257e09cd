/*
 * Keeps the state of the spare part exits in three slices: the opened exit, the list of exits, and
 * the form for a new one with its list of parts to choose from. The reducers mostly store what an
 * action carries; form sections are built elsewhere and arrive as finished data. Each slice has
 * its own clearing actions, and what they leave in place differs. The three are combined and
 * joined to the store under one name, and the selector is what gets exported.
 */
import { listOf, payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices, lastAnswerOnly, type Asked } from '@/app/core/common/slices'
import { pages, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import * as actions from './spareOutStoreActions'
import { InitialSpareOutStoreData, type SavedExitSection } from './spareOutStoreDetailData'
import {
  InitialAddSpareOutStoreInfo,
  type NewExitSection,
  type Purpose,
  type SparePart,
} from './spareOutStoreNewData'
import type { WarehouseExit } from './warehouseExits'

/**
 * The answer of the service, the sections made from it and the input for saving are held side by
 * side. An answer changes only responseDetail; the other two change by actions of their own.
 */
type ExitDetail = {
  readonly asked?: Asked
  readonly responseDetail: WarehouseExit
  readonly spareOutStoreDataInfo: readonly SavedExitSection[]
  readonly exitSaveInput: WarehouseExit
  readonly saveWarehouseExitRequestStatus: RequestState
}

/**
 * Builds new sections on each call. The helpers for the detail data write into section objects, so
 * a shared initial object would keep the values of an earlier exit.
 */
const emptyDetail = (): ExitDetail => ({
  responseDetail: {},
  spareOutStoreDataInfo: InitialSpareOutStoreData(),
  exitSaveInput: actions.newSaveInput(),
  saveWarehouseExitRequestStatus: 'initial',
})

/**
 * An answer without a payload is stored as {}, so readers of responseDetail needn't check for
 * null. The clearing action puts back the whole empty state, the status of the save included.
 */
const detail = reducerFrom<ExitDetail>(emptyDetail, (on, follow) => [
  on(actions.loadDetailInfo.answered, (state, action) => ({
    ...state,
    responseDetail: payloadOf<WarehouseExit>(action) ?? {},
  })),
  on(actions.spareOutStoreDataInfoSave, (state, { data }) => ({
    ...state,
    spareOutStoreDataInfo: data,
  })),
  on(actions.saveWarehouseExitInputSave, (state, { data }) => ({ ...state, exitSaveInput: data })),
  follow(actions.saveWarehouseExit, 'saveWarehouseExitRequestStatus', STEPS),
  on(actions.spareOutStoreDestroyClear, emptyDetail),
])

/**
 * The input for the request and the search text are separate fields with separate actions, so
 * changing one doesn't change the other.
 */
type ExitList = WithPages & {
  readonly loading: boolean
  readonly page: number
  readonly spareOutStoreInput: actions.OutStoreListInput
  readonly spareOutStoreList: readonly unknown[]
  readonly searchText: string
  readonly datePickerVisible: boolean
}

const emptyList = (): ExitList => ({
  loading: false,
  page: 1,
  spareOutStoreInput: actions.newListInput(),
  spareOutStoreList: [],
  searchText: '',
  datePickerVisible: false,
})

/**
 * The paging handlers are told which fields hold the rows, the page and the loading flag. Clearing
 * resets the list, its input and the search text but carries datePickerVisible over from the state
 * before.
 */
const list = reducerFrom<ExitList>(emptyList, on => [
  ...pages(on, actions.loadSpareOutStoreList, {
    rows: 'spareOutStoreList',
    page: 'page',
    loading: 'loading',
  }),
  on(actions.saveSpareOutStoreListInput, (state, { data }) => ({
    ...state,
    spareOutStoreInput: data,
  })),
  on(actions.spareOutStoreSaveSearchText, (state, { data }) => ({ ...state, searchText: data })),
  on(actions.saveDatePickerVisible, (state, { data }) => ({ ...state, datePickerVisible: data })),
  on(actions.spareOutStoreListDestroyClear, ({ datePickerVisible }) => ({
    ...emptyList(),
    datePickerVisible,
  })),
])

/**
 * Two sets of fields share this slice: the form of the new exit, and the list from which its parts
 * are chosen. Their names must not overlap, since each set is reset by spreading its initial
 * values over the state.
 */
type NewExit = WithPages & {
  readonly newDataInfo: readonly NewExitSection[]
  readonly ticketNo: unknown
  readonly use: readonly Purpose[]
  readonly submitInput: WarehouseExit
  readonly spareOutStoreSubmitRequestStatus: RequestState
  readonly loading: boolean
  readonly page: number
  readonly spareListInput: actions.SpareListInput
  readonly spareList: readonly SparePart[]
}

/**
 * The purposes are left out, so they survive when the form is cleared. Without "as const" the
 * status would widen to string and no longer fit RequestState.
 */
const emptyForm = () => ({
  newDataInfo: InitialAddSpareOutStoreInfo(),
  ticketNo: '',
  submitInput: actions.newSubmitInput(),
  spareOutStoreSubmitRequestStatus: 'initial' as const,
})
/**
 * Resets the choice of parts alone: clearing it leaves newDataInfo, and with it the rows already
 * added to the form, as it is.
 */
const noParts = () => ({
  loading: false,
  page: 1,
  spareListInput: actions.newSpareListInput(),
  spareList: [],
})

/**
 * Only the first state sets use to an empty list; neither clearing action touches it. The ticket
 * number is stored as it comes, while the purposes pass through listOf.
 */
const newExit = reducerFrom<NewExit>(
  () => ({ ...emptyForm(), ...noParts(), use: [] }),
  (on, follow) => [
    on(actions.saveNewPareOutStoreDataInfo, (state, { data }) => ({ ...state, newDataInfo: data })),
    on(actions.getWarehouseTicketNo.answered, (state, action) => ({
      ...state,
      ticketNo: payloadOf(action),
    })),
    on(actions.getDeviceDictionary.answered, (state, action) => ({
      ...state,
      use: listOf<Purpose>(action),
    })),
    on(actions.submitInputSave, (state, { data }) => ({ ...state, submitInput: data })),
    follow(actions.submitSpareOutStore, 'spareOutStoreSubmitRequestStatus', STEPS),
    on(actions.spareOutStoreAddDestroyClear, state => ({ ...state, ...emptyForm() })),

    ...pages(on, actions.loadChooseSparePartList, {
      rows: 'spareList',
      page: 'page',
      loading: 'loading',
    }),
    on(actions.saveLoadSparePartListInput, (state, { data }) => ({
      ...state,
      spareListInput: data,
    })),
    on(actions.saveSparePartListData, (state, { data }) => ({ ...state, spareList: data })),
    on(actions.selectSpareDestroyClear, state => ({ ...state, ...noParts() })),
  ],
)

/**
 * Both actions go to lastAnswerOnly together with the detail reducer: the load whose answers it
 * handles, and the action that clears the slice. The list and the new exit are combined without
 * that wrapper.
 */
const { loadDetailInfo, spareOutStoreDestroyClear } = actions

/** Spare parts that leave the store: the list of exits, the one that is open, and a new one. */
export const selectSpareOutStore = joinStore(
  'spareOutStore',
  combineSlices({
    spareOutStoreDetailReducer: {
      reducer: lastAnswerOnly(loadDetailInfo, detail, spareOutStoreDestroyClear),
    },
    spareOutStoreListReducer: { reducer: list },
    spareOutStoreNewReducer: { reducer: newExit },
  }),
)
