/*
 * Checks which arcs ringArcs returns, and in which order, since later arcs cover earlier ones.
 */
import { ringArcs } from './ringArcs'

/**
 * Rounds to hundredths of a turn, so a start at 0.005 is written as 1.
 */
const drawn = (progress: number | null, hasGaps: boolean) =>
  ringArcs(progress, hasGaps).map(
    ({ part, from, to }) => `${part} ${Math.round(from * 100)}-${Math.round(to * 100)}`,
  )

// At 0.005 the filled arc and its gap would begin or end below 0, so both are dropped.
test.each<[string, number | null, boolean, readonly string[]]>([
  ['half', 0.5, true, ['rest 50-99', 'filled 0-49', 'gap 49-50', 'gap 99-100']],
  // A new breaker is not wholly aged.
  ['nothing', 0, true, ['rest 0-99', 'gap 99-100']],
  ['next to nothing', 0.005, true, ['rest 1-99', 'gap 99-100']],
  ['all', 1.2, true, ['filled 0-99', 'gap 99-100', 'gap 99-100']],
  ['unknown', null, true, ['filled 0-100', 'gap 99-100']],
  ['nothing, without gaps', 0, false, ['rest 0-100']],
  ['all, without gaps', 1, false, ['filled 0-100']],
])('%s', (_, progress, hasGaps, arcs) => {
  expect(drawn(progress, hasGaps)).toEqual(arcs)
})
