import { useCallback } from 'react'
import { useSelector } from 'react-redux'
import { hierarchyBody, loadHierarchyListV2 } from '@/app/login/customers/hierarchyActions'
import { useAppDispatch } from '@/app/core/common/store'
import { useAnswer, type Answer } from '@/app/core/common/useAnswer'
import { selectHierarchy, type HierarchyNode } from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useIsConnected } from '@/app/core/session/reachability'

export type Hierarchy = {
  readonly nodes: readonly HierarchyNode[]
  readonly status: Answer<void>['status']
  readonly reload: () => void
}

/**
 * The current customer's nodes. They load when the tab opens and when the network is back; with
 * `isEnough`, only if the nodes in the store are not enough, since a large customer has thousands.
 */
export function useHierarchy(isEnough?: (nodes: readonly HierarchyNode[]) => boolean): Hierarchy {
  const dispatch = useAppDispatch()
  const nodes = useSelector(selectHierarchy)
  const { Id: customerId, loading: isArriving } = useSelector(selectCustomer)
  const isOnline = useIsConnected()

  const ask = useCallback(async () => {
    const load = loadHierarchyListV2(hierarchyBody(customerId!))
    const isLoaded = await dispatch(load)
    if (!isLoaded) throw new Error('The hierarchy did not load.')
  }, [dispatch, customerId])
  const isHeld = isEnough?.(nodes) ?? false
  const isWanted = !isEnough || (!isHeld && !isArriving)
  const { status, reload } = useAnswer(customerId && isOnline && isWanted ? ask : null)
  return { nodes, status: isHeld ? 'ready' : status, reload }
}
