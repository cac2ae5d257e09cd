const drawn = new Set<number>()
let drawnAgain = 0

/** A row says each time that it is drawn. */
export function countDraw(id: number): void {
  if (drawn.has(id)) drawnAgain += 1
  drawn.add(id)
}

export const countDrawnAgain = (): number => drawnAgain
