import { bodyOf, ID, NUMBER, recordList, TEXT } from '../../bodies'
import { CHECK, type AssetCheck, type DeviceDraft } from '../../estate/stocktaking/assetCheck'
import { newAssetId } from '../../estate/tickets/ids'
import { TYPE, type TicketAsset } from '../../estate/tickets/ticket'
import { need, ownCustomer, type Feature } from '../../feature'
import { answer } from '../../replies'
import { chosenNodes, type NewForm } from '../forms'
import { FAULT, findTicket, needRight } from '../ticketTab/rights'
import { ticketForms } from '../ticketTab/ticketForms'
import { needChecking } from './assetChecks'

const PATH = '/bff/zt/rest'

type Found = TicketAsset & { readonly id: string; readonly extensionProperties: AssetCheck }
const FOUND = {
  ...{ id: TEXT, assetName: TEXT, code: TEXT, assetType: NUMBER },
  ...{ locationId: ID, locationName: TEXT, locationType: ID },
  extensionProperties: bodyOf({
    assetPointCheckState: { enum: [CHECK.gained] },
    assetLogo: TEXT,
    assetInitData: { type: 'object' },
  }).body,
}

type Replacement = { readonly currentAssetId: string; readonly newAssetId: string }

/** Devices that a stocktaking has found, from the ticket into the ledger, and what is retired. */
export const addFoundDevices: Feature = (cloud, estate) => {
  for (const [name, isEdit] of [
    ['addDeviceInitData', false],
    ['editDeviceInitData', true],
  ] as const) {
    cloud.post<{ Body: Found }>(
      `${PATH}/ticket/${name}`,
      { schema: bodyOf(isEdit ? { ...FOUND, assetId: TEXT } : FOUND) },
      ({ body, user }) => {
        const ticket = findTicket(estate, user, body.id)
        needChecking(user, ticket)
        const { assetName, code, assetType, locationName, extensionProperties } = body
        const [locationId, locationType] = [String(body.locationId), Number(body.locationType)]
        const assetId = isEdit ? body.assetId : newAssetId(estate, ticket.customerId)
        const asset = {
          ...{ assetId, assetName, code, assetType, locationId, locationName, locationType },
          extensionProperties,
        }
        const isHeld = ticket.assets.some(held => held.assetId === assetId)
        need(isHeld === isEdit, ...FAULT.gone)
        ticket.assets = isEdit
          ? ticket.assets.map(held => (held.assetId === assetId ? asset : held))
          : [...ticket.assets, asset]
        return answer(true)
      },
    )
  }

  cloud.post<{ Body: { id: string; assetId: string } }>(
    `${PATH}/ticket/removeDeviceInitData`,
    { schema: bodyOf({ id: TEXT, assetId: TEXT }) },
    ({ body, user }) => {
      const ticket = findTicket(estate, user, body.id)
      needChecking(user, ticket)
      const asset = ticket.assets.find(({ assetId }) => assetId === body.assetId)
      need(asset?.extensionProperties?.assetPointCheckState === CHECK.gained, ...FAULT.gone)
      ticket.assets = ticket.assets.filter(held => held !== asset)
      return answer(true)
    },
  )

  cloud.post<{ Body: { customerId: number; initAssets: (DeviceDraft & { id: string })[] } }>(
    `${PATH}/common/createDevice`,
    { schema: bodyOf({ customerId: ID, objectId: ID, initAssets: recordList }) },
    ({ body, user }) => {
      const customerId = ownCustomer(user, body.customerId)
      needRight(user, TYPE.stocktaking, 'manage')
      const parents = body.initAssets.map(({ parentId }) => parentId)
      chosenNodes(estate, customerId, parents)
      return answer(
        body.initAssets.map((draft): Replacement => {
          const { id: currentAssetId, name, code, iconKey, parentId, paramsDetail } = draft
          const device = { parentId: Number(parentId), name, code, iconKey }
          const id = estate.addDevice(customerId, device)
          estate.ledgerValues.set(id, paramsDetail.LedgerParameters)
          return { currentAssetId, newAssetId: String(id) }
        }),
      )
    },
  )

  cloud.post<{ Body: { id: string; params: readonly Replacement[] } }>(
    `${PATH}/ticket/updateAssetId`,
    { schema: bodyOf({ id: TEXT, params: recordList }) },
    ({ body, user }) => {
      const ticket = findTicket(estate, user, body.id)
      needRight(user, ticket.ticketType, 'manage')
      ticket.assets = ticket.assets.map(asset => {
        const found = body.params.find(({ currentAssetId }) => currentAssetId === asset.assetId)
        return found ? { ...asset, assetId: found.newAssetId } : asset
      })
      return answer(true)
    },
  )

  const tickets = ticketForms(estate)
  cloud.post<{ Body: NewForm }>(
    `${PATH}/scrapTicket/create`,
    {
      schema: bodyOf({
        ...{ customerId: ID, startTime: TEXT, endTime: TEXT, scrapTime: TEXT },
        ...{ assets: recordList, executors: recordList, ticketType: { enum: [TYPE.retirement] } },
      }),
    },
    ({ body, user }) => {
      const title = body.title || '资产清理报废'
      return answer(tickets.create(user, { ...body, title, sysClass: String(body.sysClass) }))
    },
  )
}
