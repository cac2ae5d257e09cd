/*
 * Presses the refresh button 20 times and keeps the slowest turn, measured from the click to the
 * end of the next frame.
 */
import { nextFrame } from './frames'

const REFRESHES = 20
const PAUSE = 200
const SETTLING = 1500

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))

/** The longest time from new values until the screen shows them. */
export async function measureLiveValues() {
  const button = document.querySelector<HTMLElement>('[data-testid="refresh"]')!
  await wait(SETTLING)
  let longest = 0
  for (let turn = 0; turn < REFRESHES; turn += 1) {
    // Each turn starts just after a frame, so the waits are comparable.
    await nextFrame()
    const start = performance.now()
    button.click()
    await nextFrame()
    longest = Math.max(longest, performance.now() - start)
    await wait(PAUSE)
  }
  return { longest }
}
