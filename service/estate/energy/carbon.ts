/*
 * Estimates a customer's emissions for a year from the single part that is known, the value of
 * indicator 16, and spreads the total over fixed shares.
 */
import { indicatorOf, yearOf } from './indicators'

/** The categories of ISO 14064-1 that the customers report, with their usual shares. */
const CATEGORIES = [
  { zh: '外购能源的间接排放', en: 'Indirect emissions from imported energy', share: 0.71 },
  { zh: '直接排放和清除', en: 'Direct emissions and removals', share: 0.16 },
  { zh: '运输产生的间接排放', en: 'Indirect emissions from transportation', share: 0.08 },
  { zh: '外购产品的间接排放', en: 'Indirect emissions from products used', share: 0.05 },
] as const

export function carbonReport(customerId: number, year: number, language: 'zh' | 'en') {
  const fromEnergy = yearOf(indicatorOf(16)!, customerId, year).realValue
  // The known value stands for the first category, so that one must stay first: 71 gives a total
  // of 100, split into 71, 16, 8 and 5. A missing value counts as 0 and leaves the list of
  // categories empty.
  const totalAmount = (fromEnergy ?? 0) / CATEGORIES[0].share
  const emissionCategory = CATEGORIES.map(({ share, ...names }) => ({
    name: names[language],
    value: totalAmount * share,
    rate: share,
  }))
  return { totalTable: { totalAmount, emissionCategory: totalAmount > 0 ? emissionCategory : [] } }
}
