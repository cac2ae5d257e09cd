import { useCallback, useMemo } from 'react'
import type { SectionListRenderItemInfo } from 'react-native'
import { useSelector } from 'react-redux'
import { loadTicketingList } from '@/app/assets/data/actions/nodeActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import { heldTickets, listIdOf } from '@/app/assets/data/slices/nodeTicketsSlice'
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
import { PAGE_SIZE, queryOf, type TicketListKind } from './nodeTickets'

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
  const listId = listIdOf(queryOf(kind, node, customerId, 1))
  const { status, record } = heldTickets.of(useSelector(selectAssets).assetTickets, listId)
  const load = useHeldLoad(
    useCallback(() => pageOf(1), [pageOf]),
    status,
  )
  const reload = () => void load()
  const pages = record?.pages
  const sections = useMemo(() => (pages ? [{ data: pages.flat() }] : []), [pages])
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
  const isEmpty = !pages || pages.flat().length === 0
  return (
    <Screen {...screen} title={title}>
      {isEmpty ? (
        <NoContent status={status} emptyText={none} onRetry={reload} />
      ) : (
        <>
          {status === 'failed' && <FailureNotice onRetry={reload} />}
          <RefreshList
            testID="assets.tickets"
            sections={sections}
            page={pages.length}
            size={PAGE_SIZE}
            keyExtractor={ticket => String(ticket.Id)}
            renderItem={drawRow}
            refreshing={status === 'loading'}
            pullToRefresh={reload}
            pullLoadMore={
              pages.length < record.pageCount
                ? () => void dispatch(pageOf(pages.length + 1))
                : undefined
            }
          />
        </>
      )}
    </Screen>
  )
}
