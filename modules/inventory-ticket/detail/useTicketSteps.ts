import { emitAppEvent } from '@/app/core/common/appEvents'
import { useBusy } from '@/app/core/common/useBusy'
import { toast } from '@/app/ui/dialogs/toast'
import { useScene } from '@/app/ui/scene/scene'
import type { ApprovalOption } from '@/modules/inventory-ticket/approval/approvalPlan'
import { approveTicket } from '@/modules/inventory-ticket/approval/approveTicket'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { ticketChanges } from '@/modules/inventory-ticket/service/ticketChanges'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { askFirst } from '@/modules/ticket-kit/dialogs/askFirst'
import { succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import type { TicketEdit } from '@/modules/ticket-kit/service/ticketCalls'

const NOTICE_SECONDS = 2

/** Lists and counts show the ticket, too. */
const tellOthers = () => emitAppEvent('dataChanged')

/**
 * What changes a stocktaking. A button stays busy until the page shows what it has done; after a
 * refusal it shows what others have done meanwhile.
 */
export function useTicketSteps(ticket: InventoryTicket, reload: () => Promise<void>) {
  const { showSpinner, hideHud } = useScene()
  const { running, run } = useBusy<'start' | 'submit' | 'approve'>()
  const { id } = ticket

  async function change(call: Promise<ApiResult>): Promise<void> {
    showSpinner()
    if (await succeeds(call)) tellOthers()
    hideHud()
    await reload()
  }

  return {
    running,
    start: () =>
      run('start', async () => {
        if (await succeeds(ticketChanges.start(id))) tellOthers()
        await reload()
      }),
    submit: () =>
      run('submit', async () => {
        if (await succeeds(ticketChanges.submit(id))) {
          const text = localStr('lang_ticket_detail_submit_success')
          toast.showSuccess(text, undefined, NOTICE_SECONDS)
          tellOthers()
        }
        await reload()
      }),
    approve: (chosen: ReadonlySet<ApprovalOption>) =>
      run('approve', async () => {
        await approveTicket(ticket, chosen, tellOthers)
        await reload()
      }),
    edit: (fields: TicketEdit) => change(ticketChanges.edit(id, fields)),
    removeFound: ({ assetId }: InventoryAsset) =>
      askFirst(
        localStr('lang_ticket_detail_delete_device_confirm'),
        localStr('lang_ticket_log_del_ok'),
        () => void change(ticketChanges.removeFound(id, assetId)),
      ),
  }
}

export type TicketSteps = ReturnType<typeof useTicketSteps>
