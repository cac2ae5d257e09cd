/** A piece of the ring, in turns from the top on. */
export type RingArc = {
  readonly from: number
  readonly to: number
  readonly part: 'rest' | 'filled' | 'gap'
}

const GAP = 0.01

/**
 * The arcs of a ring, each drawn over the ones before it. Gaps part what is filled from the rest.
 * Null is no progress at all, and fills the ring.
 */
export function ringArcs(progress: number | null, hasGaps: boolean): readonly RingArc[] {
  const gap = hasGaps ? GAP : 0
  const top: RingArc = { from: 1 - gap, to: 1, part: 'gap' }
  if (progress === null) return [{ from: 0, to: 1, part: 'filled' }, top]
  const end = Math.min(1, Math.max(0, progress))
  const arcs: readonly RingArc[] = [
    { from: end, to: 1 - gap, part: 'rest' },
    { from: 0, to: end - gap, part: 'filled' },
    { from: end - gap, to: end, part: 'gap' },
    top,
  ]
  return arcs.filter(({ from, to }) => from >= 0 && to > from)
}
