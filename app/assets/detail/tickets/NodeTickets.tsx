/*
 * Lists the open or the finished work orders of a node, page by page. The query made from the
 * props does double duty: it is the request, and its first page gives the id under which the
 * store's list is looked up. Loading through `useHeldLoad` asks for all pages shown so far in one
 * request, while the pulls of the list ask for single pages. Rows that are already there stay
 * visible when a later request fails.
 */
import { useCallback, useEffect, useMemo, useRef } from 'react'
import type { SectionListRenderItemInfo } from 'react-native'
import { useSelector } from 'react-redux'
import { loadTicketingList } from '@/app/assets/data/actions/nodeActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import { heldTickets, listIdOf, PAGE_SIZE } from '@/app/assets/data/slices/nodeTicketsSlice'
import { useHeldLoad } from '@/app/assets/detail/common/useHeldLoad'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { openWorkOrder } from '@/app/tickets/detail/openWorkOrder'
import { RefreshList } from '@/app/ui/lists/RefreshList'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { NodeTicketRow } from './NodeTicketRow'
import { queryOf, type TicketListKind } from './nodeTickets'

/**
 * `customerId` narrows the open orders only; `queryOf` drops it for the finished ones.
 */
export type NodeTicketsInputs = {
  readonly node: Id
  readonly kind: TicketListKind
  readonly customerId?: Id
}

const TEXTS = {
  open: { title: '未完成工单', none: '暂无未完成工单' },
  finished: { title: '已完成工单', none: '暂无已完成工单' },
}

/** The work orders of one node. */
export function NodeTickets(props: SceneProps & NodeTicketsInputs) {
  const { node, kind, customerId, ...screen } = props
  const { navigation } = screen
  const dispatch = useAppDispatch()
  const pageOf = useCallback(
    (page: number) => loadTicketingList(queryOf(kind, node, customerId, page)),
    [kind, node, customerId],
  )
  // Always made from page 1, so that the id stays the same however many pages have been added.
  const listId = listIdOf(queryOf(kind, node, customerId, 1))
  const { status, record } = heldTickets.of(useSelector(selectAssets).assetTickets, listId)
  // All pages at once, so that the rows that are looked at stay.
  const shownPages = useRef(1)
  // A ref, and not state, because the count must neither draw the list again nor give the loader
  // below a new identity, which would follow each added page.
  useEffect(() => {
    if (record) shownPages.current = record.pages
  }, [record])
  // With three pages shown this asks for page 1 with 3 * `PAGE_SIZE` items. The count is read when
  // the request is made, so it need not be among the dependencies.
  const load = useHeldLoad(
    useCallback(
      () => loadTicketingList(queryOf(kind, node, customerId, 1, shownPages.current * PAGE_SIZE)),
      [kind, node, customerId],
    ),
    status,
  )
  const reload = () => void load()
  const tickets = record?.tickets
  // Keeps the same array between renders until the tickets change, so that the list does not take
  // it for new data.
  const sections = useMemo(() => (tickets ? [{ data: tickets }] : []), [tickets])
  const drawRow = useCallback(
    ({ item }: SectionListRenderItemInfo<ServerTicket>) => (
      <NodeTicketRow
        ticket={item}
        kind={kind}
        onPress={({ Id: id }) => openWorkOrder(navigation, { ticketId: String(id) })}
      />
    ),
    [navigation, kind],
  )

  const { title, none } = TEXTS[kind]
  // Without tickets the whole screen tells the status and offers a retry. With tickets a failure
  // only adds a notice above them. `pullLoadMore` is left undefined after the last page, so there
  // is no further page to ask for.
  return (
    <Screen {...screen} title={title}>
      {!record || record.tickets.length === 0 ? (
        <NoContent status={status} emptyText={none} onRetry={reload} />
      ) : (
        <>
          {status === 'failed' && <FailureNotice onRetry={reload} />}
          <RefreshList
            testID="assets.tickets"
            sections={sections}
            page={record.pages}
            size={PAGE_SIZE}
            keyExtractor={ticket => String(ticket.Id)}
            renderItem={drawRow}
            refreshing={status === 'loading'}
            pullToRefresh={() => void dispatch(pageOf(1))}
            pullLoadMore={
              record.hasMore ? () => void dispatch(pageOf(record.pages + 1)) : undefined
            }
          />
        </>
      )}
    </Screen>
  )
}
