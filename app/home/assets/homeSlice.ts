/*
 * Keeps the asset count and the running state of one customer in the store. The held customerId
 * says whose figures they are: choosing or asking for another customer first puts both places back
 * to their start. Answers and failures count when they belong to the held customer, so a late
 * reply for customer 1 is dropped after the turn to customer 2.
 */
import { payloadOf } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer } from '@/app/core/common/slices'
import type { Answer } from '@/app/core/common/useAnswer'
import type { CurrentCustomer } from '@/app/core/session/secureStoreCustomer'
import { loadAssetCount, loadRunStatus } from './assetRequests'

type Count = number | null
type Kind = { readonly assetName?: string | null; readonly assetCount?: Count }

export type AssetCount = {
  readonly assetCount?: Count
  /** Missing where a customer has no assets. */
  readonly assetDetail?: readonly Kind[] | null
}
export type RunStatus = {
  readonly normal?: Count
  readonly abnormal?: Count
  /** Offline. */
  readonly outline?: Count
  readonly count?: Count
}

type Held<T> = Pick<Answer<T>, 'status' | 'data'>
type HomeState = {
  readonly customerId?: Id
  readonly assets: Held<AssetCount>
  readonly running: Held<RunStatus>
}
/**
 * turnTo spreads this over the old state, so whatever is listed here is reset with the customer.
 */
const START: HomeState = { assets: { status: 'loading' }, running: { status: 'loading' } }

/** No customer's figures show under another. */
const turnTo = (state: HomeState, customerId: Id | undefined): HomeState =>
  sameId(state.customerId, customerId) ? state : { ...START, customerId }

/**
 * Ties each request to the field that it fills; the three handlers below are made once for each
 * entry.
 */
const FIGURES = [
  { request: loadAssetCount, place: 'assets' },
  { request: loadRunStatus, place: 'running' },
] as const

const reducer = reducerOf(START, on => [
  on({ type: 'SET_CUSTOMER' }, (state, { data }) => turnTo(state, (data as CurrentCustomer).Id)),
  ...FIGURES.flatMap(({ request, place }) => [
    on(request.asked, (before, { customerId }) => {
      // Turning comes before the spread, or customer 1's data would stay under a request for
      // customer 2. For the same customer the old data remains beside the loading status.
      const state = turnTo(before, customerId)
      return { ...state, [place]: { ...state[place], status: 'loading' } }
    }),
    on(request.answered, (state, action) =>
      sameId(state.customerId, action.customerId)
        ? { ...state, [place]: { status: 'ready', data: payloadOf(action) } }
        : state,
    ),
    on(request.failed, (state, { customerId }) =>
      sameId(state.customerId, customerId)
        ? { ...state, [place]: { ...state[place], status: 'failed' } }
        : state,
    ),
  ]),
])

/** The assets of the current customer. They outlive the page, which shows them while it loads. */
export const selectHome = joinStore('home', { reducer: commonReducer(reducer, START) })
