/*
 * Gives the thread screens their entries and their way to delete one. The kind picks the service
 * functions: logs can come from what the phone holds, messages are asked of the service. Removal
 * checks the rights, asks the user, dispatches, and calls back only on success.
 */
import { useCallback, useMemo } from 'react'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import type { Show } from '@/app/core/common/useAnswer'
import { useFreshness } from '@/app/core/session/useFreshness'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import { LOGS, objectionToDeleting, type Rights, type ThreadKind } from './threadRules'
import {
  askMessages,
  loadLogs,
  reasonOfRefusal,
  removeLog,
  removeMessage,
  type Entries,
} from './threadService'

/** The logs or the messages of one work order, as they are now. */
export function useThread(kind: ThreadKind, ticketId: Id) {
  // askMessages takes no `show`, so the callback passed below has an effect for logs alone.
  const load: typeof loadLogs = kind === LOGS ? loadLogs : askMessages
  const ask = useCallback((show: Show<Entries>) => load(ticketId, show), [load, ticketId])
  const answer = useOnlineAnswer(ask)
  useFreshness(answer.reload)
  const { status, error } = answer
  return { ...answer, failure: status === 'failed' ? reasonOfRefusal(error) : undefined }
}

/** Asks before an entry is deleted, and says why where that is not allowed. */
export function useRemoval(
  kind: ThreadKind,
  ticketId: Id,
  rights: Rights,
  onRemoved: () => void,
): (entry: TicketLog) => void {
  const dispatch = useAppDispatch()
  // Single values, so that the returned function stays the same while the rights do, even if their
  // object is new.
  const { userName, mayExecute, canEdit } = rights
  return useMemo(() => {
    const remove = kind === LOGS ? removeLog : removeMessage
    return entry => {
      // Checked here as well, since a long press also reaches rows that cannot be swiped open.
      const objection = objectionToDeleting(kind, entry, { userName, mayExecute, canEdit })
      if (objection) return modalAlert.alert('', objection)
      const onPress = async () => {
        // A log deletion that is merely queued on the phone counts as done, too.
        if (await dispatch(remove(ticketId, entry))) onRemoved()
      }
      modalAlert.alert('', kind.deleteQuestion, [
        { text: '取消' },
        { text: '删除', onPress: () => void onPress() },
      ])
    }
  }, [dispatch, kind, ticketId, userName, mayExecute, canEdit, onRemoved])
}
