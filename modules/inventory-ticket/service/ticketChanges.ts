import { recordsIn } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'
import { holds } from '@/app/core/net/holds'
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
  recordsIn(ticket, 'assets').find(({ assetId }) => sameId(assetId, id))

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

/** `work` is the number of the form: what it holds may change between two tries. */
async function addFound(device: FoundDevice, work: string, isResumed: boolean): Promise<ApiResult> {
  const { id, extensionProperties } = device
  const { assetLogo, assetInitData } = extensionProperties
  const change = ({ assetId }: InventoryAsset) =>
    inventoryService.saveFound({ ...device, assetId }) as Promise<ApiResult<InventoryAsset>>
  const result = await sureResult<InventoryAsset>({
    key: `add ${work}`,
    isResumed,
    send: () => inventoryService.saveFound(device) as Promise<ApiResult<InventoryAsset>>,
    async find() {
      const ticket = dataOf(await inventoryService.detail(id))
      // Each photo is stored under a key of its own.
      return recordsIn(ticket, 'assets').find(
        asset => asset.extensionProperties?.assetLogo === assetLogo,
      )
    },
    amend: change,
  })
  const held = result.data
  if (!isRecord(held)) return result
  // It may stand there as the user had written it at an earlier try.
  return holds(held.extensionProperties?.assetInitData, assetInitData) ? result : change(held)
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
  saveFound: (device: FoundDevice, work: string, isResumed: boolean) =>
    // To write the same record once more changes nothing.
    device.assetId ? inventoryService.saveFound(device) : addFound(device, work, isResumed),
  removeFound: (id: string, assetId: string) =>
    sure(
      `remove ${assetId}`,
      id,
      () => inventoryService.removeFound(id, assetId),
      ticket => !assetIn(ticket, assetId),
    ),
}
