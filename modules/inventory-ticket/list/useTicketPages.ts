import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { recordsIn } from '@/app/core/common/actions'
import { locationFinder } from '@/app/core/common/locationPath'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { withRecords } from '@/modules/inventory-ticket/records/assets'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { inventoryService } from '@/modules/inventory-ticket/service/inventoryService'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'

type Pages = {
  readonly status: 'loading' | 'ready' | 'failed'
  readonly tickets: readonly InventoryTicket[]
  /** The last one that has come. */
  readonly page: number
  /** Of all pages. */
  readonly total: number
  readonly failure?: ApiResult
}
const NOTHING: Pages = { status: 'loading', tickets: [], page: 0, total: 0 }

/** The customer's stocktakings in these states, page by page. Only the newest question is answered. */
export function useTicketPages(states: readonly number[], nodes: readonly HierarchyNode[]) {
  const [pages, setPages] = useState(NOTHING)
  const newest = useRef(0)

  const put = useCallback(
    async (pageIndex: number, pagesAtOnce = 1) => {
      const turn = (newest.current += 1)
      const locations = nodes.map(node => ({ locationId: node.id, locationType: node.templateId }))
      const query = { ticketStatus: states, locations, pageIndex, pages: pagesAtOnce }
      const result = await inventoryService.list(query)
      if (turn !== newest.current) return
      setPages(before => {
        if (result.code !== '0') return { ...before, status: 'failed', failure: result }
        const earlier = pageIndex === 1 ? [] : before.tickets
        const tickets = [...earlier, ...recordsIn(result.data, 'list').map(withRecords)]
        const page = pageIndex + pagesAtOnce - 1
        return { status: 'ready', tickets, page, total: result.data?.total ?? 0 }
      })
    },
    [states, nodes],
  )
  useEffect(() => {
    void put(1)
    return () => void (newest.current += 1)
  }, [put])

  const load = useCallback(
    (page: number, pagesAtOnce?: number) => {
      // A refusal stays while the list loads again: the old rows must not show meanwhile.
      setPages(before => ({ ...before, status: 'loading' }))
      void put(page, pagesAtOnce)
    },
    [put],
  )

  // All pages at once, so that the rows that are looked at stay.
  useOnlineFreshness(() => put(1, Math.max(1, pages.page)))

  const tickets = useMemo(() => {
    const namesOf = locationFinder(nodes)
    return pages.tickets.map(ticket => ({
      ...ticket,
      locationInfo: namesOf(ticket.objectId).join('/'),
    }))
  }, [pages.tickets, nodes])
  return {
    ...pages,
    tickets,
    reload: useCallback(() => load(1), [load]),
    loadMore: () => load(pages.page + 1),
    /** All rows that show: it may be a further page that has failed. */
    retry: () => load(1, Math.max(1, pages.page)),
  }
}
