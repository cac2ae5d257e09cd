/*
 * Builds the requests and events of scanning: a code is looked up, then a panel, room or device
 * can be loaded by its id, and a code can be bound to a node. The lookup carries its circumstances
 * in `opt`, beside the body, including a privilege that is read while the request is built.
 */
import type { Id } from '@/app/core/common/id'
import { event, loadsFresh, writes } from '@/app/core/common/requests'
import { privilege } from '@/app/core/session/privilege'

// The codes on panels and devices: scanning them, and binding them to nodes

type Body = Readonly<Record<string, unknown>>

/** What a scanned code belongs to. */
export const loadAssetWithQrcode = loadsFresh(
  'ASSET_QR',
  (code: Body, isFromPanelAdd: boolean, isBindQRCode: boolean) => ({
    url: '/qoxapi/api/common/qrcode/scan',
    body: code,
    opt: {
      isFromPanelAdd,
      isBindQRCode,
      mayRegister: privilege.hasAuth('RegDeviceFullPrivilegeCode'),
    },
  }),
)

export const bindAssetHierarchy = writes('HIERARCHY_BIND_QR', (binding: Body) => ({
  url: '/qoxapi/api/common/qrcode/bind',
  body: binding,
}))

/**
 * Same address as `loadPanelDetail`, but under its own action name and with the id under `data`
 * instead of `body`.
 */
export const loadPanelHierarchy = loadsFresh('ASSET_QR_PANEL_HIERARCHY', (panelId: Id) => ({
  url: `/qoxapi/api/panel/${encodeURIComponent(panelId)}`,
  data: { panelId },
}))

export const loadRoomHierarchy = loadsFresh('ASSET_QR_ROOM_HIERARCHY', (roomId: Id) => ({
  url: `/qoxapi/api/room/${encodeURIComponent(roomId)}`,
  body: { roomId },
  data: { roomId },
}))

type ScannedDevice = {
  readonly DeviceId: Id
  readonly DeviceName?: string | null
  readonly JoinType?: number | null
}

/**
 * The whole scanned record travels inside the body under `data`; only its `DeviceId` shapes the
 * address.
 */
export const updateScanDeviceData = loadsFresh('DEVICE_QR_LOAD', (device: ScannedDevice) => ({
  url: `/qoxapi/api/device/${encodeURIComponent(device.DeviceId)}`,
  body: { data: device },
}))

/**
 * `type` decides the shape: only a 'scan' has `data`, so check it before reading the text.
 */
type Link = { readonly type: 'scan'; readonly data: string } | { readonly type: 'reset' }
export const updateSpHttpInfo = event<Link>('ASSET_QR_Sp_UPDATE')
export const updateEntry = event<{ readonly isFromPanelAdd: boolean }>('SCAN_ENTRY_DATA_CHANGED')
export const exitScan = event('SCAN_EXIT')
export const resetScanError = event('SCAN_RESET_ERROR')
