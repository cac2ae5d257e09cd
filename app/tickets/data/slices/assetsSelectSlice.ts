/*
 * Holds the state of a picker that shows assets as indented rows under their buildings. When the
 * buildings are answered, each tree is flattened into a section, and the rows in sight are kept
 * separately, one list per building at the same index. Opening a building copies its rows into
 * sight and folding empties that list. A tick updates the chosen assets, the building's count and
 * its rows together. Counts start from the assets chosen at the moment the buildings arrive.
 */
import {
  changeBuildingHierarchyExpanded,
  loadCustomerAssets,
  resetCustomerAssets,
} from '@/app/assets/data/customerAssetActions'
import { listOf } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer, lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import {
  getUsersFromAssets,
  updateAssetsSelectInfo,
  type AssetSelectChange,
} from '@/app/tickets/data/actions/formActions'
import type { LogbookNode } from '@/app/offline/records/logbookRecords'
import { flattenTree } from './treeRows'

/** A building, or something in it. */
export type AssetRow = LogbookNode & {
  /** How far it is indented: 2 for the building, and one more for each level below. */
  readonly showType: number
  /**
   * Absent until the row is marked or ticked, so readers must take a missing value as false.
   */
  readonly isSelect?: boolean
}
export type BuildingSection = LogbookNode & {
  /** True while its rows are hidden. */
  readonly isExpanded: boolean
  /** All its rows, hidden or not. */
  readonly allHierars: readonly AssetRow[]
  /** How many of the chosen assets it holds. */
  readonly sCount: number
}
type ChosenAsset = { readonly Id?: Id }

export type AssetsSelectState = {
  /** The rows in sight, a list for each of the buildings. */
  readonly data: readonly (readonly AssetRow[])[] | null
  /**
   * Runs parallel to `data`: one index serves both lists.
   */
  readonly sectionData: readonly BuildingSection[]
  readonly isFetching: boolean
  readonly selectAssets: readonly ChosenAsset[]
  /** How the request for the executors stands: 1 sent, 2 answered, 3 failed. */
  readonly isPosting: 1 | 2 | 3
  readonly asked?: Asked
}

const INITIAL: AssetsSelectState = {
  data: null,
  sectionData: [],
  isFetching: false,
  selectAssets: [],
  isPosting: 1,
}
/**
 * Serves both as the building's Type and as its indentation, so its direct children start at 3.
 */
const BUILDING = 2

/**
 * Ids are compared as text, so 13 and '13' are the same asset. The set is built once and the
 * returned test can run over many rows.
 */
const isAmong = (assets: readonly ChosenAsset[]) => {
  const ids = new Set(assets.map(({ Id }) => String(Id)))
  return ({ Id }: AssetRow) => ids.has(String(Id))
}

/**
 * Puts the building's own row ahead of everything inside it. A building 1 holding 11, with 12
 * inside that, gives the rows 1, 11, 12 at levels 2, 3, 4.
 */
function sectionOf(building: LogbookNode, chosen: readonly ChosenAsset[]): BuildingSection {
  const { Id, Name } = building
  const inside = flattenTree<LogbookNode, AssetRow>(
    building.Children,
    BUILDING + 1,
    (node, { level }) => ({ ...node, showType: level }),
  )
  const allHierars = [{ Id, Name, showType: BUILDING, Type: BUILDING }, ...inside]
  // The building's own row is counted too if it is among the chosen.
  const sCount = allHierars.filter(isAmong(chosen)).length
  return { ...building, isExpanded: true, allHierars, sCount }
}

/**
 * Returns a new list in which the other items keep their identity.
 */
const replaceAt = <T>(list: readonly T[], index: number, item: T): readonly T[] =>
  list.map((held, at) => (at === index ? item : held))

/** Changes one building; `rows` are those in sight. */
const withBuilding = (
  state: AssetsSelectState,
  index: number,
  building: BuildingSection,
  rows: readonly AssetRow[],
): AssetsSelectState => ({
  ...state,
  data: replaceAt(state.data ?? [], index, rows),
  sectionData: replaceAt(state.sectionData, index, building),
})

