import { listIn } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { holdsCheck, holdsEdit, isApprovedBy } from '@/modules/inventory-ticket/records/holds'
import { STATE } from '@/modules/ticket-kit/records/codes'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { sureResult } from '@/modules/ticket-kit/service/sureResult'
import type { TicketEdit } from '@/modules/ticket-kit/service/ticketCalls'
import { inventoryService, type CheckResult, type FoundDevice } from './inventoryService'
import { session } from './session'

const assetIn = (ticket: InventoryTicket, id: string): InventoryAsset | undefined =>
  listIn(ticket, 'assets').find(({ assetId }) => sameId(assetId, id))

/** Sends a change. Where no answer comes, the ticket tells whether it was made. */
const sure = (
  change: string,
  id: string,
  send: () => Promise<ApiResult>,
  isMade: (ticket: InventoryTicket) => unknown,
): Promise<ApiResult> =>
  sureResult({
    key: `${change} ${id}`,
    send,
    async find() {
      const ticket = dataOf(await inventoryService.detail(id))
      return (ticket && isMade(ticket)) || undefined
    },
  })

async function addFound(device: FoundDevice): Promise<ApiResult> {
  const { assetLogo, assetInitData } = device.extensionProperties
  const send = () => inventoryService.saveFound(device)
  const result = await sure(`add ${assetLogo}`, device.id, send, ticket =>
    // Each photo is stored under a key of its own.
    listIn(ticket, 'assets').find(asset => asset.extensionProperties?.assetLogo === assetLogo),
  )
  const held = result.data as InventoryAsset | boolean | null | undefined
  if (typeof held !== 'object' || !held) return result
  // It may stand there as the user had written it at an earlier try.
  const isSame =
    JSON.stringify(held.extensionProperties?.assetInitData) === JSON.stringify(assetInitData)
  return isSame ? result : inventoryService.saveFound({ ...device, assetId: held.assetId })
}

/** What a user changes in a stocktaking. */
export const ticketChanges = {
  start: (id: string) =>
    sure(
      'start',
      id,
      () => inventoryService.start(id),
      ({ ticketState }) => ticketState === STATE.inProgress,
    ),
  submit: (id: string) =>
    sure(
      'submit',
      id,
      () => inventoryService.submit(id),
      ({ ticketState }) => ticketState === STATE.submitted || ticketState === STATE.completed,
    ),
  approve: (id: string) =>
    sure(
      'approve',
      id,
      () => inventoryService.approve(id),
      ticket => isApprovedBy(ticket, session.current().userId),
    ),
  edit: (id: string, edit: TicketEdit) =>
    sure(
      'edit',
      id,
      () => inventoryService.edit(id, edit),
      ticket => holdsEdit(ticket, edit),
    ),
  saveCheck: (id: string, assetId: string, result: CheckResult) =>
    sure(
      `check ${assetId}`,
      id,
      () => inventoryService.saveCheck(id, assetId, result),
      ticket => holdsCheck(assetIn(ticket, assetId), result),
    ),
  /** A device that was found besides; with its `assetId`, one that was recorded before. */
  saveFound: (device: FoundDevice) =>
    // To write the same record once more changes nothing.
    device.assetId ? inventoryService.saveFound(device) : addFound(device),
  removeFound: (id: string, assetId: string) =>
    sure(
      `remove ${assetId}`,
      id,
      () => inventoryService.removeFound(id, assetId),
      ticket => !assetIn(ticket, assetId),
    ),
}
