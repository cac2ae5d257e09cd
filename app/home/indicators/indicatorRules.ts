import { recordsIn } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import type { Commodity } from '@/app/core/session/commonSlice'

export type Indicator = {
  readonly id: Id
  readonly name?: string | null
  readonly type?: number | null
  /** The id of its unit. */
  readonly uom?: Id | null
}

/** An indicator of this type is also split by purpose. */
export const ELECTRICITY = 5
const CARBON = 6

/** Carbon has a card of its own. */
export type Indicators = { readonly carbon?: Indicator; readonly others: readonly Indicator[] }

export const sortOut = (all: readonly Indicator[]): Indicators => ({
  carbon: all.find(({ type }) => type === CARBON),
  others: all.filter(({ type }) => type !== CARBON),
})

/** What a year has come to, and what it should. */
export type YearFigures = {
  readonly realValue: number | null
  readonly targetValue: number | null
  /** "RED" where the target is missed. */
  readonly status?: string | null
  readonly evaluation?: number | null
  readonly type?: number | null
  /** The share of the sites that keep to their targets. */
  readonly compliance: number | null
}

/** For an indicator of this evaluation, more than the target is good. */
const MORE_IS_BETTER = 2

const GOOD = '#3DCD58'
const BAD = '#FF3E24'
const PALE_GOOD = '#8ee698'
const PALE_BAD = '#ffb39e'

/** The larger of value and target lies here. */
const PEAK = 0.8

/** How the bar shows a value against its target; all lengths are shares of the bar's. */
export function barOf({ realValue, targetValue, status, evaluation }: YearFigures) {
  const [real, target] = [Math.max(0, realValue ?? 0), Math.max(0, targetValue ?? 0)]
  const scale = Math.max(real, target) / PEAK || 1
  const hasBoth = realValue !== null && targetValue !== null
  const isReversed = evaluation === MORE_IS_BETTER
  const isOver = hasBoth && realValue > targetValue
  return {
    value: real / scale,
    mark: targetValue === null ? undefined : target / scale,
    /** The ground changes its colour at the target. */
    ground: Math.max(real, target) > 0 && targetValue !== null ? target / scale : 1,
    grounds: isReversed ? [PALE_BAD, PALE_GOOD] : [PALE_GOOD, PALE_BAD],
    color: isOver === isReversed ? GOOD : BAD,
    face: hasBoth ? (status === 'RED' ? 'cry' : 'smile') : undefined,
  } as const
}

/** The service names a unit by its id. An unknown id stands for itself. */
export function unitCode(commodities: readonly Commodity[], uom: Id | null | undefined): string {
  const unit = commodities
    .flatMap(commodity => recordsIn(commodity, 'uoms'))
    .find(({ id }) => sameId(id, uom))
  return unit?.code ?? String(uom ?? '')
}
