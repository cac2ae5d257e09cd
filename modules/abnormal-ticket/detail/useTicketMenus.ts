import { openTicketForm } from '@/app/tickets/create/openTicketForm'
import { useScene } from '@/app/ui/scene/scene'
import { STATE, TYPE } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicket, AbnormalTicketLog } from '@/modules/abnormal-ticket/records/records'
import { ticketService, type TicketEdit } from '@/modules/abnormal-ticket/service/ticketService'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { workOn } from '@/modules/abnormal-ticket/work/ticketWork'
import { askFirst } from '@/modules/ticket-kit/dialogs/askFirst'
import { succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import type { MenuRow } from '@/modules/ticket-kit/dialogs/useMenu'
import { openExecutorEditor } from '@/modules/ticket-kit/editors/openExecutorEditor'
import { openTimeEditor } from '@/modules/ticket-kit/editors/openTimeEditor'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { openLogEditor } from './openLogEditor'
import type { ShownTicket, TicketChange } from './useTicket'

type Inputs = {
  readonly ticket: AbnormalTicket
  readonly renew: ShownTicket['renew']
  /** Other screens show the ticket, too. */
  readonly onChanged: () => void
  readonly openMenu: (rows: readonly MenuRow[]) => void
}

/** What can be changed of a ticket and its logs. */
export function useTicketMenus({ ticket, renew, onChanged, openMenu }: Inputs) {
  const { navigation, showSpinner, hideHud } = useScene()
  const { id, ticketState, startTime, endTime } = ticket

  async function change(call: Promise<ApiResult>, news: TicketChange) {
    showSpinner()
    const isDone = await succeeds(call)
    hideHud()
    if (isDone) renew(news)
    return isDone
  }
  const edit = async (fields: TicketEdit) => {
    const isDone = await change(ticketService.edit(id, fields), now => ({ ...now, ...fields }))
    if (isDone) onChanged()
  }

  const changeExecutors = () =>
    openExecutorEditor(navigation, {
      executors: ticket.executors ?? [],
      loadCandidates: ticketService.executors,
      loadWorkloads: ticketService.workloads,
      onChange: executors => void edit({ executors }),
    })
  const changeTime = () =>
    openTimeEditor(navigation, {
      ...{ startTime, endTime },
      canEditStart: ticketState === STATE.toDo,
      onChange: period =>
        void edit(ticketState === STATE.toDo ? period : { endTime: period.endTime }),
    })
  const changeAll = () =>
    openTicketForm(navigation, {
      ticket,
      onSaved() {
        renew()
        onChanged()
      },
      onDeleted() {
        navigation.pop()
        onChanged()
      },
    })

  const editLog = (log?: AbnormalTicketLog) =>
    openLogEditor(navigation, { ticketId: id, log, onSaved: () => renew() })
  const removeLog = (log: AbnormalTicketLog) =>
    change(
      workOn(id).then(work => work.deleteLog(log)),
      now => ({ ...now, ticketLogs: now.ticketLogs?.filter(other => other.id !== log.id) }),
    )

  return {
    writeLog: () => editLog(),
    openEdit() {
      if (ticket.ticketType === TYPE.alarm || ticket.ticketType === TYPE.onSite) return changeAll()
      openMenu([
        { title: localStr('lang_ticket_detail_change_executors'), onPress: changeExecutors },
        { title: localStr('lang_ticket_detail_change_time'), onPress: changeTime },
      ])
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