/**
 * An unknown building arrives here as index -1, finds no section and leaves the state untouched.
 */
function hideOrShow(state: AssetsSelectState, index: number): AssetsSelectState {
  const building = state.sectionData[index]
  if (!building) return state
  if (!building.isExpanded) {
    // Folding empties the rows in sight alone; `allHierars` keeps the rows and their marks for the
    // next opening.
    return withBuilding(state, index, { ...building, isExpanded: true }, [])
  }
  // Marks are brought up to date on opening, since assets may have been chosen before these rows
  // were shown. Rows that need no new mark keep their objects.
  const isChosen = isAmong(state.selectAssets)
  const allHierars = building.allHierars.map(row =>
    isChosen(row) && !row.isSelect ? { ...row, isSelect: true } : row,
  )
  // The section and the list in sight share the same rows, which tick relies on.
  return withBuilding(state, index, { ...building, isExpanded: false, allHierars }, allHierars)
}

type Tick = Extract<AssetSelectChange, { readonly type: 'assetSelect' }>['value']

function tick(state: AssetsSelectState, { rowData, sectionId, rowId }: Tick): AssetsSelectState {
  const building = state.sectionData[sectionId]
  const rows = state.data?.[sectionId]
  if (!building || !rows) return state
  // Taking the asset out tells whether it was chosen: an unchanged length means it was not, so
  // this tick adds it. With 13 chosen, ticking 12 leaves one of one and adds it; ticking 12 again
  // leaves one of two and removes it.
  const others = state.selectAssets.filter(({ Id }) => !sameId(Id, rowData.Id))
  const isSelect = others.length === state.selectAssets.length
  const sCount = Math.max(0, building.sCount + (isSelect ? 1 : -1))
  const chosen = { ...state, selectAssets: isSelect ? [...others, rowData] : others }
  const row = rows[rowId]
  // Without a row at that place, as in a folded building, the choice and the count still change.
  if (!row) return withBuilding(chosen, sectionId, { ...building, sCount }, rows)
  // The rows in sight are either none or the whole building, so a list that has this row can
  // replace `allHierars` too.
  const allHierars = replaceAt(rows, rowId, { ...row, isSelect })
  return withBuilding(chosen, sectionId, { ...building, sCount, allHierars }, allHierars)
}

function change(state: AssetsSelectState, { type, value }: AssetSelectChange): AssetsSelectState {
  switch (type) {
    case 'assetInit':
      // Replaces the choice alone; rows receive their marks when their building is next opened.
      return { ...state, selectAssets: value }
    case 'assetSelect':
      return tick(state, value)
    case 'assetRange': {
      const sectionData = state.sectionData.map(building =>
        sameId(building.Id, value.Id)
          ? { ...building, isExpanded: !building.isExpanded }
          : building,
      )
      return { ...state, sectionData }
    }
    default:
      return state
  }
}

const reducer = reducerOf(INITIAL, (on, follow) => [
  follow(loadCustomerAssets, 'isFetching', [true, false, false]),
  on(loadCustomerAssets.answered, (state, action) => {
    const buildings = listOf<LogbookNode>(action)
    const sectionData = buildings.map(building => sectionOf(building, state.selectAssets))
    // Each building starts folded with an empty list, which keeps the indexes of both lists
    // aligned.
    return { ...state, sectionData, data: buildings.map(() => []) }
  }),
  on(changeBuildingHierarchyExpanded, (state, { data: { buildingId } }) =>
    hideOrShow(
      state,
      state.sectionData.findIndex(({ Id }) => sameId(Id, buildingId)),
    ),
  ),
  on(updateAssetsSelectInfo, (state, { data }) => change(state, data)),
  follow(getUsersFromAssets, 'isPosting', [1, 2, 3]),
  on(resetCustomerAssets, () => INITIAL),
])

/** The picker of a work order's assets, in the tree of the customer's buildings. */
export const assetsSelectSlice: Slice<AssetsSelectState> = {
  reducer: lastAnswerOnly(loadCustomerAssets, commonReducer(reducer, INITIAL)),
}
