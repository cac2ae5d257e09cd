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

/** The current customer's nodes; asked for anew when the tab opens, and once there is a network. */
export function useHierarchy(): Hierarchy {
  const dispatch = useAppDispatch()
  const nodes = useSelector(selectHierarchy)
  const { Id: customerId } = useSelector(selectCustomer)
  const isOnline = useIsConnected()

  const ask = useCallback(async () => {
    const isLoaded = await dispatch(loadHierarchyListV2(hierarchyBody(customerId!)))
    if (!isLoaded) throw new Error('The hierarchy did not load.')
  }, [dispatch, customerId])
  const { status, reload } = useAnswer(customerId && isOnline ? ask : null)
  return { nodes, status, reload }
}
