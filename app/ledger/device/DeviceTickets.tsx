import { useCallback, type ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { askService } from '@/app/core/net/askService'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useFreshness } from '@/app/core/session/useFreshness'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { RefreshList } from '@/app/ui/lists/RefreshList'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { AnswerView } from '@/app/ui/widgets/AnswerView'

export type DeviceTicketsProps = {
  readonly id: Id
  /** The device's `templateId`. */
  readonly typeId?: Id
  readonly location: string
}

type Ticket = { readonly id: string }

type Props<T> = DeviceTicketsProps & {
  /** Which kinds of tickets; it has to stay the same record. */
  readonly query: object
  readonly drawRow: (ticket: T) => ReactElement
}

type Sections<T> = readonly { readonly data: readonly T[] }[]

/** One page holds them all: a device rarely has more than a few dozen. */
const PAGE = { pageNo: 1, pageSize: 999 }

/** What was done at the device, and what is still to do. */
export function DeviceTickets<T extends Ticket>({ query, drawRow, ...device }: Props<T>) {
  const { id, typeId, location } = device
  const { Id: customerId } = useSelector(selectCustomer)
  const ask = useCallback(async (): Promise<Sections<T>> => {
    const assets = [{ assetId: id, assetType: typeId }]
    const body = { ...PAGE, ...query, customerId, assets }
    const page = await askService<{ readonly list?: readonly T[] | null } | null>(
      'ticket/pageList',
      body,
    )
    const data = recordsIn(page, 'list').map(ticket => ({ ...ticket, locationInfo: location }))
    // Only a list without any section says that it is empty.
    return data.length > 0 ? [{ data }] : []
  }, [id, typeId, customerId, location, query])
  const answer = useOnlineAnswer(ask)
  const { reload } = answer
  useFreshness(reload)

  const renderItem = useCallback(({ item }: { item: T }) => drawRow(item), [drawRow])
  return (
    <AnswerView {...answer}>
      {sections => (
        <RefreshList
          sections={sections}
          renderItem={renderItem}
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
