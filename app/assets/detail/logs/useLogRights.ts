/*
 * Gathers the user's name and rights for the rules on field logs.
 */
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { mayEditAssets as mayEdit } from '@/app/assets/detail/common/rights'
import { privilege } from '@/app/core/session/privilege'
import { selectUser } from '@/app/core/session/userSlice'
import type { LogRights } from './fieldLogRules'

/** What the user may do with the field logs of a node. */
export function useLogRights(): LogRights {
  const userName = useSelector(selectUser)?.RealName
  const [hasFullLog, mayEditAssets] = [privilege.hasAuth('LogFullPrivilegeCode'), mayEdit()]
  // The object stays the same while its three values do; useLogRemoval depends on it by reference.
  return useMemo(
    () => ({ userName, hasFullLog, mayEditAssets }),
    [userName, hasFullLog, mayEditAssets],
  )
}
