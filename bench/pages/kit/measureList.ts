import { countDrawnAgain } from './draws'
import { nextFrame } from './frames'

const ROW = '[data-testid^="row."]'
/** A quick fling with the thumb, in points a second. */
const SPEED = 4000
const SCROLL_TIME = 2000
const SETTLING = 1000

const find = (testId: string) => document.querySelector<HTMLElement>(`[data-testid="${testId}"]`)!
const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))

/** Presses the header, and answers how long it took until the screen shows the outcome. */
async function pressHeader(isDone: () => boolean): Promise<number> {
  const start = performance.now()
  find('header').click()
  do await nextFrame()
  while (!isDone())
  const time = performance.now() - start
  await wait(SETTLING)
  return time
}

const hasNoRow = () => document.querySelector(ROW) === null
const fillsScreen = () =>
  document.elementFromPoint(innerWidth / 2, innerHeight - 1)?.closest(ROW) !== null

export async function scrollThrough(list: HTMLElement) {
  const drawnBefore = countDrawnAgain()
  const start = await nextFrame()
  let last = start
  let longestFrame = 0
  while (last - start < SCROLL_TIME) {
    list.scrollTop = ((last - start) / 1000) * SPEED
    const now = await nextFrame()
    longestFrame = Math.max(longestFrame, now - last)
    last = now
  }
  return { longestFrame, drawnAgain: countDrawnAgain() - drawnBefore }
}

/**
 * The longest frame of a fling, how many rows it drew again although they had not changed, and how
 * long folding and unfolding take.
 */
export async function measureList() {
  const list = find('list')
  await wait(SETTLING)
  const scrolling = await scrollThrough(list)
  list.scrollTop = 0
  await wait(SETTLING)
  const fold = await pressHeader(hasNoRow)
  const unfold = await pressHeader(fillsScreen)
  return { ...scrolling, fold, unfold }
}
