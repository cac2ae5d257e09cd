import type { Dayjs } from 'dayjs'
import type { Estate } from '../estate'
import { customerOfNode } from '../hierarchy'
import { CARDS } from './cards'
import { daysFrom } from './days'
import { sitesOf } from './meters'

type Dashboard = {
  readonly name: string
  /** 2 is made for a screen on a wall. */
  readonly kind: 1 | 2
  readonly recentDays: number
  /** The numbers of its cards, row by row. */
  readonly rows: readonly (readonly number[])[]
}

const OF_CUSTOMER: readonly Dashboard[] = [
  { name: '能源看板', kind: 1, recentDays: 30, rows: [[1, 2], [3], [4], [11, 7], [5]] },
  { name: '配电运行', kind: 1, recentDays: 7, rows: [[9, 10], [6], [8]] },
  { name: '冷库与历年', kind: 1, recentDays: 7, rows: [[12], [13], [14], [15]] },
  { name: '展厅大屏', kind: 2, recentDays: 1, rows: [[4]] },
]
const OF_SITE: readonly Dashboard[] = [
  { name: '站点日报', kind: 1, recentDays: 1, rows: [[1], [6], [7]] },
]

// A dashboard's id is its node's with one more digit, a card's is its dashboard's with two more.
const DASHBOARDS = 10
const CARDS_EACH = 100

/** The sites that a node stands for, and its dashboards. */
function ownerOf(estate: Estate, nodeId: number) {
  const customerId = customerOfNode(nodeId)
  const node = estate.hierarchy(customerId).find(({ id }) => id === nodeId)
  const all = sitesOf(customerId)
  if (node?.parentId === 0) return { sites: all, dashboards: OF_CUSTOMER }
  const sites = all.filter(({ name }) => name === node?.name)
  return { sites, dashboards: sites.length > 0 ? OF_SITE : [] }
}

export const customerOfDashboard = (id: number) => customerOfNode(Math.floor(id / DASHBOARDS))
export const customerOfCard = (id: number) => customerOfDashboard(Math.floor(id / CARDS_EACH))

export const dashboardsOf = (estate: Estate, nodeId: number) =>
  ownerOf(estate, nodeId).dashboards.map(({ name, kind }, index) => ({
    id: nodeId * DASHBOARDS + index,
    name,
    config: JSON.stringify({ type: kind }),
  }))

const dashboardOf = (estate: Estate, id: number) =>
  ownerOf(estate, Math.floor(id / DASHBOARDS)).dashboards[id % DASHBOARDS]

export const recentDaysOf = (estate: Estate, id: number) => dashboardOf(estate, id)?.recentDays

/** Each card with its place in the grid of the web page, which has 24 columns. */
export const modulesOf = (estate: Estate, id: number) =>
  (dashboardOf(estate, id)?.rows ?? []).flatMap((cards, y) =>
    cards.map((card, column) => {
      const cardId = id * CARDS_EACH + card
      const place = { x: (column * 24) / cards.length, y: y * 8, w: 24 / cards.length, h: 8 }
      const refData = { type: CARDS[card]!.type, name: CARDS[card]!.name }
      return { id: cardId, cardId, config: JSON.stringify({ id: cardId, ...place, refData }) }
    }),
  )

/** What a card says about these days. */
export function analyse(estate: Estate, cardId: number, from: Dayjs, to: Dayjs) {
  const card = CARDS[cardId % CARDS_EACH]
  if (!card) return undefined
  const { sites } = ownerOf(estate, Math.floor(cardId / CARDS_EACH / DASHBOARDS))
  const question = { sites, days: daysFrom(from, to) }
  const { dataConfig, ...answer } = card.answer(question, customerOfCard(cardId))
  const referObjects = card.units.map(unit => ({ uomName: unit, uomEnName: unit }))
  const { name } = card
  return {
    cardInfo: { id: cardId, name, dataConfig: { ...card.dataConfig, ...dataConfig }, referObjects },
    ...answer,
  }
}
