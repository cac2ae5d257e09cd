/*
 * Times a chart from the press until its path is in the page, then drags across it with made-up
 * mouse events and averages the frames.
 */
import { nextFrame } from './frames'

const PLOT = '[data-testid="chart.plot"]'
const MOVES = 120

/** How long a chart takes to draw, and how long a frame lasts while it follows a finger. */
export async function measureChart() {
  const start = performance.now()
  document.querySelector<HTMLElement>('[data-testid="show"]')!.click()
  do await nextFrame()
  while (!document.querySelector(`${PLOT} path`))
  const draw = performance.now() - start

  const plot = document.querySelector(PLOT)!
  const { left, top, width } = plot.getBoundingClientRect()
  // A share from 0 to 1 becomes a place across the plot. The event bubbles, so handlers on parents
  // hear it too, and buttons: 1 marks the button as held.
  const touch = (type: string, share: number) => {
    const place = { clientX: left + share * width, clientY: top + 100 }
    plot.dispatchEvent(new MouseEvent(type, { ...place, bubbles: true, buttons: 1 }))
  }
  touch('mousedown', 0)
  const first = await nextFrame()
  let last = first
  for (let move = 1; move <= MOVES; move += 1) {
    touch('mousemove', move / MOVES)
    last = await nextFrame()
  }
  touch('mouseup', 1)
  // An average: 120 moves in 2,000 ms give about 16.7.
  return { draw, frame: (last - first) / MOVES }
}
