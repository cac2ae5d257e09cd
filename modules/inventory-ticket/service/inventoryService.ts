import { recordsOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { DeviceRecord } from '@/modules/inventory-ticket/records/assets'
import { IN_USE, MISSING, RETIRED, TYPES } from '@/modules/inventory-ticket/records/codes'
import type {
  AssetCheck,
  DeviceDraft,
  InventoryAsset,
  InventoryTicket,
} from '@/modules/inventory-ticket/records/records'
import type { TicketExecutor } from '@/modules/ticket-kit/records/records'
import { ticketCalls } from '@/modules/ticket-kit/service/ticketCalls'
import { furtherCalls } from './furtherCalls'
import { inventoryPrivilege } from './inventoryPrivilege'
import { confirmed, described, request } from './request'
import { session } from './session'

const PAGE_SIZE = 20

export type TicketPage = {
  readonly list?: readonly InventoryTicket[] | null
  readonly total?: number
}

type PageQuery = {
  readonly ticketStatus: readonly number[]
  readonly locations: readonly { readonly locationId: Id; readonly locationType?: Id }[]
  readonly pageIndex: number
  /** So many pages at once. */
  readonly pages?: number
}

/** The result for one device. */
export type CheckResult = Required<
  Pick<AssetCheck, 'assetRemark' | 'assetTags' | 'assetPointCheckState'>
>

/** A device that stands in no ledger yet, with the id of its stocktaking. */
export type FoundDevice = {
  readonly id: string
  readonly assetId?: string
  /** Where it stands, in the user's words. */
  readonly locationName?: string
  readonly extensionProperties: AssetCheck
}

/** A device that has been created, and the id that it had in the stocktaking. */
export type NewDevice = { readonly currentAssetId?: string; readonly newAssetId?: string }

/** How a device is, as the ledger has it. */
export type StatusRecord = { readonly deviceId: Id; readonly deviceStatus: number }

type LedgerNode = {
  readonly id: Id
  readonly parentId?: Id | null
  readonly name?: string | null
  readonly code?: string | null
}

const user = () => {
  const { userId, userName } = session.current()
  return { userId, userName }
}

/**
 * The service's calls; each is answered with a result, and none rejects. What a user changes in a
 * ticket goes through `ticketChanges`.
 */
export const inventoryService = {
  ...ticketCalls<InventoryTicket>(request, session),
  ...furtherCalls,

  list: ({ pages = 1, ...query }: PageQuery) =>
    request<TicketPage>('ticket/appTicketList', {
      ticketTypes: TYPES,
      ...query,
      pageSize: pages * PAGE_SIZE,
    }),
  /** Who can carry out a stocktaking of this node. */
  executors: (nodeId?: Id) =>
    request<readonly TicketExecutor[]>('ticket/inventory/editExecutors', {
      hierarchyId: Number(nodeId),
      privilegeCode: Number(inventoryPrivilege.CodeMap.AssetTicketExecute),
    }),

  /** What the ledger says of these devices. */
  devices: (ids: string) =>
    request<readonly DeviceRecord[]>('getDevicesStatusByIds', { deviceId: ids }),
  deviceStatus: (deviceId: string) =>
    request<readonly StatusRecord[]>('hierarchyInstantiation/getAssetStatus', { deviceId }),
  retire: (deviceId: string) =>
    confirmed(
      request('hierarchyInstantiation/updateAssetStatus', { deviceId, deviceStatus: RETIRED }),
    ),
  /** Tells the ledger whether a device is where it should be. */
  reportDevice: ({ assetId, locationId }: InventoryAsset, isThere: boolean) =>
    request('setDevicesStatus', {
      deviceIds: [assetId],
      hierarchyId: locationId,
      pointCheckStatus: isThere ? IN_USE : MISSING,
    }),
  saveCheck: (id: string, assetId: string, result: CheckResult) =>
    confirmed(request('ticket/changePointCheckState', { id, assetId, ...result, ...user() })),

  saveFound: (device: FoundDevice) =>
    described(
      request(device.assetId ? 'ticket/editDeviceInitData' : 'ticket/addDeviceInitData', {
        ...device,
        ...user(),
      }),
    ),
  removeFound: (id: string, assetId: string) =>
    request('ticket/removeDeviceInitData', { id, assetId }),

  /** All tickets of these types that are about one of the devices. */
  ticketsOf: (assets: readonly InventoryAsset[], ticketTypes: readonly number[]) =>
    request<TicketPage>('ticket/pageList', {
      pageNo: 1,
      pageSize: 999,
      ticketTypes,
      assets: assets.map(({ assetId, assetType }) => ({ assetId, assetType })),
    }),
  createScrapTicket: (body: object) =>
    request('scrapTicket/create', { ...body, ...user(), executors: [user()] }),
  /** The whole ledger of the customer. */
  nodes: () =>
    request<readonly LedgerNode[]>('common/hierarchyListV2', { treeType: 'fmhc', type: 1 }),
  createDevices: (
    { objectId, objectType }: Pick<InventoryTicket, 'objectId' | 'objectType'>,
    initAssets: readonly (DeviceDraft & { readonly id: string })[],
  ) =>
    request<readonly NewDevice[]>('common/createDevice', {
      // The service wants this one, whichever provider the user belongs to.
      spId: 70,
      ...user(),
      objectId,
      objectType,
      initAssets,
    }),
  renameDevices: (id: string, devices: readonly NewDevice[]) =>
    request('ticket/updateAssetId', {
      id,
      params: recordsOf<NewDevice>(devices).flatMap(({ currentAssetId, newAssetId }) =>
        currentAssetId && newAssetId ? [{ currentAssetId, newAssetId, ...user() }] : [],
      ),
    }),
}
