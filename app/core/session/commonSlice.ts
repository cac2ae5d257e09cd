import { payloadOf, recordsOf } from '@/app/core/common/actions'
import type { SearchableNode } from '@/app/core/common/hierarchySearch'
import { keepSame } from '@/app/core/common/keepSame'
import { sameId, type Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { kindsOf } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { customerSet } from './customerSlice'
import { endSession, loginByPassword, loginByPhone } from './userRequests'

type UnitOfMeasure = { readonly id: number; readonly code?: string | null }

export type Commodity = {
  readonly id?: number
  readonly code?: string
  readonly uoms?: readonly UnitOfMeasure[] | null
}

/** A place or a device in the hierarchy of a customer. */
export type HierarchyNode = SearchableNode & {
  /** "sb" is a device. */
  readonly type?: string
  /** "设备" marks a device. */
  readonly templateType?: string
  readonly templateId?: Id
  /** The storage key of its picture. */
  readonly iconKey?: string
  readonly code?: unknown
  /** Set when the user may open the node. */
  readonly privilege?: unknown
  readonly isGatewayDevice?: boolean
}

export type CommonState = {
  /** Whose hierarchy this is. */
  readonly customerId?: Id
  readonly allCommodityUom: readonly Commodity[]
  readonly allCommodityUomLoading: boolean
  readonly hierachyList: readonly HierarchyNode[]
  readonly hierachyListLoading: boolean
}

const INITIAL: CommonState = {
  allCommodityUom: [],
  allCommodityUomLoading: false,
  hierachyList: [],
  hierachyListLoading: false,
}

/** Features ask for these. */
const units = kindsOf('GET_ALL_UOM')
const hierarchy = kindsOf<{ readonly body?: { readonly customerId?: Id } }>([
  'LOAD_HIERARCHY_LISTREQUEST',
  'LOAD_HIERARCHY_LISTSUCCESS',
  'LOAD_HIERARCHY_LISTFAILURE',
])

const reducer = reducerOf(INITIAL, (on, follow) => [
  follow(units, 'allCommodityUomLoading', [true, false, false]),
  on(units.answered, (state, action) => ({
    ...state,
    allCommodityUom: recordsOf<Commodity>(payloadOf(action)),
  })),
  follow(hierarchy, 'hierachyListLoading', [true, false, false]),
  on(hierarchy.answered, (state, action) => {
    const asked = action.body?.customerId
    // Another customer may have been chosen while the answer was under way.
    if (asked && state.customerId && !sameId(asked, state.customerId)) return state
    const list = recordsOf<HierarchyNode>(payloadOf(action) ?? action.data)
    // This list loads often. A new object would make thousands of rows render again.
    return { ...state, hierachyList: keepSame(state.hierachyList, list) }
  }),
  on(customerSet, (state, { data }) => {
    // A customer without a root has just been chosen: the nodes belong to the last one.
    const isNew = data?.loading && data.RootId === undefined
    return { ...state, customerId: data?.Id, ...(isNew && { hierachyList: [] }) }
  }),
  // Requests of an ended session get no answer here, so what they set is reset.
  on([endSession.answered, loginByPhone.answered, loginByPassword.answered], state => ({
    ...state,
    allCommodityUomLoading: false,
    hierachyListLoading: false,
  })),
])

/** What many screens read of the current customer; it outlives a logout. */
export const commonSlice: Slice<CommonState> = { reducer }

type Root = { readonly common: CommonState }
export const selectHierarchy = (root: Root) => root.common.hierachyList
export const selectCommodities = (root: Root) => root.common.allCommodityUom
