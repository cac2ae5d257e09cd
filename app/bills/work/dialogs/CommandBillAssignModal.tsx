import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { loadUnbindBill, type CommandBillRow } from '@/app/bills/data/billLists'
import { POWER_ON } from '@/app/bills/data/billRecords'
import { BillSheet } from '@/app/bills/widgets/BillSheet'
import { sameId, type Id } from '@/app/core/common/id'
import { shownTime } from '@/app/ui/format/shownTime'
import { rowsOf } from '@/app/ui/lists/listData'
import { PagedListView } from '@/app/ui/lists/PagedListView'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly workTicketId: Id
  readonly onItemClick: (commandTicketId: Id) => void
  readonly onCancel: () => void
}

type Pages = {
  readonly status: 'loading' | 'ready' | 'failed'
  readonly bills: readonly CommandBillRow[] | null
  readonly page: number
  readonly pages: number
}

const NONE: Pages = { status: 'loading', bills: null, page: 1, pages: 0 }

function useUnboundBills(workTicketId: Id) {
  const [held, setHeld] = useState(NONE)
  const newest = useRef(0)
  const put = useCallback(
    async (page: number) => {
      const turn = (newest.current += 1)
      const answer = await loadUnbindBill(workTicketId, page).catch(() => undefined)
      if (turn !== newest.current) return
      setHeld(before => {
        if (!answer) return { ...before, status: 'failed' }
        const earlier = page === 1 ? [] : (before.bills ?? [])
        // A bill that came meanwhile pushes others onto the next page.
        const isNew = ({ id }: CommandBillRow) => !earlier.some(bill => sameId(bill.id, id))
        return {
          status: 'ready',
          bills: [...earlier, ...answer.bills.filter(isNew)],
          page,
          pages: answer.pages,
        }
      })
    },
    [workTicketId],
  )
  useEffect(() => {
    void put(1)
    return () => void (newest.current += 1)
  }, [put])
  const load = (page: number) => {
    setHeld(before => ({ ...before, status: 'loading' }))
    void put(page)
  }
  return { ...held, load }
}

/** The command bills that have no work bill yet. Its owner draws it to open it. */
export function CommandBillAssignModal({ workTicketId, onItemClick, onCancel }: Props) {
  const { status, bills, page, pages, load } = useUnboundBills(workTicketId)
  const rows = useMemo(() => bills && rowsOf(bills), [bills])
  const renderRow = useCallback(
    (bill: CommandBillRow) => <UnboundRow bill={bill} onPress={onItemClick} />,
    [onItemClick],
  )
  return (
    <BillSheet title="关联命令票" maxHeight={HEIGHT} onCancel={onCancel}>
      <View style={styles.body}>
        {rows ? (
          <PagedListView
            testID="bills.unbound"
            listData={rows}
            isFetching={status === 'loading'}
            currentPage={page}
            totalPage={pages}
            nextPage={() => load(page + 1)}
            onRefresh={() => load(1)}
            renderRow={renderRow}
            renderSeperator={() => null}
            emptyText="无未关联命令票"
          />
        ) : (
          <NoContent status={status} onRetry={() => load(1)} />
        )}
      </View>
    </BillSheet>
  )
}

type RowProps = { readonly bill: CommandBillRow; readonly onPress: (id: Id) => void }

const UnboundRow = ({ bill, onPress }: RowProps) => {
  const { id, code, operationType, circuitName, circuitSerialNumber, createdTime } = bill
  const isOn = operationType === POWER_ON
  return (
    <Pressable
      accessibilityRole="button"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={() => onPress(id)}
    >
      <View style={[styles.badge, isOn && styles.on]}>
        <PlainText style={styles.badgeText}>{isOn ? '送电' : '停电'}</PlainText>
      </View>
      <PlainText style={styles.text}>
        {circuitName}（{circuitSerialNumber}）-{code}
      </PlainText>
      <PlainText style={styles.time}>{shownTime(createdTime, 'day')}</PlainText>
    </Pressable>
  )
}

const HEIGHT = 460

const styles = amStyleProxy(() =>
  StyleSheet.create({
    body: { height: 400, flexShrink: 1, backgroundColor: appTheme.vhBgLayout },
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      marginTop: 8,
      paddingRight: 16,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.5 },
    badge: {
      width: 54,
      minHeight: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderTopRightRadius: 14,
      borderBottomRightRadius: 14,
      backgroundColor: '#fbb325',
    },
    on: { backgroundColor: '#284e98' },
    badgeText: { ...textRoles.body, color: 'white' },
    text: { ...textRoles.body, flex: 1, color: appTheme.vhTextTitle },
    time: { ...textRoles.note, color: appTheme.vhTextPrimary },
  }),
)
