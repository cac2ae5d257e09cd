import dayjs from 'dayjs'
import { bodyOf, ID, NUMBER, TEXT } from '../bodies'
import { carbonReport } from '../estate/energy/carbon'
import {
  analyse,
  customerOfCard,
  customerOfDashboard,
  dashboardsOf,
  modulesOf,
  recentDaysOf,
} from '../estate/energy/dashboards'
import { complianceOf, indicatorOf, INDICATORS, ranking, yearOf } from '../estate/energy/indicators'
import { monthsOf } from '../estate/energy/months'
import { customerOfNode, DEVICE_KINDS, kindOf } from '../estate/hierarchy'
import { ownCustomer, refuse, type Feature } from '../feature'
import { answer } from '../replies'

const REST = '/bff/zt/rest'
type Id = number | string
type Period = { readonly Body: { customerId: Id; startTime: string; endTime: string } }
type YearOfIndicator = { readonly Body: { customerId: Id; indicatorId: Id; year: number } }

const period = { schema: bodyOf({ customerId: ID, startTime: TEXT, endTime: TEXT }) }
const ofYear = { schema: bodyOf({ customerId: ID, indicatorId: ID, year: NUMBER }) }

function known(id: Id) {
  const indicator = indicatorOf(id)
  if (!indicator) throw refuse(404, 'There is no such indicator.')
  return indicator
}

/** The overview of a customer, and the dashboards of its places. */
export const homeRoutes: Feature = (cloud, estate) => {
  const devicesOf = (customerId: number) =>
    estate.hierarchy(customerId).filter(({ type }) => type === 'sb')

  cloud.post<Period>(`${REST}/asset/count`, period, ({ body, user }) => {
    const devices = devicesOf(ownCustomer(user, body.customerId))
    // An installation without devices has no list of them either.
    if (devices.length === 0) return answer({ assetCount: 0, assetDetail: null })
    const assetDetail = DEVICE_KINDS.map(assetName => ({
      assetName,
      assetCount: devices.filter(device => kindOf(device) === assetName).length,
    }))
    return answer({ assetCount: devices.length, assetDetail })
  })

  cloud.post<Period>(`${REST}/asset/status`, period, ({ body, user }) => {
    const count = devicesOf(ownCustomer(user, body.customerId)).length
    const [abnormal, outline] = [Math.ceil(count * 0.03), Math.ceil(count * 0.05)]
    return answer({ count, abnormal, outline, normal: count - abnormal - outline })
  })

  cloud.post<{ Body: { customerId: Id } }>(
    `${REST}/indicator/show/list/index`,
    { schema: bodyOf({ customerId: ID, hierarchyId: ID, hierarchyType: NUMBER }) },
    ({ body, user }) => {
      ownCustomer(user, body.customerId)
      return answer(INDICATORS.map(({ id, name, type, uom }) => ({ id, name, type, uom })))
    },
  )

  cloud.post<YearOfIndicator>(`${REST}/indicator/show/total`, ofYear, ({ body, user }) =>
    answer(yearOf(known(body.indicatorId), ownCustomer(user, body.customerId), body.year)),
  )

  cloud.post<YearOfIndicator>(`${REST}/show/compliancerate`, ofYear, ({ body, user }) =>
    answer(complianceOf(known(body.indicatorId), ownCustomer(user, body.customerId), body.year)),
  )

  cloud.post<YearOfIndicator>(`${REST}/show/rank`, ofYear, ({ body, user }) =>
    answer({
      list: ranking(known(body.indicatorId), ownCustomer(user, body.customerId), body.year),
    }),
  )

  cloud.post<{ Body: { hierarchyId: Id; year: number } }>(
    `${REST}/home/consumption`,
    { schema: bodyOf({ hierarchyId: ID, indexType: NUMBER, year: NUMBER }) },
    ({ body, user }) => answer(monthsOf(ownCustomer(user, body.hierarchyId), body.year)),
  )

  cloud.get<{ Querystring: { projectId: string; year: string; language: 'zh' | 'en' } }>(
    '/bff/comp-carbon/rest/homeOverview/yearreport/iso',
    ({ query, user }) => {
      const customerId = ownCustomer(user, customerOfNode(Number(query.projectId)))
      return answer(carbonReport(customerId, Number(query.year), query.language))
    },
  )

  cloud.post<{ Body: { ownerId: Id } }>(
    `${REST}/getDashboardDesignList`,
    { schema: bodyOf({ ownerType: NUMBER, ownerId: ID }) },
    ({ body, user }) => {
      const nodeId = Number(body.ownerId)
      ownCustomer(user, customerOfNode(nodeId))
      return answer({ items: dashboardsOf(estate, nodeId) })
    },
  )

  cloud.get<{ Querystring: { dashboardId: string } }>(
    `${REST}/getDashboardViewLayout`,
    ({ query, user }) => {
      const dashboardId = Number(query.dashboardId)
      ownCustomer(user, customerOfDashboard(dashboardId))
      return answer({ layoutModules: modulesOf(estate, dashboardId) })
    },
  )

  cloud.post<{ Body: { dashboardId: Id } }>(
    `${REST}/getRecentDays`,
    { schema: bodyOf({ dashboardId: ID }) },
    ({ body, user }) => {
      const dashboardId = Number(body.dashboardId)
      ownCustomer(user, customerOfDashboard(dashboardId))
      return answer(recentDaysOf(estate, dashboardId))
    },
  )

  cloud.post<{ Body: { cardId: Id; startTime: number; endTime: number; customerId: Id } }>(
    `${REST}/customAnalysis`,
    { schema: bodyOf({ cardId: ID, startTime: NUMBER, endTime: NUMBER, customerId: ID }) },
    ({ body, user }) => {
      const cardId = Number(body.cardId)
      ownCustomer(user, customerOfCard(cardId))
      // The end is the first second after the last day.
      const [from, to] = [dayjs.unix(body.startTime), dayjs.unix(body.endTime - 1)]
      return answer(analyse(estate, cardId, from, to))
    },
  )
}
