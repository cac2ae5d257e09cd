import { listOf, payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { combineSlices } from '@/app/core/common/slices'
import { customerSet } from '@/app/core/session/customerSlice'
import { BY_PAGE_ITEM, pages, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import {
  airBottleDestroyClear,
  airBottleDetailLoadingStatus,
  cleaAirBottleDetail,
  loadAirBottleCurrentState,
  loadAirBottleDetail,
  loadAirBottleList,
  loadInStandByBottleState,
  loadUsers,
  newSearch,
  redactBlowing,
  redactChanging,
  redactStandby,
  redactWaitBlow,
  redactWaitChange,
  redactWaitStandby,
  saveAirBottleListInput,
  saveScanResult,
  saveSearchResult,
  updateAirBottleCurrentState,
  updateInStandByBottleState,
  type AirBottleListInput,
  type OrgUser,
} from './airBottleActions'

type AirBottleList = WithPages & {
  readonly loading: boolean
  readonly page: number
  readonly results: readonly unknown[]
  readonly airBottleListInput: AirBottleListInput
  readonly scanResult: string
  readonly searchText: string
}

const emptyList = (): AirBottleList => ({
  loading: false,
  page: 1,
  results: [],
  airBottleListInput: newSearch(),
  scanResult: '',
  searchText: '',
})

const list = reducerFrom<AirBottleList>(emptyList, on => [
  ...pages(
    on,
    loadAirBottleList,
    { rows: 'results', page: 'page', loading: 'loading' },
    BY_PAGE_ITEM,
  ),
  on(saveAirBottleListInput, (state, { data }) => ({ ...state, airBottleListInput: data })),
  on(saveScanResult, (state, { data }) => ({ ...state, scanResult: data })),
  on(saveSearchResult, (state, { data }) => ({ ...state, searchText: data })),
  on(airBottleDestroyClear, ({ loading, page }) => ({ ...emptyList(), loading, page })),
])

type AirBottleDetail = {
  readonly loadingStatus: RequestState
  readonly detail: unknown
  readonly users: readonly OrgUser[]
  readonly waitBlowRequestStatus: RequestState
  readonly blowingRequestStatus: RequestState
  /** What the check of a tag answered; -1 before. */
  readonly airBottleBlowingState: unknown
  readonly waitChangeRequestStatus: RequestState
  readonly changingRequestStatus: RequestState
  readonly waitStandbyRequestStatus: RequestState
  readonly standbyRequestStatus: RequestState
  readonly airBottleStandByState: unknown
}

const NO_DETAIL: AirBottleDetail = {
  loadingStatus: 'initial',
  detail: {},
  users: [],
  waitBlowRequestStatus: 'initial',
  blowingRequestStatus: 'initial',
  airBottleBlowingState: -1,
  waitChangeRequestStatus: 'initial',
  changingRequestStatus: 'initial',
  waitStandbyRequestStatus: 'initial',
  standbyRequestStatus: 'initial',
  airBottleStandByState: -1,
}

const detail = reducerOf(NO_DETAIL, (on, follow) => [
  follow(loadAirBottleDetail, 'loadingStatus', STEPS),
  on(loadAirBottleDetail.answered, (state, action) => ({ ...state, detail: payloadOf(action) })),
  on(airBottleDetailLoadingStatus, state => ({ ...state, loadingStatus: 'initial' })),
  on(loadUsers.answered, (state, action) => ({ ...state, users: listOf<OrgUser>(action) })),
  on(loadUsers.failed, state => ({ ...state, users: [] })),
  // Each customer has its own people. It is set again once its places are known.
  on(customerSet, (state, { data }) => (data?.loading ? { ...state, users: [] } : state)),

  follow(redactWaitBlow, 'waitBlowRequestStatus', STEPS),
  follow(redactBlowing, 'blowingRequestStatus', STEPS),
  follow(redactWaitChange, 'waitChangeRequestStatus', STEPS),
  follow(redactChanging, 'changingRequestStatus', STEPS),
  follow(redactWaitStandby, 'waitStandbyRequestStatus', STEPS),
  follow(redactStandby, 'standbyRequestStatus', STEPS),

  on(loadAirBottleCurrentState.answered, (state, action) => ({
    ...state,
    airBottleBlowingState: payloadOf(action),
  })),
  on(updateAirBottleCurrentState, (state, { data }) => ({ ...state, airBottleBlowingState: data })),
  on(loadInStandByBottleState.answered, (state, action) => ({
    ...state,
    airBottleStandByState: payloadOf(action),
  })),
  on(updateInStandByBottleState, (state, { data }) => ({ ...state, airBottleStandByState: data })),
  on(cleaAirBottleDetail, ({ loadingStatus }) => ({ ...NO_DETAIL, loadingStatus })),
])

/** The changes of gas bottles, and the people who can be chosen for work at the plant. */
export const selectAirBottle = joinStore(
  'airBottle',
  combineSlices({
    AirBottleListReducer: { reducer: list },
    AirBottleDetailReducer: { reducer: detail },
  }),
)
