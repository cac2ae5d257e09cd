import { payloadOf, recordsOf } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import { sameId, type Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import {
  alarmBuldingFolder,
  applyFilter,
  clearBuildingsData,
  clearFilterResult,
  filterChanged,
  filterClosed,
  firstPage,
  loadAlarmBuildings,
  loadAlarmCode,
  nextPage,
  resetFilter,
} from '@/app/alarms/older/olderRequests'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import { groupByLetter, type LetterGroup } from '@/app/ui/format/letterGroups'
import { criteriaOf, EMPTY_FORM, type AlarmCategory, type FilterForm } from './criteria'

type Building = { readonly Id: Id; readonly Name: string }

type CustomerGroup = {
  readonly CustomerId: Id
  readonly CustomerName: string
  readonly isFolder: boolean
  readonly children: readonly Building[]
}

export type AlarmFilterState = {
  readonly form: FilterForm
  /** The form as it was applied last. */
  readonly applied: FilterForm
  /** Something was applied since the search began. */
  readonly hasFilter: boolean
  readonly page: number
  readonly codes: readonly AlarmCategory[]
  readonly buildings: readonly LetterGroup<Building>[]
  /** Nothing fills it yet. */
  readonly customers: readonly CustomerGroup[]
}
const START: AlarmFilterState = {
  form: EMPTY_FORM,
  applied: EMPTY_FORM,
  hasFilter: false,
  page: 1,
  codes: [],
  buildings: [],
  customers: [],
}

const reducer = reducerOf(START, on => [
  on(filterChanged, (state, { data }) => ({ ...state, form: { ...state.form, ...data } })),
  on(resetFilter, state => ({ ...state, form: EMPTY_FORM })),
  on(applyFilter, state => ({ ...state, applied: state.form, hasFilter: true, page: 1 })),
  on(filterClosed, state => ({ ...state, form: state.applied })),
  on(firstPage, state => ({ ...state, page: 1 })),
  on(nextPage, state => ({ ...state, page: state.page + 1 })),
  on(loadAlarmCode.answered, (state, action) => ({
    ...state,
    codes: recordsOf(payloadOf(action)),
  })),
  on(loadAlarmBuildings.answered, (state, action) => ({
    ...state,
    buildings: groupByLetter(recordsOf<Building>(payloadOf(action))),
  })),
  on(alarmBuldingFolder, (state, { cid }) => ({
    ...state,
    customers: state.customers.map(group =>
      sameId(group.CustomerId, cid) ? { ...group, isFolder: !group.isFolder } : group,
    ),
  })),
  on(clearBuildingsData, state => ({ ...state, codes: [], customers: [] })),
  on(clearFilterResult, () => START),
])

const failures = failureTable({ [NO_RIGHT.code]: {} })

/** What the older alarms are searched by. */
export const filterSlice: Slice<AlarmFilterState> = {
  reducer: commonReducer(reducer, START),
  restateError: action =>
    isKind(action, loadAlarmBuildings.failed) ? failures.restate(action) : action.error,
}

/** The codes may come after the filter was applied. */
export const criteriaIn = ({ applied, codes, page }: AlarmFilterState) =>
  criteriaOf(applied, codes, page)
