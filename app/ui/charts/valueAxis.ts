import { scaleLinear } from 'd3-scale'
import { getMinMax } from '@/app/core/common/chartRange'
import type { Tick } from './xAxis'

export type ValueAxis = {
  /** Stands above the axis, and after the values that the user points at. */
  readonly unit?: string
  readonly domain?: readonly [number, number]
  readonly ticks?: readonly number[]
  readonly format?: (value: number) => string
}

type Domain = readonly [number, number]

type Side = {
  readonly axis?: ValueAxis
  /** The lowest and the highest values of its series; a series may have none. */
  readonly reach: readonly (number | undefined)[]
}

const TICKS = 5
const SUFFIXES = [
  [1e9, 1e9, 'B'],
  [1e6, 1e6, 'M'],
  [1e4, 1e3, 'K'],
] as const

/** Short, so that the plot keeps its room: 10000 is 10K. */
function axisNumber(value: number): string {
  const [, size, suffix] = SUFFIXES.find(([least]) => Math.abs(value) >= least) ?? [0, 1, '']
  // Without the last digits, where 0.1 + 0.2 is not 0.3.
  return Number((value / size).toPrecision(12)) + suffix
}

/** From 0, or the lowest value below it, to a round number above all others. */
function roundDomain(reach: Side['reach']): Domain {
  const values = reach.filter(value => value !== undefined)
  return getMinMax([{ data: values.map(y => ({ x: 0, y })) }], false, [])
}

/** Where all values lie below 0, the depth counts. */
const sizeOf = ([bottom, top]: Domain) => Math.max(top, -bottom) || 1

/**
 * The domains of both axes, with one 0 for both: a right value lies where the left one does that
 * has the same share of its height or depth.
 */
function shareZero(left: Domain, right: Domain): readonly [Domain, Domain] {
  const ratio = sizeOf(left) / sizeOf(right)
  const bottom = Math.min(left[0], right[0] * ratio)
  const top = Math.max(left[1], right[1] * ratio)
  return [
    [bottom, top],
    [bottom / ratio, top / ratio],
  ]
}

/** Between two round numbers of the left axis, those of the right one seldom are round. */
const roughly = (value: number) => axisNumber(Number(value.toPrecision(3)))

function placeAxis(axis: ValueAxis = {}, domain: Domain, ends: Domain, ticks?: readonly number[]) {
  const { format = ticks ? roughly : axisNumber } = axis
  const scale = scaleLinear(domain, ends)
  const at = (value: number): number => scale(value)
  const shown = axis.ticks ?? ticks ?? scale.ticks(TICKS)
  return {
    at,
    /** Where areas and bars stand: at 0, or at the end of an axis that leaves it out. */
    base: scale.copy().clamp(true)(0),
    ticks: shown.map((value): Tick => ({ at: at(value), text: format(value) })),
  }
}

const domainOf = ({ axis, reach }: Side) => axis?.domain ?? roundDomain(reach)

/** Places the values of each side between both ends of the plot. */
export function placeY(left: Side, right: Side | undefined, ends: Domain) {
  if (!right) return { left: placeAxis(left.axis, domainOf(left), ends) }
  const own = [domainOf(left), domainOf(right)] as const
  const isChosen = left.axis?.domain ?? right.axis?.domain
  const [forLeft, forRight] = isChosen ? own : shareZero(...own)
  const [bottom, top] = forRight
  // The grid belongs to the left axis; beside it, three values are enough.
  const three = [bottom, (bottom + top) / 2, top]
  return {
    left: placeAxis(left.axis, forLeft, ends),
    right: placeAxis(right.axis, forRight, ends, three),
  }
}
