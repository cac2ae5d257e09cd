import dayjs from 'dayjs'
import { listIn } from '@/app/core/common/actions'
import { untilAllArrived } from '@/app/core/net/earlierRun'
import { toast } from '@/app/ui/dialogs/toast'
import { isApprovedBy } from '@/modules/inventory-ticket/records/holds'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { inventoryService } from '@/modules/inventory-ticket/service/inventoryService'
import { session } from '@/modules/inventory-ticket/service/session'
import { ticketChanges } from '@/modules/inventory-ticket/service/ticketChanges'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { sayWhyNot } from '@/modules/ticket-kit/dialogs/succeeds'
import { approvalPlan, type ApprovalOption } from './approvalPlan'
import { followApproval } from './followApproval'
import { forgetApproval, keepApproval, keptApprovals, type ApprovalWork } from './keptApprovals'
import { seeTo } from './underWay'

const NOTICE_SECONDS = 2
/** An approval without an answer can still arrive for so long (minutes). */
const LATEST = 3

/** Approves a stocktaking, and does what the user has chosen to follow from it. */
export const approveTicket = (
  ticket: InventoryTicket,
  chosen: ReadonlySet<ApprovalOption>,
  onApproved: () => void,
): Promise<void> =>
  seeTo(ticket, async () => {
    const { id, objectId, objectType } = ticket
    const work: ApprovalWork = {
      ticket: { id, objectId, objectType },
      customerId: session.current().customerId,
      plan: approvalPlan(listIn(ticket, 'assets'), chosen),
      time: dayjs().format('YYYY-MM-DD HH:mm:ss'),
      done: [],
    }
    await keepApproval(work)
    const result = await ticketChanges.approve(id)
    if (result.code !== '0') {
      sayWhyNot(result)
      // Without an answer, the ticket may turn out to be completed.
      if (typeof result.code === 'string') await forgetApproval(id)
      return
    }
    toast.showSuccess(localStr('lang_ticket_close_toast'), undefined, NOTICE_SECONDS)
    onApproved()
    await followApproval(work)
  })

async function goOn(ticketId: string): Promise<void> {
  const work = (await keptApprovals()).find(({ ticket }) => ticket.id === ticketId)
  if (!work) return
  const { code, data: ticket } = await inventoryService.detail(ticketId)
  if (code !== '0' || !ticket) return
  if (isApprovedBy(ticket, session.current().userId)) return followApproval(work, true)
  if (dayjs().diff(work.time, 'minute') >= LATEST) await forgetApproval(ticketId)
}

/**
 * Finishes what follows from earlier approvals: the app or the session had ended, or the approval had
 * got no answer.
 */
export async function finishApprovals(): Promise<void> {
  const works = await keptApprovals()
  // A request from right before the app's end may still arrive, and would create a device twice.
  if (works.length > 0) await untilAllArrived()
  for (const { ticket } of works) await seeTo(ticket, () => goOn(ticket.id))
}
