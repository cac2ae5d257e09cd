import { useCallback } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { askService } from '@/app/core/net/askService'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { openTicketDetail } from '@/modules/abnormal-ticket/detail/openTicketDetail'
import { TicketRow } from '@/modules/abnormal-ticket/list/TicketRow'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'
import { RefreshList } from '@/app/ui/lists/RefreshList'
import type { Navigation } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { useTabAnswer } from './useTabAnswer'

type Props = {
  readonly id: Id
  readonly typeId?: Id
  readonly location: string
  readonly isShown: boolean
  readonly navigation: Navigation
}

/** One page holds them all: a device rarely has more than a few dozen. */
const PAGE = { pageNo: 1, pageSize: 999 }
const TYPES = ['2', '9', '10', '4', '6', '15']

type Sections = readonly { readonly data: readonly AbnormalTicket[] }[]
type Page = { readonly list?: readonly AbnormalTicket[] | null } | null

const isEmpty = (sections: Sections) => sections.every(({ data }) => data.length === 0)

/** What was done at the device, and what is still to do. */
export function DeviceTickets({ id, typeId, location, isShown, navigation }: Props) {
  const { Id: customerId } = useSelector(selectCustomer)
  const ask = useCallback(async (): Promise<Sections> => {
    const assets = [{ assetId: id, assetType: typeId }]
    const query = { ...PAGE, customerId, ticketTypes: TYPES, assets }
    const page = await askService<Page>('ticket/pageList', query)
    return [{ data: (page?.list ?? []).map(row => ({ ...row, locationInfo: location })) }]
  }, [id, typeId, customerId, location])
  const answer = useTabAnswer(ask, isShown, isEmpty)

  const { reload } = answer
  const open = useCallback(
    ({ id: ticketId }: AbnormalTicket) =>
      openTicketDetail(navigation, { ticketId, ticketChanged: () => void reload() }),
    [navigation, reload],
  )
  const drawRow = useCallback(
    ({ item }: { item: AbnormalTicket }) => <TicketRow rowData={item} onRowClick={open} />,
    [open],
  )
  return (
    <AnswerView {...answer}>
      {sections => (
        <RefreshList
          testID="device.tickets"
          sections={sections}
          renderItem={drawRow}
          keyExtractor={ticket => ticket.id}
          refreshing={answer.status === 'loading'}
          pullToRefresh={() => void reload()}
          style={styles.list}
          contentContainerStyle={styles.content}
        />
      )}
    </AnswerView>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    list: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    content: { paddingHorizontal: 12 },
  }),
)
