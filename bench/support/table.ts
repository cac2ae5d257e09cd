/** One thing that was measured: the app's figures against those of the bare case, run by run. */
export type Row = {
  readonly what: string
  readonly unit: 'ms' | 'kB' | ''
  readonly app: readonly number[]
  readonly bare: readonly number[]
}

/** Medians: one run that something else disturbed does not count. */
const median = (figures: readonly number[]): number =>
  [...figures].sort((a, b) => a - b)[Math.floor(figures.length / 2)]!

const COLUMNS = [52, 10, 10, 8]
const line = (cells: readonly string[]) =>
  cells.map((cell, index) => (index ? cell.padStart(COLUMNS[index]!) : cell.padEnd(52))).join('')

export function printTable(rows: readonly Row[]): void {
  console.log(line(['', 'app', 'bare', 'ratio']))
  for (const { what, unit, ...figures } of rows) {
    const [app, bare] = [median(figures.app), median(figures.bare)]
    const ratio = bare > 0 ? (app / bare).toFixed(2) : ''
    console.log(line([what, `${app.toFixed(0)} ${unit}`, `${bare.toFixed(0)} ${unit}`, ratio]))
  }
}
