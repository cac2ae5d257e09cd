/*
 * After approval, createDevice puts found devices into the ledger and answers with pairs of old
 * and new ids. The client can hand such pairs to updateAssetId, which exchanges the ids in the
 * ticket. Both need the manage right. The third route opens a ticket for retiring devices and
 * leaves the work to ticketForms.
 */
import { bodyOf, ID, recordList, TEXT } from '../../bodies'
import type { DeviceDraft } from '../../estate/stocktaking/assetCheck'
import { TYPE } from '../../estate/tickets/ticketCodes'
import { ownCustomer, type Feature } from '../../feature'
import { answer } from '../../replies'
import { chosenNodes, type NewForm } from '../forms'
import { findTicket, needRight } from '../ticketTab/rights'
import { ticketForms } from '../ticketTab/ticketForms'

const PATH = '/bff/zt/rest'

/**
 * Links the id a device has in the ticket to its id in the ledger, both as text.
 */
type Replacement = { readonly currentAssetId: string; readonly newAssetId: string }

/** What follows from an approved stocktaking: new devices in the ledger, and others to retire. */
export const addConsequences: Feature = (cloud, estate) => {
  cloud.post<{ Body: { customerId: number; initAssets: (DeviceDraft & { id: string })[] } }>(
    `${PATH}/common/createDevice`,
    { schema: bodyOf({ customerId: ID, objectId: ID, initAssets: recordList }) },
    ({ body, user }) => {
      const customerId = ownCustomer(user, body.customerId)
      needRight(user, TYPE.stocktaking, 'manage')
      const parents = body.initAssets.map(({ parentId }) => parentId)
      // The result is dropped. The call stands before the first device is added, so if it throws,
      // nothing has been created.
      chosenNodes(estate, customerId, parents)
      return answer(
        body.initAssets.map((draft): Replacement => {
          const { id: currentAssetId, name, code, iconKey, parentId, paramsDetail } = draft
          const device = { parentId: Number(parentId), name, code, iconKey }
          // The id exists only once the device has been added, and the ledger values are stored
          // under it, so this order must stay.
          const id = estate.addDevice(customerId, device)
          estate.ledgerValues.set(id, paramsDetail.LedgerParameters)
          // A draft with id "81" that becomes node 5001 gives the pair "81" and "5001".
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
      // Assets without a pair stay as they are. The others are replaced by copies in a new list,
      // so their results move along with the new id.
      ticket.assets = ticket.assets.map(asset => {
        const found = body.params.find(({ currentAssetId }) => currentAssetId === asset.assetId)
        return found ? { ...asset, assetId: found.newAssetId } : asset
      })
      return answer(true)
    },
  )

  // Built once at registration and shared by all requests.
  const tickets = ticketForms(estate)
  cloud.post<{ Body: NewForm }>(
    `${PATH}/scrapTicket/create`,
    {
      schema: bodyOf({
        customerId: ID,
        startTime: TEXT,
        endTime: TEXT,
        scrapTime: TEXT,
        assets: recordList,
        executors: recordList,
        ticketType: { enum: [TYPE.retirement] },
      }),
    },
    ({ body, user }) => {
      // An empty title gets the default too, which ?? would not do.
      const title = body.title || '资产清理报废'
      // The two fields after the spread must come last, or the values from the body would win.
      return answer(tickets.create(user, { ...body, title, sysClass: String(body.sysClass) }))
    },
  )
}
