/** One thing that was measured: the app's figures against those of the bare case, run by run. */
export type Row = {
  readonly what: string
  readonly unit: 'ms' | 'kB' | 'MB' | ''
  readonly app: readonly number[]
  readonly bare: readonly number[]
}

/** One run that something else disturbed does not count. */
const median = (figures: readonly number[]): number =>
  [...figures].sort((a, b) => a - b)[Math.floor(figures.length / 2)]!

const printLine = (what: string, ...figures: readonly string[]) =>
  console.log(what.padEnd(48) + figures.map(figure => figure.padStart(10)).join(''))

export function printTable(rows: readonly Row[]): void {
  printLine('', 'app', 'bare', 'ratio')
  for (const { what, unit, ...figures } of rows) {
    const [app, bare] = [median(figures.app), median(figures.bare)]
    const ratio = bare > 0 ? (app / bare).toFixed(1) : ''
    printLine(what, `${app.toFixed(0)} ${unit}`, `${bare.toFixed(0)} ${unit}`, ratio)
  }
}
