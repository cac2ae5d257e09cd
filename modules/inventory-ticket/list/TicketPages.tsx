import { useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { RefreshList } from '@/app/ui/lists/RefreshList'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { TicketRow } from './TicketRow'
import type { useTicketPages } from './useTicketPages'

type Props = {
  readonly pages: ReturnType<typeof useTicketPages>
  readonly onOpen: (ticket: InventoryTicket, state?: number) => void
}

export function TicketPages({ pages, onOpen }: Props) {
  const { tickets, page, status, failure, reload, loadMore, retry } = pages
  const sections = useMemo(() => [{ data: tickets }], [tickets])
  const drawRow = useMemo(() => {
    const openAll = (ticket: InventoryTicket) => onOpen(ticket)
    return ({ item }: { item: InventoryTicket }) => (
      <TicketRow rowData={item} onRowClick={openAll} onInventoryItemClick={onOpen} />
    )
  }, [onOpen])
  if (tickets.length === 0) {
    return <NoContent status={status} failureText={failure?.msg} onRetry={reload} />
  }
  return (
    <>
      {status === 'failed' && <FailureNotice text={failure?.msg} onRetry={retry} />}
      <RefreshList
        testID="stocktakings.list"
        sections={sections}
        page={page}
        renderItem={drawRow}
        keyExtractor={ticket => ticket.id}
        refreshing={status === 'loading'}
        pullToRefresh={reload}
        pullLoadMore={loadMore}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    list: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    content: { paddingHorizontal: 12 },
  }),
)
