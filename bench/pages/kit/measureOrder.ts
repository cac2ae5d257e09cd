/*
 * Drives the order page from press to scroll and holds the helpers that measureBill shares. Each
 * step waits frame by frame until an element turns up, and pauses let earlier work settle before
 * the next timing starts.
 */
import { nextFrame } from './frames'
import { scrollThrough } from './measureList'

export const SETTLING = 1000
const KEYS = 10
export const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))
/**
 * Matches the start of a test id, so inspection.check finds inspection.check.0, the first in the
 * page.
 */
export const find = (testId: string) =>
  document.querySelector<HTMLElement>(`[data-testid^="${testId}"]`)

/**
 * Has no time limit: if the element never comes, the wait never ends.
 */
export async function until(isThere: () => unknown): Promise<void> {
  while (!isThere()) await nextFrame()
}

/** How long it takes from a press until the screen shows the outcome. */
export async function press(testId: string, outcome: string): Promise<number> {
  await until(() => find(testId))
  await wait(SETTLING)
  const start = performance.now()
  find(testId)!.click()
  await until(() => find(outcome))
  return performance.now() - start
}

/**
 * The test id may sit on a wrapper, so the list itself is tried first and then its descendants,
 * until one has more content than height and does not simply let it overflow.
 */
const scrollerIn = (list: HTMLElement): HTMLElement =>
  [list, ...Array.from(list.querySelectorAll<HTMLElement>('*'))].find(
    part => part.scrollHeight > part.clientHeight && getComputedStyle(part).overflowY !== 'visible',
  )!

/** The longest that a typed character took to stand in its field. */
export async function typeInto(field: HTMLInputElement): Promise<number> {
  // React puts its own value setter on the field to track changes. Calling the prototype's setter
  // goes past it, so React sees a new value on the input event and runs onChange.
  const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!
  let longest = 0
  for (let key = 0; key < KEYS; key += 1) {
    const start = performance.now()
    set!.call(field, `${field.value}${key}`)
    field.dispatchEvent(new Event('input', { bubbles: true }))
    await nextFrame()
    longest = Math.max(longest, performance.now() - start)
  }
  return longest
}

/** Opening an inspection with 300 checks, going through it and typing; then an order with 200 logs. */
export async function measureOrder() {
  // The bare page lists its checks at once, so it has no unfolding to press and adds 0 for it.
  const hasFolds = !location.search.includes('bare')
  const shown = await press('show.checks', hasFolds ? 'inspection.item' : 'inspection.check')
  const unfold = hasFolds ? await press('inspection.unfold', 'inspection.check') : 0
  await wait(SETTLING)
  const type = await typeInto(find('job.reading') as HTMLInputElement)
  const checks = await scrollThrough(scrollerIn(find('inspection.page')!))

  const openLogs = await press('show.logs', 'thread.row')
  await wait(SETTLING)
  const logs = await scrollThrough(scrollerIn(find('thread.list')!))
  return {
    openChecks: shown + unfold,
    type,
    scrollChecks: checks.longestFrame,
    openLogs,
    scrollLogs: logs.longestFrame,
  }
}
