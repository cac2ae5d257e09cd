import { useCallback, type ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { askService } from '@/app/core/net/askService'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { RefreshList } from '@/app/ui/lists/RefreshList'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { useTabAnswer } from '@/app/core/session/useTabAnswer'

export type DeviceTicketsProps = {
  readonly id: Id
  /** The device's `templateId`. */
  readonly typeId?: Id
  readonly location: string
  readonly isShown: boolean
}

type Ticket = { readonly id: string }

type Props<T> = DeviceTicketsProps & {
  /** Which kinds of tickets; it has to stay the same record. */
  readonly query: object
  readonly drawRow: (ticket: T, reload: () => void) => ReactElement
}

type Sections<T> = readonly { readonly data: readonly T[] }[]

/** One page holds them all: a device rarely has more than a few dozen. */
const PAGE = { pageNo: 1, pageSize: 999 }

const isEmpty = (sections: Sections<unknown>) => sections.every(({ data }) => data.length === 0)

/** What was done at the device, and what is still to do. */
export function DeviceTickets<T extends Ticket>({ query, drawRow, ...device }: Props<T>) {
  const { id, typeId, location, isShown } = device
  const { Id: customerId } = useSelector(selectCustomer)
  const ask = useCallback(async (): Promise<Sections<T>> => {
    const assets = [{ assetId: id, assetType: typeId }]
    const page = await askService<{ readonly list?: readonly T[] | null } | null>(
      'ticket/pageList',
      { ...PAGE, ...query, customerId, assets },
    )
    return [{ data: (page?.list ?? []).map(ticket => ({ ...ticket, locationInfo: location })) }]
  }, [id, typeId, customerId, location, query])
  const answer = useTabAnswer(ask, isShown, isEmpty)

  const { reload } = answer
  const renderItem = useCallback(
    ({ item }: { item: T }) => drawRow(item, () => void reload()),
    [drawRow, reload],
  )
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
