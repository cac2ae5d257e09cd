import { useCallback, useEffect, useEffectEvent, useState, type ReactElement } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { openLogEditor } from '@/app/tickets/detail/editor/openLogEditor'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import type { OrderTrace } from '@/app/tickets/data/orderTrace'
import { ActionSheet } from '@/app/ui/dialogs/ActionSheet'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { SeparatorLine } from '@/app/ui/widgets/SeparatorLine'
import { useRoomBelow } from '@/platform/edges'
import { PullRefresh } from '@/platform/pullRefresh'
import { EntryRow } from './EntryRow'
import { EDIT_NOT_YOURS, hasMenu, isAuthor, LOGS } from './threadRules'
import { useRemoval, useThread } from './useThread'
import { useRights } from './useRights'

type Props = {
  readonly ticketId: Id
  /** The order is being worked on, or was sent back. */
  readonly canEdit: boolean
  readonly traceAddLogData: OrderTrace
  /** Those that came with the order: they show until the logs have loaded by themselves. */
  readonly known?: readonly TicketLog[] | null
  /** The rest of the order's page: it scrolls above the logs, so that only those in sight are drawn. */
  readonly header?: ReactElement
  /** The user has pulled the page down; the logs load again by themselves. */
  readonly onRefresh?: () => void
  /** Told of all that has loaded: an order needs a log before it can be submitted. */
  readonly onLogs?: (logs: readonly TicketLog[]) => void
}

const MENU = [
  { title: '编辑日志', act: 'edit', select: true },
  { title: '删除日志', act: 'delete', select: true },
] as const

/** Fill the screen below the order; the others follow a moment later. */
const FIRST_ROWS = 6

const keyOf = ({ Id }: TicketLog) => String(Id)
const Line = () => <SeparatorLine marginWithLeft={16} />

/** The work logs of an order, on its own page. A long press changes or deletes one. */
export function TicketLogList(props: Props) {
  const { ticketId, canEdit, traceAddLogData, known, header, onRefresh, onLogs } = props
  const { navigation } = useScene()
  const { data: loaded, status, failure, reload } = useThread(LOGS, ticketId)
  const logs = loaded ?? known
  const refresh = useCallback(() => void reload(), [reload])
  const rights = useRights(canEdit)
  const remove = useRemoval(LOGS, ticketId, rights, refresh)
  const roomBelow = useRoomBelow()

  const tell = useEffectEvent((loaded: readonly TicketLog[]) => onLogs?.(loaded))
  useEffect(() => {
    if (logs) tell(logs)
  }, [logs])

  const edit = (log: TicketLog) => {
    if (isAuthor(LOGS, log, rights))
      openLogEditor(navigation, { ticketId, log, canEdit, traceAddLogData })
    else modalAlert.alert('', EDIT_NOT_YOURS)
  }
  const [chosen, choose] = useState<TicketLog>()
  // Steady, and only where there is something to choose: else the menu would open by itself later.
  const isMenuThere = rights.canEdit
  const openMenu = useCallback(
    (log: TicketLog) => {
      if (hasMenu(log, { canEdit: isMenuThere })) choose(log)
    },
    [isMenuThere],
  )
  return (
    <>
      <FlatList
        testID="thread.list"
        data={logs}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <EntryRow kind={LOGS} entry={item} showsAllPictures onLongPress={openMenu} />
        )}
        initialNumToRender={FIRST_ROWS}
        ItemSeparatorComponent={Line}
        ListHeaderComponent={
          <>
            {header}
            {logs && status === 'failed' && <FailureNotice text={failure} onRetry={refresh} />}
          </>
        }
        ListEmptyComponent={
          <NoContent
            status={logs ? 'ready' : status}
            failureText={failure}
            onRetry={refresh}
            emptyText={LOGS.none}
          />
        }
        refreshControl={
          <PullRefresh
            refreshing={status === 'loading' && loaded !== undefined}
            onRefresh={() => {
              onRefresh?.()
              refresh()
            }}
            tintColor={appTheme.vhBrandNomarl}
            colors={[appTheme.vhBrandNomarl]}
          />
        }
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: roomBelow }]}
      />
      <ActionSheet
        modalVisible={chosen !== undefined}
        arrActions={MENU}
        onCancel={() => choose(undefined)}
        onSelect={({ act }) => {
          choose(undefined)
          if (act === 'edit') edit(chosen!)
          else remove(chosen!)
        }}
      />
    </>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
