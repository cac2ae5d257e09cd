import { recordsIn } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { holds } from '@/app/core/net/holds'
import { IN_USE, MISSING } from '@/modules/inventory-ticket/records/codes'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { holdsCheck, holdsEdit, isApprovedBy } from '@/modules/inventory-ticket/records/holds'
import { STATE } from '@/modules/ticket-kit/records/codes'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { sureResult } from '@/modules/ticket-kit/service/sureResult'
import type { TicketEdit } from '@/modules/ticket-kit/service/ticketCalls'
import { inventoryService, type CheckResult, type FoundDevice } from './inventoryService'
import { session } from './session'

const assetIn = (ticket: InventoryTicket, id?: string): InventoryAsset | undefined =>
  recordsIn(ticket, 'assets').find(({ assetId }) => sameId(assetId, id))

/**
 * Sends a change. Where no answer comes, the ticket tells whether it was made. What `isResumed` may have
 * been made by an earlier run of the app.
 */
const sure = (
  change: string,
  id: string,
  send: () => Promise<ApiResult>,
  isMade: (ticket: InventoryTicket) => unknown,
  isResumed = false,
): Promise<ApiResult> =>
  sureResult({
    key: `${change} ${id}`,
    isResumed,
    send,
    async find() {
      const ticket = dataOf(await inventoryService.detail(id))
      return (ticket && isMade(ticket)) || undefined
    },
  })

/** What a form holds may change between two tries to save it. */
type Tries = {
  /** The number of the form. */
  readonly work: string
  /** With which it was sent: each photo is stored under a key of its own. */
  readonly photos: readonly string[]
  /** An earlier run of the app has sent it, too. */
  readonly isResumed: boolean
}

const changeFound = (device: FoundDevice): Promise<ApiResult> => {
  const { id, assetId, locationName, extensionProperties } = device
  return sure(
    `found ${assetId}`,
    id,
    () => inventoryService.saveFound(device),
    ticket => holds(assetIn(ticket, assetId), { locationName, extensionProperties }),
  )
}

const addFound = (device: FoundDevice, { work, photos, isResumed }: Tries): Promise<ApiResult> => {
  let isOver = false
  const adding = sureResult<unknown>({
    key: `add ${work}`,
    isResumed,
    send: () => inventoryService.saveFound(device),
    async find() {
      const ticket = dataOf(await inventoryService.detail(device.id))
      const held = recordsIn(ticket, 'assets').find(({ extensionProperties }) =>
        photos.includes(extensionProperties?.assetLogo ?? ''),
      )
      const { locationName, extensionProperties } = device
      const { assetInitData } = extensionProperties
      const written = { locationName, extensionProperties: { assetInitData } }
      // Nobody waits any more for a look that comes late: the user may have saved other words since.
      if (!held || isOver || holds(held, written)) return held
      // It stands there as the user had written it at an earlier try.
      dataOf(await changeFound({ ...device, assetId: held.assetId }))
      return held
    },
  })
  return adding.finally(() => (isOver = true))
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
  saveCheck: (id: string, assetId: string, result: CheckResult, isResumed?: boolean) =>
    sure(
      `check ${assetId}`,
      id,
      () => inventoryService.saveCheck(id, assetId, result),
      ticket => holdsCheck(assetIn(ticket, assetId), result),
      isResumed,
    ),
  /** A device that was found besides; with its `assetId`, one that was recorded before. */
  saveFound: (device: FoundDevice, tries: Tries) =>
    device.assetId ? changeFound(device) : addFound(device, tries),
  /** Tells the ledger whether a device is where it should be. */
  reportDevice: (asset: InventoryAsset, isThere: boolean) =>
    sureResult<unknown>({
      key: `report ${asset.assetId}`,
      send: () => inventoryService.reportDevice(asset, isThere),
      async find() {
        const states = dataOf(await inventoryService.deviceStatus(asset.assetId)) ?? []
        return states.find(({ deviceStatus }) => deviceStatus === (isThere ? IN_USE : MISSING))
      },
    }),
  removeFound: (id: string, assetId: string) =>
    sure(
      `remove ${assetId}`,
      id,
      () => inventoryService.removeFound(id, assetId),
      ticket => !assetIn(ticket, assetId),
    ),
}
