/*
 * Some of these routes give fixed answers, such as health, version, storage path and units. The
 * others are built from the asking user's own tenants, customers and hierarchy nodes. Open routes
 * work without a session, so the app can reach them before login. No state is kept or changed
 * here.
 */
import { bodyOf, ID, TEXT } from '../bodies'
import { customersOf, STORAGE_PATH, tenantsOf } from '../estate/estate'
import { nodesHeldBy } from '../estate/hierarchy'
import { estatePicture } from '../estate/pictures'
import { ownCustomer, type Feature } from '../feature'
import { answer, record, result, returned, taken } from '../replies'

const APP_VERSION = '1.0.0'

// prettier-ignore
const COMMODITIES = [
  [1, '电', ['kWh', 'MWh']],
  [2, '水', ['m³', 't']],
  [3, '天然气', ['Nm³']],
  [4, '蒸汽', ['t', 'GJ']],
  [5, '冷量', ['kWh', 'GJ']],
  [6, '碳排放', ['kgCO₂', 'tCO₂']],
] as const

/**
 * A unit's id is ten times the commodity's id plus its place, so those of commodity 2 are 21 and
 * 22. They stay unique for up to ten units each. A unit put in the middle would shift the ids
 * after it, so new ones belong at the end.
 */
const units = COMMODITIES.map(([id, name, codes]) => ({
  id,
  name,
  uoms: codes.map((code, index) => ({ id: id * 10 + index + 1, code, name: code })),
}))

/** What the app asks for before any feature opens. */
export const shellRoutes: Feature = (cloud, estate) => {
  // A plain request: the app also tries a new server address with it.
  cloud.route({
    method: ['GET', 'POST'],
    url: '/healthz',
    config: { open: true, unsigned: true },
    handler: () => taken,
  })

  cloud.get('/bff/zt/rest/mobile/log', { config: { open: true, unsigned: true } }, () => taken)

  cloud.post<{ Body: { type: string; env: string } }>(
    '/bff/zt/rest/app/versionConfig',
    { schema: bodyOf({ type: { enum: ['android', 'ios'] }, env: { enum: ['prod', 'test'] } }) },
    () => record({ NewVersion: `V${APP_VERSION}`, ForceUpdate: '0', UpgradeUrl: '' }),
  )

  cloud.route({
    method: ['GET', 'POST'],
    url: '/bff/zt/rest/common/oss/path',
    handler: () => answer(STORAGE_PATH),
  })

  cloud.get<{ Querystring: { fileId?: string } }>(
    '/bff/zt/rest/idaas/getFile',
    { config: { unsigned: true } },
    ({ query, user }, reply) => {
      // The fileId is looked for among the logos of the user's own tenants and customers and never
      // goes straight to estatePicture. Any other id ends in not found, and so does a missing one,
      // which could at most match a row without a logo.
      const ownRecords = [...tenantsOf(user), ...customersOf(user)]
      const logo = ownRecords.find(row => row.logo === query.fileId)?.logo
      const picture = logo && estatePicture(logo)
      return picture ? reply.type('image/png').send(picture) : reply.callNotFound()
    },
  )

  // Without a filter the empty text is used, which every name includes, so all the user's tenants
  // are returned. The match is case-sensitive.
  cloud.post<{ Body: { filter?: string } }>(
    '/bff/zt/rest/mobile/getMyTenantList',
    { schema: bodyOf({}, { filter: TEXT }) },
    ({ body, user }) =>
      answer(tenantsOf(user).filter(({ name }) => name.includes(body.filter ?? ''))),
  )

  cloud.post<{ Body: { filter?: string; tenantId: number | string } }>(
    '/bff/zt/rest/mobile/getMyCustomsByTenantId',
    { schema: bodyOf({ tenantId: ID }, { filter: TEXT }) },
    ({ body, user }) => {
      // The tenant id may be text, hence the conversion. A tenant with none of the user's
      // customers gives an empty list and not an error.
      const ofTenant = customersOf(user).filter(row => row.tenantId === Number(body.tenantId))
      return answer(ofTenant.filter(({ name }) => name.includes(body.filter ?? '')))
    },
  )

  // The ticket modules still ask under the older name.
  for (const name of ['hierarchyList', 'hierarchyListV2']) {
    cloud.post<{ Body: { customerId: number | string } }>(
      `/bff/zt/rest/common/${name}`,
      { schema: bodyOf({ customerId: ID }, { treeType: { enum: ['fmhc'] } }) },
      ({ body, user }) => {
        // ownCustomer settles the customer before its hierarchy is read.
        const nodes = estate.hierarchy(ownCustomer(user, body.customerId))
        const held = nodesHeldBy(user, nodes)
        // Nodes the user does not hold are kept and marked with privilege false, so the tree has
        // no gaps. The spread makes copies, which keeps this user's mark off the estate's shared
        // nodes. The order stays as it is.
        return answer(nodes.map(node => ({ ...node, privilege: held.has(node.id) })))
      },
    )
  }

  cloud.get('/bff/zt/rest/common/getAllCommodityUom', () => returned(units))

  cloud.post(
    '/qoxapi/api/common/feedback',
    { schema: bodyOf({ Content: TEXT }, { ContactInfo: TEXT }) },
    () => result(true),
  )
}
