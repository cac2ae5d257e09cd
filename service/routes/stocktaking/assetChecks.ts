/*
 * One route stores the result of a check on a device of a ticket. The state of the ticket decides
 * who may do so: its executors during the work, or someone with the manage right for unchecked
 * devices after completion. needChecking holds the rule for the first case and is exported for
 * other routes.
 */
import { bodyOf, TEXT } from '../../bodies'
import { CHECK, type AssetCheck } from '../../estate/stocktaking/assetCheck'
import type { Ticket } from '../../estate/tickets/ticket'
import { STATE } from '../../estate/tickets/ticketCodes'
import type { User } from '../../estate/users'
import { need, type Feature } from '../../feature'
import { answer } from '../../replies'
import { FAULT, findTicket, needExecutor, needRight } from '../ticketTab/rights'

type Result = Required<Pick<AssetCheck, 'assetPointCheckState' | 'assetRemark' | 'assetTags'>>

/** Devices are checked while the work is under way. */
export function needChecking(user: User, ticket: Ticket): void {
  // Whoever is not an executor is refused for that, whatever the state. A rejected ticket counts
  // as under way, so its devices can be checked again.
  needExecutor(user, ticket)
  const { ticketState } = ticket
  const isUnderWay = ticketState === STATE.inProgress || ticketState === STATE.rejected
  need(isUnderWay, ...FAULT.wrongState)
}

/** The result for one device of a stocktaking. */
export const addAssetChecks: Feature = (cloud, estate) => {
  cloud.post<{ Body: Result & { id: string; assetId: string } }>(
    '/bff/zt/rest/ticket/changePointCheckState',
    {
      schema: bodyOf({
        id: TEXT,
        assetId: TEXT,
        assetRemark: TEXT,
        assetPointCheckState: { enum: [CHECK.found, CHECK.lost] },
        assetTags: { type: 'array', items: { enum: ['Fault', 'Marked'] } },
      }),
    },
    ({ body, user }) => {
      const { id, assetId, assetPointCheckState, assetRemark, assetTags } = body
      const ticket = findTicket(estate, user, id)
      // May find nothing. That is refused only after the rights have been checked.
      const asset = ticket.assets.find(held => held.assetId === assetId)
      // Who has approved the work books as lost what nobody has checked.
      const isBooked = ticket.ticketState === STATE.completed && !asset?.extensionProperties
      if (isBooked) needRight(user, ticket.ticketType, 'manage')
      else needChecking(user, ticket)
      need(asset, ...FAULT.gone)
      // The spread keeps other properties, such as the draft of a found device. Once written, the
      // properties also end the exception for completed tickets, so a device can be booked there
      // just once.
      asset.extensionProperties = {
        ...asset.extensionProperties,
        assetPointCheckState,
        assetRemark,
        assetTags,
      }
      return answer(true)
    },
  )
}
