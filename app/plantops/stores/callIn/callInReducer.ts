/*
 * Keeps the state of call-in orders in two slices, one for the list with its departments and one
 * for the open order. Answers of the service and events from the screens both arrive as actions,
 * and each clause returns a new state. The ticket list leaves its paging to `pages`, while
 * `follow` records how far accepting and saving have come. Each slice has its own clear event,
 * which puts back a newly made empty state.
 */
import { listIn, payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices, lastAnswerOnly, type Asked } from '@/app/core/common/slices'
import { pages, type Paging, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import * as actions from './callInActions'
import {
  CallAlarmInitialDataInfo,
  CallInInitialDataInfo,
  type CallInOrder,
  type CallInSection,
} from './callInDetailData'
import type { Department } from './subOrders'

type CallInList = WithPages & {
  readonly page: number
  readonly loading: boolean
  readonly input: actions.CallInListInput
  readonly tickets: readonly unknown[]
  readonly orderAcceptRequestStatus: RequestState
  readonly departments: readonly Department[]
}

/**
 * Serves both as the initial state and as the clause for clearing. Since it sets no `made`,
 * clearing also drops the remembered pages, and the next answer starts from an empty list.
 */
const emptyList = (): CallInList => ({
  page: 1,
  loading: false,
  input: actions.newListInput(),
  tickets: [],
  orderAcceptRequestStatus: 'initial',
  departments: [],
})

/**
 * Needed because this service differs from the shared pagings: its page is called `page` in
 * request and answer alike, and its tickets `rows`. `pageOf` reads the body unchecked, so a list
 * request must carry one.
 */
const BY_PAGE: Paging = {
  pageOf: ({ body }) => (body as actions.CallInListInput).page,
  rows: 'rows',
  page: 'page',
}

/**
 * With pages of 20, asking for page 1 and then page 2 leaves 40 tickets and `page` at 2. Asking
 * for page 1 again replaces them all once its answer is there, and answers to older requests are
 * then ignored.
 */
const list = reducerFrom<CallInList>(emptyList, (on, follow) => [
  on(actions.getHierarchyList.answered, (state, action) => ({
    ...state,
    departments: listIn(payloadOf<{ readonly datas?: readonly Department[] }>(action), 'datas'),
  })),
  ...pages(
    on,
    actions.loadCallInTickets,
    { rows: 'tickets', page: 'page', loading: 'loading' },
    BY_PAGE,
  ),
  on(actions.saveTicketListInput, (state, { data }) => ({ ...state, input: data })),
  follow(actions.orderAccept, 'orderAcceptRequestStatus', STEPS),
  on(actions.callInListDestroyClear, emptyList),
])

/**
 * `responseDetail` holds what the service sent, `callInDataInfo` and `callAlarmDataInfo` what the
 * form makes of it. No clause below brings them in line by itself.
 */
type CallInDetail = {
  readonly asked?: Asked
  readonly responseDetail: CallInOrder
  readonly responseDeviceDetail: { readonly DeviceName?: string | null }
  readonly callInDataInfo: readonly CallInSection[]
  readonly callAlarmDataInfo: readonly CallInSection[]
  readonly orderSaveInput: actions.OrderSaveInput
  readonly imageReview: actions.ImageReview
  readonly orderSaveRequestStatus: RequestState
}

/**
 * The sections hold records that are changed in place, so they must be built anew on each call. A
 * shared constant would carry the values of one order into the next.
 */
const emptyDetail = (): CallInDetail => ({
  responseDetail: {},
  responseDeviceDetail: {},
  callInDataInfo: CallInInitialDataInfo(),
  callAlarmDataInfo: CallAlarmInitialDataInfo(),
  orderSaveInput: actions.newSaveInput(),
  imageReview: actions.newImageReview(),
  orderSaveRequestStatus: 'initial',
})

/**
 * An answer fills only the response fields. The sections are made by asynchronous functions, which
 * a reducer can't wait for, so they arrive later through the two save events.
 */
const detail = reducerFrom<CallInDetail>(emptyDetail, (on, follow) => [
  on(actions.loadTicketDetail.answered, (state, action) => ({
    ...state,
    responseDetail: payloadOf<CallInOrder>(action) ?? {},
  })),
  on(actions.loadDeviceDetail.answered, (state, action) => ({
    ...state,
    responseDeviceDetail: payloadOf<CallInDetail['responseDeviceDetail']>(action) ?? {},
  })),
  on(actions.saveDetailDataInfo, (state, { data }) => ({ ...state, callInDataInfo: data })),
  on(actions.saveAlarmDetailDataInfo, (state, { data }) => ({ ...state, callAlarmDataInfo: data })),
  on(actions.callInOrderSaveInput, (state, { data }) => ({ ...state, orderSaveInput: data })),
  follow(actions.orderSave, 'orderSaveRequestStatus', STEPS),
  on(actions.imageReviewInfoSave, (state, { data }) => ({ ...state, imageReview: data })),
  on(actions.callInDetailDestroyClear, emptyDetail),
])

const { loadTicketDetail, loadDeviceDetail, callInDetailDestroyClear } = actions

/** Orders from outside: their list with the departments, and the one that is open. */
export const selectCallIn = joinStore(
  'callIn',
  combineSlices({
    CallInListReducer: { reducer: list },
    CallInDetailReducer: {
      reducer: lastAnswerOnly(
        [loadTicketDetail, loadDeviceDetail],
        detail,
        callInDetailDestroyClear,
      ),
    },
  }),
)
