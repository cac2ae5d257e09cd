type Scale = { readonly top: number; readonly ticks: readonly number[] }

const STEP = 5
const FEW = 4

const upTo = (top: number, step: number): Scale => ({
  top,
  ticks: Array.from({ length: top / step + 1 }, (_, index) => index * step),
})

/** From 0 to a multiple of 5 above all values, in three or four equal steps where it is high. */
export function trendScale(values: readonly (number | null | undefined)[]): Scale {
  const highest = values.reduce<number>((most, value) => Math.max(most, value ?? 0), 0)
  if (highest === 0) return upTo(10, 10)
  let top = STEP * Math.ceil(highest / STEP)
  if (top <= FEW * STEP) return upTo(top, STEP)
  while (top % 3 !== 0 && top % 4 !== 0) top += STEP
  return upTo(top, top % 3 === 0 ? top / 3 : top / 4)
}
