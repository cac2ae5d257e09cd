/*
 * Keeps the user's buildings in sections by customer and follows the requests that load, add,
 * change and delete them. Each change builds new sections and hands them to `withSections`, which
 * derives the rows in sight, the search results and the place to scroll to, so these never have to
 * be updated by hand. Failures are put into words by tables, and one of them, the refusal of the
 * right to see the list, also empties it. A building that was added is reported for tracking.
 */
import { payloadOf, recordsOf } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import { sameId } from '@/app/core/common/id'
import { placeTrace } from '@/app/core/common/placeTrace'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import { TrackingService } from '@/app/core/common/TrackingService'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import {
  changeMyAssetExpand,
  createBuilding,
  deleteBuilding,
  filterAssetByKeyWord,
  loadMyAssets,
  updateBuilding,
} from '@/app/assets/data/actions/buildingActions'
import {
  sectionsOf,
  withSections,
  type Building,
  type BuildingLists,
  type CustomerSection,
} from './buildingList'

/** 0 none is under way, 1 it is being sent, 2 it has failed. */
type Posting = 0 | 1 | 2
/**
 * The values for a request that was asked, answered and failed, in this order.
 */
const POSTING = [1, 0, 2] as const

type State = BuildingLists & {
  readonly isFetching: boolean
  readonly isAddBuildingPosting: Posting
  readonly isUpdateBuildingPosting: Posting
  readonly isDeleteBuildingPosting: Posting
  readonly asked?: Asked
}

const INITIAL: State = {
  data: null,
  realData: [],
  keyword: '',
  filterSection: [],
  filterRealData: [],
  isFetching: false,
  isAddBuildingPosting: 0,
  isUpdateBuildingPosting: 0,
  isDeleteBuildingPosting: 0,
}

/** Changes the section at one place. */
const withSection = (
  state: State,
  place: number,
  change: (section: CustomerSection) => Partial<CustomerSection>,
  grown?: number,
): State => {
  // Before the first load there are no sections to change.
  if (!state.data) return state
  // The place is the section's index in `data`, not among the sections found by a keyword. A place
  // outside the list changes none of them.
  const sections = state.data.map((section, index) =>
    index === place ? { ...section, ...change(section) } : section,
  )
  // Folding is not reset here, so an edit during a search leaves open or closed what the user has
  // set.
  return withSections(state, sections, { grown })
}

/**
 * The clauses use `listFailures` and `REFUSED`, which are declared further down. That works
 * because they are read only when an action is handled, not while the clauses are set up.
 */
const reducer = reducerOf(INITIAL, (on, follow) => [
  follow(loadMyAssets, 'isFetching', [true, false, false]),
  follow(createBuilding, 'isAddBuildingPosting', POSTING),
  follow(updateBuilding, 'isUpdateBuildingPosting', POSTING),
  follow(deleteBuilding, 'isDeleteBuildingPosting', POSTING),
  on(loadMyAssets.answered, (state, action) =>
    withSections(state, sectionsOf(recordsOf<Building>(payloadOf(action)))),
  ),
  on(loadMyAssets.failed, (state, action) =>
    listFailures.meaningOf(action) === REFUSED ? withSections(state, []) : state,
  ),
  on(changeMyAssetExpand, (state, { data: { index, isFolder } }) =>
    withSection(state, Number(index), () => ({ isFolder })),
  ),
  on(filterAssetByKeyWord, (state, { data: keyword }) => {
    // The keyword goes in first because `withSections` reads it from the state it is given.
    // Without a list it is just kept, and the next answer is searched with it.
    const next = { ...state, keyword }
    return state.data ? withSections(next, state.data, { resetsFolding: true }) : next
  }),
  on(createBuilding.answered, (state, action) => {
    const { sid, body } = action
    const added = payloadOf<Building | null>(action)
    if (!added) return state
    // The reply may lack the customer's name, which is then taken from the request.
    const building = { ...added, CustomerName: added.CustomerName ?? body.CustomerName }
    // The section is opened and the building put last, since the scroll index points at the last
    // row.
    const grow = ({ data }: CustomerSection) => ({ isFolder: false, data: [...data, building] })
    // `sid` is given twice: as the section to change and as the one that has grown.
    return withSection(state, sid, grow, sid)
  }),
  on(updateBuilding.answered, (state, action) => {
    const { rowId, sid } = action.index
    const changed = payloadOf<Building | null>(action)
    if (!changed) return state
    // The reply replaces the whole building, so fields it leaves out are lost and not merged from
    // the old one.
    return withSection(state, sid, ({ data }) => ({
      data: data.map(building => (sameId(building.Id, rowId) ? changed : building)),
    }))
  }),
  on(deleteBuilding.answered, (state, { index: { rowId, sid } }) =>
    withSection(state, sid, ({ data }) => ({ data: data.filter(({ Id }) => !sameId(Id, rowId)) })),
  ),
  on({ type: 'CHANGE_PARTNER_SUCCESS' }, () => INITIAL),
])

/**
 * The reducer compares by identity, so the table must hold this very object and not an equal copy.
 */
const REFUSED = { alert: NO_RIGHT.text }

/** Save for the first, the service numbers them alike in the last three characters of the code. */
const listFailures = failureTable(
  {
    [NO_RIGHT.code]: REFUSED,
    '005': { alert: '建筑名称重复' },
    '006': { alert: '建筑数量达到上限' },
    '007': { alert: '请移除所有子节点后重试' },
    '009': { alert: '您没有这一项的数据权限，请联系系统管理员' },
  },
  code => (code === NO_RIGHT.code ? code : code.slice(-3)),
)

/**
 * Built for each failure, as the text contains the name of the building.
 */
const inUse = (name: string) =>
  failureTable({
    '050001201012': { alert: `建筑"${name}"在澜驰云中已经被关联能耗相关数据，无法删除` },
  })

/** The buildings that the user may see, by customer. */
export const assetData: Slice<State> = {
  reducer: commonReducer(lastAnswerOnly(loadMyAssets, reducer), INITIAL),
  restateError(action) {
    // Errors of other requests pass through unchanged.
    const isOurs = [loadMyAssets, createBuilding, updateBuilding, deleteBuilding].some(
      ({ failed }) => isKind(action, failed),
    )
    if (!isOurs) return action.error
    const { name } = action as { readonly name?: string }
    const own = isKind(action, deleteBuilding.failed) ? inUse(name ?? '') : undefined
    // The table for a building in use comes first and counts only if it knows the code. Any other
    // failure to delete, such as one ending in 007, gets its text from the common table.
    return (own?.meaningOf(action) ? own : listFailures).restate(action)
  },
  effect(action) {
    if (!isKind(action, createBuilding.answered)) return
    // The ids exist only in the reply, while the customer's name is the one sent with the request.
    const building = payloadOf<Building | null>(action)
    TrackingService.onTrackEvent('App_LogbookAdd', {
      asset_type: '建筑',
      ...placeTrace({
        customerId: building?.CustomerId,
        customerName: action.body.CustomerName,
        buildId: building?.Id,
        buildName: building?.Name,
      }),
    })
  },
}
