/** The paper is twelve parts wide. */
const FULL = 12

export type GridCell = {
  readonly width: number
  /** Its place among all cells of the table. */
  readonly place: number
}

/**
 * The rows of a table out of the widths of its cells, such as "2;4;2;4;12". A row takes cells as long
 * as they fit.
 */
export function gridRows(grid: string): readonly (readonly GridCell[])[] {
  const rows: GridCell[][] = []
  let used = FULL
  const widths = grid ? grid.split(';') : []
  widths.forEach((text, place) => {
    const width = Math.min(Number(text), FULL)
    if (used + width > FULL) {
      rows.push([])
      used = 0
    }
    rows.at(-1)!.push({ width, place })
    used += width
  })
  return rows
}
