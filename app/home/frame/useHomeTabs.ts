/*
 * Loads the dashboards of a place and joins them with the overview into the tabs of the home page.
 * Privileges decide both parts, and the overview is offered only at the root.
 */
import { useCallback, useMemo } from 'react'
import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { askService } from '@/app/core/net/askService'
import { privilege } from '@/app/core/session/privilege'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { tabsFor, type Dashboard } from './homeTabs'

type Listed = { readonly items?: readonly Dashboard[] | null } | null

/**
 * One shared array keeps its identity between renders; a new [] each time would make useMemo build
 * the tabs again.
 */
const NONE: readonly Dashboard[] = []
const { CodeMap, hasAuth } = privilege

/** The overview, where it is offered, and the dashboards of a place. */
export function useHomeTabs(ownerId: Id | undefined, isRoot: boolean) {
  const hasDashboards = hasAuth(CodeMap.dashboardPreview)
  // Its identity changes with ownerId, so another place means another question.
  const load = useCallback(async () => {
    const body = { ownerType: 1, ownerId }
    const answer = await askService<Listed>('getDashboardDesignList', body)
    return recordsIn(answer, 'items')
  }, [ownerId])
  const canAsk = hasDashboards && ownerId !== undefined
  const answer = useOnlineAnswer(canAsk ? load : null)

  const hasOverview = hasAuth(CodeMap.homeOverview) && isRoot
  const dashboards = answer.data ?? NONE
  const tabs = useMemo(() => tabsFor(hasOverview, dashboards), [hasOverview, dashboards])
  // When nothing may be asked, no answer will come, so the status is ready at once.
  return { tabs, status: canAsk ? answer.status : 'ready', reload: answer.reload }
}
