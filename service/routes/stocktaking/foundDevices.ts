/*
 * Keeps the assets that a stocktaking found on the ticket itself, through three POST routes that
 * add, replace and remove them. Each handler gets its ticket from `ticketUnderWay`, which joins
 * the access check with the stocktaking check, before it touches `ticket.assets`. Replacing and
 * removing then go through `foundIn`, so they reach assets in the state `CHECK.gained` and no
 * others. The asset list is rebuilt and assigned anew instead of being altered in place.
 */
import { bodyOf, ID, NUMBER, TEXT } from '../../bodies'
import { CHECK, type AssetCheck } from '../../estate/stocktaking/assetCheck'
import { newAssetId } from '../../estate/tickets/ids'
import type { Ticket, TicketAsset } from '../../estate/tickets/ticket'
import type { User } from '../../estate/users'
import { need, type Feature } from '../../feature'
import { answer } from '../../replies'
import { FAULT, findTicket } from '../ticketTab/rights'
import { needChecking } from './assetChecks'

const PATH = '/bff/zt/rest/ticket'

type Found = TicketAsset & { readonly id: string; readonly extensionProperties: AssetCheck }
/**
 * The enum admits no check state but `CHECK.gained`. An edit therefore cannot move an asset into a
 * state in which `foundIn` would no longer find it.
 */
const FOUND = {
  id: TEXT,
  assetName: TEXT,
  code: TEXT,
  assetType: NUMBER,
  locationId: ID,
  locationName: TEXT,
  locationType: ID,
  extensionProperties: bodyOf({
    assetPointCheckState: { enum: [CHECK.gained] },
    assetLogo: TEXT,
    assetInitData: { type: 'object' },
  }).body,
}

/**
 * Ids may come as number or text, so the location is brought to one form here: `locationId` as
 * text, `locationType` as number. The `id` in the body is the ticket's and is left out of the
 * asset.
 */
const toAsset = (body: Found, assetId: string): TicketAsset => ({
  assetId,
  assetName: body.assetName,
  code: body.code,
  assetType: body.assetType,
  locationId: String(body.locationId),
  locationName: body.locationName,
  locationType: Number(body.locationType),
  extensionProperties: body.extensionProperties,
})

/** Devices that a stocktaking has found, and that do not stand in the ledger yet. */
export const addFoundDevices: Feature = (cloud, estate) => {
  const ticketUnderWay = (user: User, id: string) => {
    const ticket = findTicket(estate, user, id)
    needChecking(user, ticket)
    return ticket
  }
  // An asset in another check state is refused with the same fault as an unknown id.
  const foundIn = ({ assets }: Ticket, assetId: string) => {
    const asset = assets.find(held => held.assetId === assetId)
    need(asset?.extensionProperties?.assetPointCheckState === CHECK.gained, ...FAULT.gone)
    return asset
  }

  cloud.post<{ Body: Found }>(
    `${PATH}/addDeviceInitData`,
    { schema: bodyOf(FOUND) },
    ({ body, user }) => {
      const ticket = ticketUnderWay(user, body.id)
      const asset = toAsset(body, newAssetId(estate, ticket.customerId))
      ticket.assets = [...ticket.assets, asset]
      return answer(true)
    },
  )

  cloud.post<{ Body: Found }>(
    `${PATH}/editDeviceInitData`,
    { schema: bodyOf({ ...FOUND, assetId: TEXT }) },
    ({ body, user }) => {
      const ticket = ticketUnderWay(user, body.id)
      const before = foundIn(ticket, body.assetId)
      const asset = toAsset(body, body.assetId)
      // The new asset takes the place of the old one in the list and keeps its `assetId`.
      ticket.assets = ticket.assets.map(held => (held === before ? asset : held))
      return answer(true)
    },
  )

  cloud.post<{ Body: { id: string; assetId: string } }>(
    `${PATH}/removeDeviceInitData`,
    { schema: bodyOf({ id: TEXT, assetId: TEXT }) },
    ({ body, user }) => {
      const ticket = ticketUnderWay(user, body.id)
      const asset = foundIn(ticket, body.assetId)
      ticket.assets = ticket.assets.filter(held => held !== asset)
      return answer(true)
    },
  )
}
