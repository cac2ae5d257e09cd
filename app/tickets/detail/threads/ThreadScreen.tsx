/*
 * Shows the logs or the messages of an order as a screen of their own, with an action in the title
 * bar that adds one. Both screens give a kind, the rights and a press handler to the shared list,
 * which loads the entries, draws the rows and offers deletion by swipe or long press; a removal
 * that succeeds loads the list again. The log screen also listens to the scroll position and
 * offers its action only at the top. Functions handed down are kept steady, since the rows are
 * memoised.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import type { Id } from '@/app/core/common/id'
import { privilege } from '@/app/core/session/privilege'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import { openLogEditor } from '@/app/tickets/detail/editor/openLogEditor'
import { openMessageEditor } from '@/app/tickets/detail/editor/openMessageEditor'
import type { OrderTrace } from '@/app/tickets/data/orderTrace'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { rowsOf } from '@/app/ui/lists/listData'
import { PagedListView } from '@/app/ui/lists/PagedListView'
import { SwipeDeleteButton } from '@/app/ui/lists/SwipeDeleteButton'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { EntryRow } from './EntryRow'
import {
  LOGS,
  MESSAGES,
  objectionToWriting,
  showsDelete,
  type Rights,
  type ThreadKind,
} from './threadRules'
import { markAsRead } from './threadService'
import { useRemoval, useThread } from './useThread'
import { useRights } from './useRights'

export type ThreadInputs = {
  readonly ticketId: Id
  /** The order can be worked on now. */
  readonly canEdit: boolean
  readonly traceAddLogData: OrderTrace
}

type Props = Pick<ThreadInputs, 'ticketId'> & {
  readonly kind: ThreadKind
  readonly rights: Rights
  readonly onPress: (entry: TicketLog) => void
  /** Told whether the first row is in its place, also where there is none. A steady function. */
  readonly onTop?: (isAtTop: boolean) => void
}

/** From here on, a list counts as scrolled. */
const SCROLLED = 2

/** Rows slide aside for a button that deletes them. */
function Thread({ kind, ticketId, rights, onPress, onTop }: Props) {
  const { data: entries, status, failure, reload } = useThread(kind, ticketId)
  // Serves the pull, the retry and the reload after a removal. It has to stay steady, because
  // `remove` and with it each drawn row depend on it.
  const refresh = useCallback(() => void reload(), [reload])
  const remove = useRemoval(kind, ticketId, rights, refresh)
  const rows = useMemo(() => entries && rowsOf(entries), [entries])

  // Taken apart because useRights returns a new object in each render: with `rights` itself as a
  // dependency, the callback below would be new each time, too.
  const { userName, mayExecute, canEdit } = rights
  const mayDelete = useCallback(
    (entry: TicketLog) => showsDelete(kind, entry, { userName, mayExecute, canEdit }),
    [kind, userName, mayExecute, canEdit],
  )
  const drawRow = useCallback(
    (entry: TicketLog) => (
      <EntryRow kind={kind} entry={entry} onPress={onPress} onLongPress={remove} />
    ),
    [kind, onPress, remove],
  )
  const drawHidden = useCallback(
    (entry: TicketLog, _section: string, _row: string, close: () => void) => (
      <SwipeDeleteButton
        onPress={() => {
          // The row is closed before the question appears, so that it does not stay open when the
          // user cancels.
          close()
          remove(entry)
        }}
      />
    ),
    [remove],
  )
  // Also true while nothing has loaded yet or loading failed; NoContent tells these cases apart by
  // `status`.
  const isEmpty = !rows?.sections[0]?.data.length
  // Without a list there are no scroll events. If the last entry is deleted while the list counts
  // as scrolled, nothing else would report the top again, and the action to add a log would stay
  // hidden.
  useEffect(() => {
    if (isEmpty) onTop?.(true)
  }, [isEmpty, onTop])
  if (isEmpty)
    return (
      <NoContent status={status} failureText={failure} onRetry={refresh} emptyText={kind.none} />
    )
  // An offset of 1 still counts as the top, and so does a negative one during a pull; 2 does not.
  return (
    <PagedListView
      testID="thread.list"
      listData={rows}
      isFetching={status === 'loading'}
      onRefresh={refresh}
      renderRow={drawRow}
      swipable
      getRowAuth={mayDelete}
      renderHiddenRow={drawHidden}
      onScroll={({ nativeEvent }) => onTop?.(nativeEvent.contentOffset.y < SCROLLED)}
    />
  )
}

/** All work logs of an order. */
export function LogScreen(props: SceneProps & ThreadInputs) {
  const { ticketId, canEdit, traceAddLogData, ...screen } = props
  const { navigation } = screen
  const rights = useRights(canEdit)
  // Starts as true, because the list reports nothing before it is scrolled or found empty.
  const [isAtTop, setAtTop] = useState(true)
  // With a log it opens that one; without, the editor starts a new one.
  const edit = useCallback(
    (log?: TicketLog) => openLogEditor(navigation, { ticketId, log, canEdit, traceAddLogData }),
    [navigation, ticketId, canEdit, traceAddLogData],
  )
  const add = () => {
    const objection = objectionToWriting(LOGS, rights)
    if (objection) modalAlert.alert('', objection)
    else edit()
  }
  return (
    <Screen
      {...screen}
      title={LOGS.title}
      actions={[
        {
          icon: 'add',
          label: '添加',
          testID: 'thread.add',
          isShown: canEdit && rights.mayExecute && isAtTop,
          onPress: add,
        },
      ]}
    >
      <Thread kind={LOGS} ticketId={ticketId} rights={rights} onPress={edit} onTop={setAtTop} />
    </Screen>
  )
}

/** What was said about an order. */
export function MessageScreen(props: SceneProps & ThreadInputs) {
  const { ticketId, canEdit, traceAddLogData, ...screen } = props
  const { navigation } = screen
  const rights = useRights(canEdit)
  // Runs once for each order shown and does not wait for the messages to load.
  useEffect(() => markAsRead(ticketId), [ticketId])

  const open = useCallback(
    (message?: TicketLog) => openMessageEditor(navigation, { ticketId, message, traceAddLogData }),
    [navigation, ticketId, traceAddLogData],
  )
  // Stricter than for logs, which need no edit privilege. The scroll position plays no part here:
  // no `onTop` is passed.
  const mayAdd = canEdit && rights.mayExecute && privilege.hasAuth('TicketEditPrivilegeCode')
  return (
    <Screen
      {...screen}
      title={MESSAGES.title}
      actions={[
        {
          icon: 'add',
          label: '添加',
          testID: 'thread.add',
          isShown: mayAdd,
          // Wrapped so that an argument from the caller, such as a press event, is not taken for a
          // message to open.
          onPress: () => open(),
        },
      ]}
    >
      <Thread kind={MESSAGES} ticketId={ticketId} rights={rights} onPress={open} />
    </Screen>
  )
}
