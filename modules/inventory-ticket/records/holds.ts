import { listIn } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import { holds } from '@/app/core/net/holds'
import { STATE } from '@/modules/ticket-kit/records/codes'
import type { TicketEdit } from '@/modules/ticket-kit/service/ticketCalls'
import { checkOf } from './assets'
import type { AssetCheck, InventoryAsset, InventoryTicket } from './records'

// Whether a ticket shows that a change was made whose answer got lost

/** Completed by others, it may have other consequences. */
export function isApprovedBy(ticket: InventoryTicket, userId: Id): boolean {
  const [first, ...others] = listIn(ticket, 'ticketOperateLogs')
  if (ticket.ticketState !== STATE.completed || !first) return false
  const last = others.reduce((one, step) => (step.createTime > one.createTime ? step : one), first)
  return sameId(last.userId, userId)
}

export function holdsEdit(ticket: InventoryTicket, edit: TicketEdit): boolean {
  if ('executors' in edit) {
    const idsOf = (people: readonly { readonly userId: number }[]) =>
      String(people.map(({ userId }) => userId).sort())
    return idsOf(listIn(ticket, 'executors')) === idsOf(edit.executors)
  }
  const { startTime = ticket.startTime, endTime = ticket.endTime } = edit
  return ticket.startTime === startTime && ticket.endTime === endTime
}

export function holdsCheck(asset: InventoryAsset | undefined, result: AssetCheck): boolean {
  const { assetPointCheckState, ...words } = result
  return (
    !!asset && checkOf(asset) === assetPointCheckState && holds(asset.extensionProperties, words)
  )
}
