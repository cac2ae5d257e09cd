import { emitAppEvent } from '@/app/core/common/appEvents'
import { openTicketForm } from '@/app/tickets/create/openTicketForm'
import type { MenuRow } from '@/app/ui/dialogs/useMenu'
import { useScene } from '@/app/ui/scene/scene'
import { TYPE } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicket, AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { sureChange } from '@/modules/abnormal-ticket/work/sureChange'
import { workOn } from '@/modules/abnormal-ticket/work/ticketWork'
import { askFirst } from '@/modules/ticket-kit/dialogs/askFirst'
import { succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import { planRows } from '@/modules/ticket-kit/editors/planRows'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import type { TicketEdit } from '@/modules/ticket-kit/service/ticketCalls'
import { openLogEditor } from './openLogEditor'
import { showsEdit } from './showsEdit'
import type { ShownTicket, TicketChange } from './useTicket'

type Inputs = {
  readonly ticket: AbnormalTicket
  readonly renew: ShownTicket['renew']
  readonly openMenu: (rows: readonly MenuRow[]) => void
}

/** What can be changed of a ticket and its logs. */
export function useTicketMenus({ ticket, renew, openMenu }: Inputs) {
  const { navigation, showSpinner, hideHud } = useScene()
  const { id } = ticket

  async function change(call: Promise<ApiResult>, news: TicketChange): Promise<void> {
    showSpinner()
    const isDone = await succeeds(call)
    hideHud()
    renew(isDone ? news : undefined)
  }
  const edit = (fields: TicketEdit) =>
    change(
      sureChange(
        id,
        // Named by its fields: a change waits for an earlier one of the same field alone.
        `edit ${Object.keys(fields).join()}`,
        () => ticketService.edit(id, fields),
        now => showsEdit(now, fields),
      ),
      now => ({ ...now, ...fields }),
    )

  const changeAll = () =>
    openTicketForm(navigation, {
      ticket,
      onSaved: () => renew(),
      onDeleted() {
        navigation.pop()
        emitAppEvent('dataChanged')
      },
    })

  const editLog = (log?: AbnormalTicketLog) =>
    openLogEditor(navigation, { ticketId: id, log, onAnswered: () => renew() })
  const removeLog = (log: AbnormalTicketLog) =>
    change(
      workOn(id).then(work => work.deleteLog(log)),
      now => ({ ...now, ticketLogs: now.ticketLogs?.filter(other => other.id !== log.id) }),
    )

  return {
    writeLog: () => editLog(),
    openEdit() {
      if (ticket.ticketType === TYPE.alarm || ticket.ticketType === TYPE.onSite) return changeAll()
      openMenu(
        planRows(navigation, {
          ticket,
          loadCandidates: ticketService.executors,
          loadWorkloads: ticketService.workloads,
          edit: fields => void edit(fields),
        }),
      )
    },
    openLogMenu: (log: AbnormalTicketLog) =>
      openMenu([
        { title: localStr('lang_ticket_detail_edit_log'), onPress: () => editLog(log) },
        {
          title: localStr('lang_ticket_detail_del_log'),
          onPress: () =>
            askFirst(
              localStr('lang_ticket_log_del_confirm'),
              localStr('lang_ticket_log_del_ok'),
              () => void removeLog(log),
            ),
        },
      ]),
  }
}
