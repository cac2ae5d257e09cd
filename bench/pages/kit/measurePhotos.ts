import { nextFrame } from './frames'

/** One fling after the other, in points a second. */
const SPEED = 10_000
/** A busy machine may take long to draw more photos. */
const LONGEST_HALT = 60_000

/** Scrolls the grid down to this place and back, and answers the longest frame. */
export async function scrollPhotos(end: number): Promise<number> {
  const grid = document.querySelector('[data-testid="picker.grid"]')!
  const isAtEnd = () => grid.scrollTop + grid.clientHeight >= end
  const isAtTop = () => grid.scrollTop <= 0
  let last = await nextFrame()
  let lastMove = last
  let longestFrame = 0
  for (const [speed, isThere] of [
    [SPEED, isAtEnd],
    [-SPEED, isAtTop],
  ] as const) {
    while (!isThere()) {
      const now = await nextFrame()
      longestFrame = Math.max(longestFrame, now - last)
      const before = grid.scrollTop
      grid.scrollTop += ((now - last) / 1000) * speed
      last = now
      if (grid.scrollTop !== before) lastMove = now
      else if (now - lastMove > LONGEST_HALT)
        throw new Error(`The grid halts at ${before} of ${end}.`)
    }
  }
  return longestFrame
}
