import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import { CHECK } from '@/modules/inventory-ticket/records/codes'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import type { ModuleSessionValues } from '@/modules/ticket-kit/service/moduleSession'
import type { DeviceValues } from './deviceValues'
import { DEVICE, type DeviceTemplate } from './templates'

type Found = {
  readonly ticket: InventoryTicket
  /** What was recorded of it before. */
  readonly device?: InventoryAsset
  readonly values: DeviceValues
  readonly photo: TicketPicture
}
type User = Pick<ModuleSessionValues, 'userName' | 'customerId'>

const paramsOf = ({ deviceClass, type, model, parameters }: DeviceValues) => ({
  Class: deviceClass,
  Type: type,
  ...(model && { Specification: model }),
  LedgerParameters: parameters.map(({ name, inputType, value }) => ({
    ValueName: name,
    InputType: inputType,
    ValueText: value,
    Unit: '',
  })),
})

/** What the service keeps of a found device, with all that makes a node of the ledger from it later. */
export function deviceBody(found: Found, template: DeviceTemplate, user: User) {
  const { ticket, device, values, photo } = found
  const { name, number: code, place } = values
  const logo = JSON.stringify([{ key: photo.key, name: photo.name }])
  const fields = Object.entries({ name, code, logo }).map(([field, value]) => ({
    fieldTemplateId: template.fields.findLast(known => known.code === field)?.id,
    value,
    code: field,
  }))
  const assetInitData = {
    nodeType: DEVICE,
    parentId: ticket.objectId,
    templateId: template.id,
    createBy: user.userName,
    updateBy: user.userName,
    // The ledger wants the customer here, not the tenant.
    tenantId: user.customerId,
    treeType: 'fmhc',
    iconKey: template.icon,
    objectType: 'device',
    isNew: true,
    children: [],
    numberOfLevel: 5,
    fieldGroupEntityList: [{ fieldGroupId: template.id, fieldValueEntityList: fields }],
    name,
    code,
    paramsDetail: paramsOf(values),
  }
  return {
    id: ticket.id,
    ...(device && { assetId: device.assetId }),
    assetName: name,
    code,
    assetType: template.id,
    extensionProperties: {
      assetCode: code,
      assetLogo: logo,
      assetPointCheckState: CHECK.gained,
      assetInitData,
    },
    locationId: ticket.objectId,
    locationName: place,
    locationType: ticket.objectType,
  }
}
