type Spot = { readonly x: number; readonly y: number }

/** One line of a pen: the path so far, and where the pen is now. */
export type Stroke = { readonly path: string; readonly pen: Spot }

const at = ({ x, y }: Spot) => `${x.toFixed(1)} ${y.toFixed(1)}`

export const begin = (pen: Spot): Stroke => ({ path: `M${at(pen)}`, pen })

/** A finger reports corners: the line turns softly between the middles of their sides. */
export function extend({ path, pen }: Stroke, next: Spot): Stroke {
  const middle = { x: (pen.x + next.x) / 2, y: (pen.y + next.y) / 2 }
  return { path: `${path}Q${at(pen)} ${at(middle)}`, pen: next }
}

/** Up to the pen. A tap is a dot: a line without any length would not be drawn on every phone. */
export const pathOf = ({ path, pen }: Stroke): string =>
  `${path}L${at({ x: pen.x + 0.1, y: pen.y })}`
