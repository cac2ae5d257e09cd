/*
 * Holds the state of the replacement screens in three slices: the paged list, the open ticket with
 * its form, and the paged list of exits. Each slice is a table of clauses that pairs an action
 * with the change it makes, and a change returns a new state object. Loading, editing and sending
 * are started by the actions; the clauses here only record what they bring. The clear actions
 * differ on purpose in what they keep: the list keeps its page, the exits keep their rows, and the
 * ticket keeps nothing.
 */
import { payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices, lastAnswerOnly, type Asked } from '@/app/core/common/slices'
import { pages, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import * as actions from './consumablesActions'
import { InitialDetailInfo } from './consumablesDetailData'
import type {
  ConsumablesSection,
  ConsumablesSelection,
  ConsumablesTicket,
} from './consumablesRecords'

type ConsumablesList = WithPages & {
  readonly loading: boolean
  readonly page: number
  readonly results: readonly unknown[]
  readonly consumablesInput: actions.ConsumablesListInput
  readonly searchText: string
  readonly datePickerVisible: boolean
}

/**
 * A function, so that a reset gets a new input from `newListInput` and not one that an earlier
 * visit used.
 */
const emptyList = (): ConsumablesList => ({
  loading: false,
  page: 1,
  results: [],
  consumablesInput: actions.newListInput(),
  searchText: '',
  datePickerVisible: false,
})

/**
 * `pages` is told by name which fields take the rows, the page and the loading mark, so renaming a
 * field of the state means changing it there too. The clear builds the state anew and carries over
 * the page alone: from page 3 with rows it goes to page 3 without rows.
 */
const list = reducerFrom<ConsumablesList>(emptyList, on => [
  ...pages(on, actions.loadConsumablesList, { rows: 'results', page: 'page', loading: 'loading' }),
  on(actions.consumablesTasksUpdate, (state, { data }) => ({ ...state, results: data })),
  on(actions.saveConsumablesInput, (state, { data }) => ({ ...state, consumablesInput: data })),
  on(actions.saveSearchText, (state, { data }) => ({ ...state, searchText: data })),
  on(actions.consumablesDatePickerVisible, (state, { data }) => ({
    ...state,
    datePickerVisible: data,
  })),
  on(actions.consumablesListDestroyClear, ({ page }) => ({ ...emptyList(), page })),
])

/**
 * The ticket as it was answered and the form made from it are separate fields. `asked` has no
 * start value, and no clause of this slice writes it.
 */
type ConsumablesDetail = {
  readonly asked?: Asked
  readonly responseDetail: ConsumablesTicket
  readonly detailInfo: readonly ConsumablesSection[]
  readonly consumablesList: ConsumablesSelection[]
  readonly ticketNo: unknown
  readonly generateRequestStatus: RequestState
  readonly removeSparePartRequestStatus: RequestState
  readonly bindSparePartRequestStatus: RequestState
  readonly saveConsumablesRequestStatus: RequestState
}

/**
 * `InitialDetailInfo` must be called again for each reset. The functions of the form write into
 * its sections, so shared ones would show the texts of the last ticket in the next.
 */
const emptyDetail = (): ConsumablesDetail => ({
  responseDetail: {},
  detailInfo: InitialDetailInfo(),
  consumablesList: [],
  ticketNo: '',
  generateRequestStatus: 'initial',
  removeSparePartRequestStatus: 'initial',
  bindSparePartRequestStatus: 'initial',
  saveConsumablesRequestStatus: 'initial',
})

/**
 * An answer without content becomes {}, so readers can take fields from `responseDetail` without a
 * check. The answer does not touch `detailInfo`: the converted form has to be stored by
 * `consumablesDetailInfoSave`. The states of binding and unbinding follow their requests and can
 * also be set by an action of their own, for instance back to 'initial' once a result has been
 * dealt with.
 */
const detail = reducerFrom<ConsumablesDetail>(emptyDetail, (on, follow) => [
  on(actions.loadConsumablesDetailInfo.answered, (state, action) => ({
    ...state,
    responseDetail: payloadOf<ConsumablesTicket>(action) ?? {},
  })),
  on(actions.consumablesDetailInfoSave, (state, { data }) => ({ ...state, detailInfo: data })),
  on(actions.saveConsumablesList, (state, { data }) => ({ ...state, consumablesList: data })),
  on(actions.consumablesGetWarehouseTicketNo.answered, (state, action) => ({
    ...state,
    ticketNo: payloadOf(action),
  })),
  follow(actions.generateWarehouseExitOrder, 'generateRequestStatus', STEPS),
  follow(actions.bindTask, 'bindSparePartRequestStatus', STEPS),
  on(actions.updateBindTaskStatus, (state, { data }) => ({
    ...state,
    bindSparePartRequestStatus: data,
  })),
  follow(actions.unbindTask, 'removeSparePartRequestStatus', STEPS),
  on(actions.updateUnbindTaskStatus, (state, { data }) => ({
    ...state,
    removeSparePartRequestStatus: data,
  })),
  follow(actions.submitConsumablesDetail, 'saveConsumablesRequestStatus', STEPS),
  on(actions.consumablesDetailDestroyClear, emptyDetail),
])

/**
 * `sparePartList` is the field that `pages` fills; `updateConsumablesSpareList` can put other rows
 * in its place.
 */
type ExitList = WithPages & {
  readonly loading: boolean
  readonly page: number
  readonly listInput: actions.ExitListInput
  readonly sparePartList: readonly unknown[]
}

/**
 * The rows are left out here, and that is what makes them outlive the clear: spread over the
 * state, these three fields start again and `sparePartList` stays as it was.
 */
const emptyExits = () => ({ loading: false, page: 1, listInput: actions.newExitListInput() })

/**
 * The start state is the only place that gives the empty `sparePartList`.
 */
const exits = reducerFrom<ExitList>(
  () => ({ ...emptyExits(), sparePartList: [] }),
  on => [
    ...pages(on, actions.loadOutboundList, {
      rows: 'sparePartList',
      page: 'page',
      loading: 'loading',
    }),
    on(actions.spareListInputSave, (state, { data }) => ({ ...state, listInput: data })),
    on(actions.updateConsumablesSpareList, (state, { data }) => ({
      ...state,
      sparePartList: data,
    })),
    on(actions.spareListDestroyClear, state => ({ ...state, ...emptyExits() })),
  ],
)

/**
 * Both are handed to `lastAnswerOnly` along with the reducer, which has clauses of its own for the
 * same two actions.
 */
const { loadConsumablesDetailInfo, consumablesDetailDestroyClear } = actions

/** Replacements of spare parts: their list, the one that is open, and the exits that it can have. */
export const selectConsumables = joinStore(
  'consumables',
  combineSlices({
    ConsumablesListReducer: { reducer: list },
    ConsumablesDetailReducer: {
      reducer: lastAnswerOnly(loadConsumablesDetailInfo, detail, consumablesDetailDestroyClear),
    },
    ConsumablesSpareListReducer: { reducer: exits },
  }),
)
