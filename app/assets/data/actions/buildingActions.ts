import type { Id } from '@/app/core/common/id'
import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import type { LogbookHierarchyNode } from '@/app/assets/data/nodeRecords'

// Buildings, and the trees of what stands in them

type Body = Readonly<Record<string, unknown>>

const ofBuilding = (buildingId: Id) => `/qoxapi/api/building/${encodeURIComponent(buildingId)}`

/** Where a building stands in the list: its id, and the place of its customer's section. */
export type BuildingPlace = { readonly rowId: Id; readonly sid: number }

export const loadMyAssets = loadsFresh('ASSET_ME_LOAD', (filter: Body) => ({
  url: '/qoxapi/api/building/myBuildings',
  body: filter,
}))

type NewBuilding = Body & { readonly CustomerName?: string }

/** `sid` is the place of its customer's section. */
export const createBuilding = writes('CREATE_BUILDING', (building: NewBuilding, sid: number) => ({
  url: '/qoxapi/api/building/create',
  body: building,
  sid,
}))

export const deleteBuilding = writes(
  'DELETE_BUILDING',
  (buildingId: Id, index: BuildingPlace, name: string) => ({
    url: `/qoxapi/api/building/delete/${encodeURIComponent(buildingId)}`,
    body: {},
    index,
    name,
  }),
)

type Address = { readonly Province?: string | null; readonly Districts?: readonly string[] | null }

export const updateBuilding = writes(
  'UPDATE_BUILDING',
  (Id: Id, Name: string, address: Address, fields: Body, index: BuildingPlace) => ({
    url: '/qoxapi/api/building/update',
    body: { Name, Location: address.Province, districts: address.Districts, Id, ...fields },
    index,
  }),
)

export const loadBuilding = loadsFresh('LOAD_BUILDING', (buildingId: Id) => ({
  url: ofBuilding(buildingId),
  body: {},
  data: { buildingId },
}))

export const loadIndustry = loads('LOAD_INDUSTRY', () => ({
  url: '/qoxapi/api/building/industries',
}))

export const loadBuildingHealthy = loadsFresh('BUILDING_HEALTHY', (hierarchyId: Id) => ({
  url: `/qoxapi/api/building/health/${encodeURIComponent(hierarchyId)}`,
  hierarchyId,
}))

export const loadBuildingTransformer = loadsFresh('BUILDING_TRANSFORMER', (hierarchyId: Id) => ({
  url: `/qoxapi/api/building/transformer/${encodeURIComponent(hierarchyId)}`,
  hierarchyId,
}))

/** From a scan, the id is that of the scanned node, whose tree is kept beside the building's. */
export const loadHierarchyByBuildingId = loadsFresh(
  'BUILDINGHIERARCHY_LOAD',
  (buildingId: Id, isFromScan: boolean, customerName?: string) => ({
    url: `${ofBuilding(buildingId)}/tree`,
    body: { buildingId, isFromScan },
    opt: customerName,
  }),
)

export const loadBindHierarchyById = loadsFresh(
  'BINDHIERARCHY_LOAD',
  (buildingId: Id, isFromScan: boolean, customerId?: Id, customerName?: string) => ({
    url: `${ofBuilding(buildingId)}/tree`,
    body: { buildingId, isFromScan, customerId, customerName },
  }),
)

type Folding = { readonly index: number | string; readonly isFolder: boolean }
export const changeMyAssetExpand = event<Folding>('ASSET_ME_CHANGE_EXPAND')
export const filterAssetByKeyWord = event<string>('ASSET_FILTER_BY_KEY_WORD')

export const clearHierarchyCache = event('CLEAR_HIERARCHY_CACHE', (isFromScan: boolean) => ({
  data: { isFromScan },
}))

/** `type` is true to close the row. */
type RowFolding = { readonly index: number; readonly type: boolean; readonly fromScan?: boolean }
export const changeAssetExpand = event<RowFolding>('BUILDING_CHANGE_ASSET_EXPAND')

/** A node that a screen has made itself, with the flags of its row. */
export type AddedNode = LogbookHierarchyNode & { readonly showType: number }
type Addition = {
  readonly type: 'add_room' | 'add_box'
  readonly asset: AddedNode
  readonly parentData?: LogbookHierarchyNode
}
export const addAsset = event<Addition>('BUILDING_ADD_ASSET')

export const changeHierarchySearch = event(
  'BUILDING_SEARCH_CHANGE',
  (text: string, isFromScan: boolean) => ({ data: { text, isFromScan } }),
)

export const filterBindHierarchy = event<string>('BIND_HIERARCHY_FILTER')
export const clearBindHierarchy = event<unknown>('BIND_HIERARCHY_CLEAR')
export const resetHealthyData = event('RESET_HEALTHY_DATA')
