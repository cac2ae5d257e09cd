/*
 * Holds the state of repair orders in three separate reducers, joined under the store name
 * 'repair': the paged list, the opened order, and the draft of a new order with its choice of
 * devices and related orders. Answers, request steps and plain save events each replace fields in
 * a copy of the state. Answers for the opened order are stored as they come, and the form sections
 * are saved by an event of their own. Leaving a screen sends a clear event, which puts back
 * starting values from the same functions that gave the first state.
 */
import { listIn, payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices, lastAnswerOnly, type Asked } from '@/app/core/common/slices'
import { BY_PAGE_NUM, pages, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import * as actions from './repairActions'
import { InitialAddRepairInfo, type RepairAddSection } from './repairAddData'
import { InitialBasicMsgData, type RepairSection } from './repairDetailData'

type List = readonly unknown[]

type RepairList = WithPages & {
  readonly loading: boolean
  readonly page: number
  readonly results: List
  readonly repairInput: actions.RepairSearch
  readonly searchText: string
  readonly datePickerVisible: boolean
}

/**
 * A function, so that each clear gets a new search input instead of sharing one object.
 */
const emptyList = (): RepairList => ({
  loading: false,
  page: 1,
  results: [],
  repairInput: actions.newSearch(),
  searchText: '',
  datePickerVisible: false,
})

/**
 * The clear puts back everything but the date picker. From page 4 with a search text and an open
 * picker it leads to page 1, no rows, an empty text and a picker that is still open. The new state
 * does not spread the old one, so a field that should survive has to be named here, as
 * datePickerVisible is.
 */
const list = reducerFrom<RepairList>(emptyList, on => [
  ...pages(on, actions.loadRepairList, { rows: 'results', page: 'page', loading: 'loading' }),
  on(actions.repairTasksUpdate, (state, { data }) => ({ ...state, results: data })),
  on(actions.saveRepairListInput, (state, { data }) => ({ ...state, repairInput: data })),
  on(actions.saveRepairSearchText, (state, { data }) => ({ ...state, searchText: data })),
  on(actions.repairDatePickerVisible, (state, { data }) => ({ ...state, datePickerVisible: data })),
  on(actions.repairListDestroyClear, ({ datePickerVisible }) => ({
    ...emptyList(),
    datePickerVisible,
  })),
])

type RepairDetail = {
  /**
   * No handler below writes this field; its type comes with lastAnswerOnly, which wraps this
   * reducer. The handlers carry it along by spreading the state, and the empty state leaves it
   * out.
   */
  readonly asked?: Asked
  /**
   * The payload as it came, so readers must check its shape. It starts as an object: reading a
   * property before the first answer gives undefined and does not throw.
   */
  readonly responseBasic: unknown
  /**
   * Undefined until an answer comes, unlike responseBasic, so it needs optional access.
   */
  readonly responseRepairList: unknown
  /**
   * The loads do not fill this. Somebody has to build the sections from the answers and save them
   * with saveRepairBasicMsg.
   */
  readonly basicMsgData: readonly RepairSection[]
  readonly sparePartsReplacementData: List
  readonly receivingToolsData: List
  readonly addRecordsInput: actions.RecordsInput
  readonly saveRepairRequestStatus: RequestState
  readonly repairImages: List
  readonly submitRequestStatus: RequestState
}

/**
 * Built anew for each clear, because helpers such as bindClassAndSystemCode write into the
 * sections they are given. With one shared form, the texts of the last order could show up in the
 * next.
 */
const emptyDetail = (): RepairDetail => ({
  responseBasic: {},
  responseRepairList: undefined,
  basicMsgData: InitialBasicMsgData(),
  sparePartsReplacementData: [],
  receivingToolsData: [],
  addRecordsInput: actions.newRecordsInput(),
  saveRepairRequestStatus: 'initial',
  repairImages: [],
  submitRequestStatus: 'initial',
})

/**
 * The list given to follow names what the field holds while the request runs, after success and
 * after failure. A submission that fails thus reads 'initial' and then 'error', while saving the
 * records goes through STEPS.
 */
const detail = reducerFrom<RepairDetail>(emptyDetail, (on, follow) => [
  on(actions.saveRepairBasicMsg, (state, { data }) => ({ ...state, basicMsgData: data })),
  on(actions.saveSparePartsReplacementData, (state, { data }) => ({
    ...state,
    sparePartsReplacementData: data,
  })),
  on(actions.saveReceivingToolsData, (state, { data }) => ({ ...state, receivingToolsData: data })),
  on(actions.loadRepairBasicDetail.answered, (state, action) => ({
    ...state,
    responseBasic: payloadOf(action),
  })),
  on(actions.loadDetailRepairList.answered, (state, action) => ({
    ...state,
    responseRepairList: payloadOf(action),
  })),
  on(actions.saveRepairDetailSaveRepairListInput, (state, { data }) => ({
    ...state,
    addRecordsInput: data,
  })),
  follow(actions.saveTaskRepairList, 'saveRepairRequestStatus', STEPS),
  on(actions.loadRepairImages.answered, (state, action) => ({
    ...state,
    repairImages: listIn(payloadOf<{ readonly imageList?: List }>(action), 'imageList'),
  })),
  // While it runs, the submission reads as not begun.
  follow(actions.repairDetailSubmit, 'submitRequestStatus', ['initial', 'success', 'error']),
  on(actions.repairDetailDestroyClear, emptyDetail),
])

/**
 * Three groups of fields share this state: the draft, the devices and the related orders. Each has
 * its own starting values and its own clear event, so closing a choice leaves the draft as it was.
 */
type RepairAdd = WithPages & {
  readonly addRepairInfo: readonly RepairAddSection[]
  readonly orderCode: unknown
  readonly saveRepairInput: actions.NewOrder
  /**
   * Named as in RepairDetail, but it follows repairSaveBaseDetail and lives in another reducer.
   */
  readonly saveRepairRequestStatus: RequestState
  readonly devicesLoading: boolean
  /**
   * Written by the paged load. Saving a query changes deviceInput and leaves this number alone.
   */
  readonly devicesPage: number
  readonly deviceInput: actions.DeviceQuery
  readonly devices: List
  readonly orderLoading: boolean
  readonly orderPage: number
  readonly orderInput: actions.OrderQuery
  readonly relateOrders: List
}

/**
 * The return type is inferred, so 'initial' needs its const: as a plain string it would not fit
 * RequestState.
 */
const emptyOrder = () => ({
  addRepairInfo: InitialAddRepairInfo(),
  orderCode: '',
  saveRepairInput: actions.newOrder(),
  saveRepairRequestStatus: 'initial' as const,
})
/**
 * The clear lays these values over the state. A new field of the device choice needs its starting
 * value here, or it would keep its old one after the clear.
 */
const noDevices = () => ({
  devicesLoading: false,
  devicesPage: 1,
  deviceInput: actions.newDeviceQuery(),
  devices: [],
})
const noOrders = () => ({
  orderLoading: false,
  orderPage: 1,
  orderInput: actions.newOrderQuery(),
  relateOrders: [],
})

/**
 * For devices, pageOf stands after the spread of BY_PAGE_NUM so that it wins: a request whose body
 * has page 3 counts as page 3, and the other settings stay as they are.
 */
const add = reducerFrom<RepairAdd>(
  () => ({ ...emptyOrder(), ...noDevices(), ...noOrders() }),
  (on, follow) => [
    on(actions.saveRepairAddTaskInfo, (state, { data }) => ({ ...state, addRepairInfo: data })),
    on(actions.getCodeByEnum.answered, (state, action) => ({
      ...state,
      orderCode: payloadOf(action),
    })),
    on(actions.repairSaveDetailInputSave, (state, { data }) => ({
      ...state,
      saveRepairInput: data,
    })),
    follow(actions.repairSaveBaseDetail, 'saveRepairRequestStatus', STEPS),
    on(actions.repairAddDestroyClear, state => ({ ...state, ...emptyOrder() })),

    ...pages(
      on,
      actions.getBoundedDevice,
      { rows: 'devices', page: 'devicesPage', loading: 'devicesLoading' },
      // The query calls its page otherwise than the answer.
      { ...BY_PAGE_NUM, pageOf: ({ body }) => (body as actions.DeviceQuery).page },
    ),
    on(actions.relateDeviceInputSave, (state, { data }) => ({ ...state, deviceInput: data })),
    on(actions.saveRelateDevice, (state, { data }) => ({ ...state, devices: data })),
    on(actions.repairSelectDeviceDestroyClear, state => ({ ...state, ...noDevices() })),

    ...pages(on, actions.getRelateWorkOrders, {
      rows: 'relateOrders',
      page: 'orderPage',
      loading: 'orderLoading',
    }),
    on(actions.relateWorkOrdersInputSave, (state, { data }) => ({ ...state, orderInput: data })),
    on(actions.saveRelateWorkOrders, (state, { data }) => ({ ...state, relateOrders: data })),
    on(actions.repairSelectOrderDestroyClear, state => ({ ...state, ...noOrders() })),
  ],
)

/**
 * These are the loads whose answers the detail reducer stores. One that is added there must be
 * listed for lastAnswerOnly too, if it is to be treated alike.
 */
const { loadRepairBasicDetail, loadDetailRepairList, loadRepairImages } = actions

/** Repair orders: their list, the one that is open, and a new one. */
export const selectRepair = joinStore(
  'repair',
  combineSlices({
    RepairDetailReducer: {
      reducer: lastAnswerOnly(
        [loadRepairBasicDetail, loadDetailRepairList, loadRepairImages],
        detail,
        actions.repairDetailDestroyClear,
      ),
    },
    RepairListReducer: { reducer: list },
    RepairAddReducer: { reducer: add },
  }),
)
