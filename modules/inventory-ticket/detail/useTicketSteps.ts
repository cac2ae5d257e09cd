import { useBusy } from '@/app/core/common/useBusy'
import { toast } from '@/app/ui/dialogs/toast'
import { useScene } from '@/app/ui/scene/scene'
import { approvalPlan, type ApprovalOption } from '@/modules/inventory-ticket/approval/approvalPlan'
import { followApproval } from '@/modules/inventory-ticket/approval/followApproval'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { inventoryService } from '@/modules/inventory-ticket/service/inventoryService'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { askFirst } from '@/modules/ticket-kit/dialogs/askFirst'
import { succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import type { TicketEdit } from '@/modules/ticket-kit/service/ticketCalls'

const NOTICE_SECONDS = 2

type Inputs = {
  readonly ticket: InventoryTicket
  readonly reload: () => Promise<void>
  /** Other screens show the ticket, too. */
  readonly onChanged: () => void
}

/** What changes a stocktaking. A button stays busy until the page shows what it has done. */
export function useTicketSteps({ ticket, reload, onChanged }: Inputs) {
  const { showSpinner, hideHud } = useScene()
  const { running, run } = useBusy<'start' | 'submit' | 'approve'>()
  const { id } = ticket

  async function change(call: Promise<ApiResult>): Promise<boolean> {
    showSpinner()
    const isDone = await succeeds(call)
    hideHud()
    if (isDone) void reload()
    return isDone
  }

  return {
    running,
    start: () =>
      run('start', async () => {
        if (!(await succeeds(inventoryService.start(id)))) return
        onChanged()
        await reload()
      }),
    submit: () =>
      run('submit', async () => {
        if (!(await succeeds(inventoryService.submit(id)))) return
        toast.showSuccess(localStr('lang_ticket_detail_submit_success'), undefined, NOTICE_SECONDS)
        onChanged()
        await reload()
      }),
    approve: (chosen: ReadonlySet<ApprovalOption>) =>
      run('approve', async () => {
        const plan = approvalPlan(ticket.assets ?? [], chosen)
        if (!(await succeeds(inventoryService.approve(id)))) return
        toast.showSuccess(localStr('lang_ticket_close_toast'), undefined, NOTICE_SECONDS)
        onChanged()
        await followApproval(ticket, plan)
        await reload()
      }),
    async edit(fields: TicketEdit) {
      if (await change(inventoryService.edit(id, fields))) onChanged()
    },
    removeFound: ({ assetId }: InventoryAsset) =>
      askFirst(
        localStr('lang_ticket_detail_delete_device_confirm'),
        localStr('lang_ticket_log_del_ok'),
        () => void change(inventoryService.removeFound(id, assetId)),
      ),
  }
}

export type TicketSteps = ReturnType<typeof useTicketSteps>
