import { nextFrame } from './frames'
import { scrollThrough } from './measureList'

const SETTLING = 1000
const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))
const find = (testId: string) => document.querySelector<HTMLElement>(`[data-testid^="${testId}"]`)

/** How long it takes from a press until the screen shows the outcome. */
async function press(testId: string, isDone: () => boolean): Promise<number> {
  await wait(SETTLING)
  const start = performance.now()
  find(testId)!.click()
  do await nextFrame()
  while (!isDone())
  return performance.now() - start
}

/** Scrolling through a day's tickets, going to another day, and opening one of its tickets. */
export async function measureTicketDay() {
  const list = find('tickets.list')!
  await wait(SETTLING)
  const { longestFrame } = await scrollThrough(list)
  list.scrollTop = 0
  const change = await press('switch', () => find('tickets.row.2') !== null)
  const open = await press('tickets.row.2', () => find('opened') !== null)
  return { longestFrame, change, open }
}
