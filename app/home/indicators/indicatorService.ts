import type { Id } from '@/app/core/common/id'
import { loads } from '@/app/core/common/requests'
import { askList, askService } from '@/app/core/net/askService'
import { sortOut, type Indicator, type Indicators, type YearFigures } from './indicatorRules'

/** Indicators are asked for by the customer and by the root of its places. */
export type Owner = { readonly customerId: Id | undefined; readonly hierarchyId: Id | undefined }

const SITES = 3
const YEARLY = 4

/** The units of every kind of energy; the store holds them for all screens. */
export const loadUnits = loads('GET_ALL_UOM', () => ({
  url: '/bff/zt/rest/common/getAllCommodityUom',
  isQuiet: true,
}))

export async function loadIndicators(owner: Owner): Promise<Indicators> {
  const body = { ...owner, hierarchyType: SITES, isSite: false }
  return sortOut(await askList<Indicator>('indicator/show/list/index', body))
}

/** What the customer has come to in a year. */
export async function loadYear(owner: Owner, indicatorId: Id, year: number): Promise<YearFigures> {
  const body = { ...owner, indicatorId, step: YEARLY, indexType: 1, year }
  const [figures, compliance] = await Promise.all([
    askService<Partial<YearFigures> | null>('indicator/show/total', body),
    // Without a value, the answer is an empty record.
    askService<unknown>('show/compliancerate', body),
  ])
  return {
    realValue: null,
    targetValue: null,
    ...figures,
    compliance: typeof compliance === 'number' ? compliance : null,
  }
}
