import { useCallback, useEffect, useMemo, useState } from 'react'
import { errorCode } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { defaultFetch } from '@/app/core/net/networkClient'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { asList } from '@/app/core/session/userRecord'
import { loadCustomers } from '@/app/core/session/userRequests'
import { opened, requestOf, searched, startTenant } from './selectionRules'
import type { ListRow, Query } from './selectionRules'

/** Without rows, the request failed. */
type Answer = { readonly query: Query; readonly rows: readonly ListRow[] | null }

const NO_ROWS: readonly ListRow[] = []

/** The user's tenants, or the customers of one of them, and the search in either. */
export function useCustomerLists(
  tenants: readonly ListRow[],
  startId: Id | undefined,
  onAnswer: () => void,
) {
  const dispatch = useAppDispatch()
  const [wanted, setWanted] = useState<Query | null>(null)
  const [tenantAnswer, setTenantAnswer] = useState<Answer | null>(null)
  const [customerAnswer, setCustomerAnswer] = useState<Answer | null>(null)

  // The tenants can arrive after the screen.
  const start = startTenant(tenants, startId)
  const query = useMemo(() => wanted ?? opened(start), [wanted, start])

  useEffect(() => {
    if (query.sendAfter === undefined) return
    let isLatest = true
    const timer = setTimeout(async () => {
      const session = sessionEpoch()
      // A bare list comes out of the network client as a refusal.
      const reply: unknown = await defaultFetch(requestOf(query)).catch(refusal => refusal)
      if (!isLatest) return
      const failure = { type: loadCustomers.failed.type, error: reply }
      // No retry helps whoever has to log in again. Who has just done so need not hear it twice.
      if (errorCode(failure) === '401' && session === sessionEpoch()) dispatch(failure)
      const rows = asList<ListRow>(reply)
      const keep = query.tenantId === null ? setTenantAnswer : setCustomerAnswer
      keep({ query, rows })
      onAnswer()
    }, query.sendAfter)
    return () => {
      isLatest = false
      clearTimeout(timer)
    }
  }, [query, onAnswer, dispatch])

  const latest = query.tenantId === null ? tenantAnswer : customerAnswer
  const answer = latest?.query.tenantId === query.tenantId ? latest : null
  const known = query.tenantId === null ? tenants : NO_ROWS
  const isLoading = query.sendAfter !== undefined && answer?.query !== query

  return {
    query,
    rows: answer ? (answer.rows ?? NO_ROWS) : known,
    isLoading,
    hasFailed: !isLoading && answer?.rows === null,
    search: (text?: string) => setWanted(searched(query, text)),
    retry: () => setWanted({ ...query, sendAfter: 0 }),
    openTenant: useCallback((tenantId: Id) => setWanted(opened(tenantId)), []),
    /** The search text stays, so the tenants are asked for again where they don't fit it. */
    showTenants() {
      const { filter = '' } = query
      const isKnown = tenantAnswer?.rows !== null && (tenantAnswer?.query.filter ?? '') === filter
      setWanted({ tenantId: null, filter, sendAfter: isKnown ? undefined : 0 })
    },
  }
}
