import { SLOWDOWN } from './phone'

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

const printLine = (what: string, cells: readonly string[]) =>
  console.log(what.padEnd(47) + cells.map(cell => cell.padStart(10)).join(''))

function cellsOf({ unit, ...figures }: Row): string[] {
  const [app, bare] = [median(figures.app), median(figures.bare)]
  const ratio = bare > 0 ? (app / bare).toFixed(1) : ''
  return [`${app.toFixed(0)} ${unit}`, `${bare.toFixed(0)} ${unit}`, ratio]
}

/** The medians on a slower phone, and beside them those at this machine's own speed. */
export function printTable(onPhone: readonly Row[], atFullSpeed: readonly Row[]): void {
  const heads = ['app', 'bare', 'ratio']
  printLine('', [`${SLOWDOWN} x slower`, '', '', 'full speed'])
  printLine('', [...heads, ...heads])
  onPhone.forEach((row, index) =>
    printLine(row.what, [...cellsOf(row), ...cellsOf(atFullSpeed[index]!)]),
  )
}
