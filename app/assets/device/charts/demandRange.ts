/** The axis holds the limit and all bars, with room for what is written above and below them. */
export function demandRange(values: readonly number[]): readonly [bottom: number, top: number] {
  const highest = Math.max(0, ...values)
  return highest > 0 ? [-highest / 5, highest * 1.2] : [-2, 10]
}
