import { nextFrame } from './frames'

/** One fling after the other, in points a second. */
const SPEED = 10_000
const TIME_LIMIT = 180_000

/** Scrolls the grid down to this place and back, and answers the longest frame. */
export async function scrollPhotos(end: number): Promise<number> {
  const grid = document.querySelector('[data-testid="picker.grid"]')!
  const isAtEnd = () => grid.scrollTop + grid.clientHeight >= end
  const isAtTop = () => grid.scrollTop <= 0
  const start = await nextFrame()
  let last = start
  let longestFrame = 0
  for (const [speed, isThere] of [
    [SPEED, isAtEnd],
    [-SPEED, isAtTop],
  ] as const) {
    while (!isThere()) {
      const now = await nextFrame()
      if (now - start > TIME_LIMIT) throw new Error('The grid does not come to its last photo.')
      longestFrame = Math.max(longestFrame, now - last)
      grid.scrollTop += ((now - last) / 1000) * speed
      last = now
    }
  }
  return longestFrame
}
