/*
 * Builds two menu rows that open the executor and time editors for a ticket. What an editor hands
 * back becomes a `TicketEdit` for the caller's `edit`, so nothing is saved here.
 */
import type { MenuRow } from '@/app/ui/dialogs/useMenu'
import type { Navigation } from '@/app/ui/scene/scene'
import { STATE } from '@/modules/ticket-kit/records/codes'
import type { TicketRecord } from '@/modules/ticket-kit/records/records'
import type { TicketEdit } from '@/modules/ticket-kit/service/ticketCalls'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'
import type { ExecutorInputs } from './ExecutorEditor'
import { openExecutorEditor } from './openExecutorEditor'
import { openTimeEditor } from './openTimeEditor'

type Inputs = Pick<ExecutorInputs, 'loadCandidates' | 'loadWorkloads'> & {
  readonly ticket: TicketRecord
  /** Saves the change. */
  readonly edit: (change: TicketEdit) => void
}

/** The menu that changes who carries out a ticket, and when. */
export function planRows(navigation: Navigation, inputs: Inputs): readonly MenuRow[] {
  // What remains in `lists` is the pair of loaders, passed on to the executor editor untouched.
  const { ticket, edit, ...lists } = inputs
  const { startTime, endTime, executors, ticketState } = ticket
  // Only a ticket still to do may move its start. The same value locks the editor's row and shapes
  // the edit below.
  const canEditStart = ticketState === STATE.toDo
  return [
    {
      title: localStr('lang_ticket_detail_change_executors'),
      onPress: () =>
        openExecutorEditor(navigation, {
          ...lists,
          executors: executors ?? [],
          onChange: chosen => edit({ executors: chosen }),
        }),
    },
    {
      title: localStr('lang_ticket_detail_change_time'),
      onPress: () =>
        openTimeEditor(navigation, {
          startTime,
          endTime,
          canEditStart,
          // Once the start is fixed, it is left out of the edit rather than sent back in the
          // editor's format.
          onChange: period => edit(canEditStart ? period : { endTime: period.endTime }),
        }),
    },
  ]
}
