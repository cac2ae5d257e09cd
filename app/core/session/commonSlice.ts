import { payloadOf } from '@/app/core/common/actions'
import type { SearchableNode } from '@/app/core/common/hierarchySearch'
import { keepSame } from '@/app/core/common/keepSame'
import { sameId, type Id } from '@/app/core/common/id'
import type { Slice } from '@/app/core/common/slices'
import type { CustomerState } from './customerSlice'

type UnitOfMeasure = { readonly id: number; readonly code: string }

export type Commodity = {
  readonly id?: number
  readonly code?: string
  readonly uoms?: readonly UnitOfMeasure[]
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

/** What many screens read of the current customer; it outlives a logout. */
export const commonSlice: Slice<CommonState> = {
  reducer(state = INITIAL, action) {
    switch (action.type) {
      case 'GET_ALL_UOM_REQUEST':
        return { ...state, allCommodityUomLoading: true }
      case 'GET_ALL_UOM_SUCCESS': {
        const allCommodityUom = payloadOf<readonly Commodity[]>(action) ?? []
        return { ...state, allCommodityUom, allCommodityUomLoading: false }
      }
      case 'GET_ALL_UOM_FAILURE':
        return { ...state, allCommodityUomLoading: false }
      case 'LOAD_HIERARCHY_LISTREQUEST':
        return { ...state, hierachyListLoading: true }
      case 'LOAD_HIERARCHY_LISTSUCCESS': {
        const nodes = payloadOf<readonly HierarchyNode[]>(action) ?? action.data
        const asked = (action.body as { readonly customerId?: Id } | undefined)?.customerId
        // Another customer may have been chosen while the answer was under way.
        const isForAnother = asked && state.customerId && !sameId(asked, state.customerId)
        const list: readonly HierarchyNode[] = Array.isArray(nodes) ? nodes : []
        // It is asked for often, and thousands of rows are drawn anew when it changes.
        const hierachyList = isForAnother ? state.hierachyList : keepSame(state.hierachyList, list)
        return { ...state, hierachyList, hierachyListLoading: false }
      }
      case 'LOAD_HIERARCHY_LISTFAILURE':
        return { ...state, hierachyListLoading: false }
      case 'SET_CUSTOMER': {
        // Just chosen, it has no root yet: the nodes are those of the last customer, or user.
        const { Id: id, loading, RootId } = (action.data ?? {}) as CustomerState['customer']
        const isNew = loading && RootId === undefined
        return { ...state, customerId: id, ...(isNew && { hierachyList: [] }) }
      }
      // Answers that were under way when a session ended never arrive.
      case 'LOGOUT_SUCCESS':
      case 'LOGIN_SUCCESS':
      case 'LOGIN_BY_PASSWORD_SUCCESS':
        return { ...state, allCommodityUomLoading: false, hierachyListLoading: false }
      default:
        return state
    }
  },
}

type Root = { readonly common: CommonState }
export const selectHierarchy = (root: Root) => root.common.hierachyList
export const selectIsHierarchyLoading = (root: Root) => root.common.hierachyListLoading
export const selectCommodities = (root: Root) => root.common.allCommodityUom
