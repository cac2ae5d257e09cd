type X = string | number
type Series = { readonly data: readonly { readonly x: X; readonly y: number }[] }

/** Rounded up at its leading digit: 47 gives 50, 0.23 gives 0.3. Nothing above 0 gives 0. */
export function getYAxisMax(value: number): number {
  if (value <= 0) return 0
  const step = 10 ** Math.floor(Math.log10(value))
  return Math.ceil(value / step) * step
}

/** The height of the stack at each x: a series counts with its first point there. */
function stackHeights(series: readonly Series[], xValues: readonly X[]): number[] {
  const heights = new Map(xValues.map(x => [x, 0]))
  for (const { data } of series) {
    const counted = new Set<X>()
    for (const { x, y } of data) {
      const height = heights.get(x)
      if (height === undefined || counted.has(x)) continue
      counted.add(x)
      heights.set(x, height + y)
    }
  }
  return [...heights.values()]
}

// Rounded to 0, a chart of tiny values would have no height.
const roundTo2 = (value: number) => Math.round(value * 100) / 100 || value

/** The lower and the upper end of a chart's y axis; 0 always lies within. */
export function getMinMax(
  series: readonly Series[],
  stacked: boolean,
  xValues: readonly X[],
): [lower: number, upper: number] {
  const values = series.flatMap(({ data }) => data.map(point => point.y))
  const heights = stacked ? stackHeights(series, xValues) : values
  const lower = values.reduce((least, value) => Math.min(least, value), 0)
  const top = heights.reduce((most, height) => Math.max(most, height), 0)
  const isFlat = lower === 0 && top === 0
  return [roundTo2(lower), isFlat ? 1 : roundTo2(getYAxisMax(top))]
}

/** The label of a tick, left out where it would repeat the one before. */
export function uniqueTickFormat<T>(
  value: T,
  index: number,
  values: readonly T[],
  format: (value: T) => string = String,
): string {
  const label = format(value)
  return index > 0 && label === format(values[index - 1]!) ? '' : label
}
