import type { Page } from 'playwright-core'
import { logIn, userNamed } from '@/e2e/support/roads'
import { LISTED_TYPES } from '@/modules/abnormal-ticket/records/codes'
import { timeText } from '@/service/estate/workOrder'
import { askAs } from '@/service/testClient'
import { openFresh, slowDown, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

/** Works for a customer with 2,000 tickets today. */
const LARGE = 'tang.min'

type Figures = {
  readonly change: number
  readonly longestFrame: number
  readonly open: number
}

/**
 * Runs in the page: goes to another day with the control of this test id, scrolls through it, and opens
 * a ticket. What the service takes to answer does not count.
 */
async function measureDay(control: string): Promise<Figures> {
  const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))
  const nextFrame = () =>
    new Promise<number>(resolve => requestAnimationFrame(time => setTimeout(resolve, 0, time)))
  const find = (testId: string) =>
    Array.from(document.querySelectorAll<HTMLElement>(`[data-testid^="${testId}"]`)).findLast(
      ({ offsetParent }) => offsetParent !== null,
    )

  async function press(testId: string, isDone: () => boolean): Promise<number> {
    await wait(1000)
    performance.clearResourceTimings()
    const pressed = performance.now()
    find(testId)!.click()
    do await nextFrame()
    while (!isDone())
    const end = performance.now()
    const answers = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    return end - Math.max(pressed, ...answers.map(({ responseEnd }) => responseEnd))
  }

  const firstRow = () => find('tickets.row.')?.dataset.testid
  const before = firstRow()
  const change = await press(control, () => firstRow() !== undefined && firstRow() !== before)

  await wait(1000)
  const list = find('tickets.list')!
  const start = await nextFrame()
  let last = start
  let longestFrame = 0
  while (last - start < 2000) {
    // A quick fling with the thumb.
    list.scrollTop = (last - start) * 4
    const now = await nextFrame()
    longestFrame = Math.max(longestFrame, now - last)
    last = now
  }
  const open = await press('tickets.row.', () => find('ticket.page') !== undefined)
  return { change, longestFrame, open }
}

async function measureOn(page: Page, rate: number, control: string): Promise<Figures> {
  await slowDown(page, rate)
  // The compiler of this script leaves such calls in the function.
  await page.evaluate('globalThis.__name = named => named')
  return page.evaluate(measureDay, control)
}

async function measureApp({ browser, server, rate }: Phone): Promise<Figures> {
  const app = await openFresh(browser, server)
  await app.open()
  await logIn(app, userNamed(LARGE))
  await app.tap('main.tab.ticket')
  await app.see('tickets.list')
  const days = app.page.getByTestId(/^tickets\.day\.\d/)
  // The last one is a Sunday, without tickets.
  await days.and(app.page.locator('[aria-selected=false]')).first().click()
  await app.see('tickets.today')
  await app.see('tickets.list')
  // The code of the page loads with its first ticket.
  await app.page
    .getByTestId(/^tickets\.row/)
    .first()
    .click()
  await app.see('ticket.page')
  await app.tap('返回')
  const figures = await measureOn(app.page, rate, 'tickets.today')
  await app.close()
  return figures
}

async function measureBare({ browser, server, rate }: Phone, answer: string): Promise<Figures> {
  const app = await openFresh(browser, server)
  await app.open('/?tickets')
  await app.page.evaluate(text => {
    Object.assign(globalThis, { dayAddress: URL.createObjectURL(new Blob([text])) })
  }, answer)
  const figures = await measureOn(app.page, rate, 'switch')
  await app.close()
  return figures
}

/** The largest day of the ticket tab, against a plain list of the same tickets. */
export async function measureTicketDays(app: Phone, barePage: Phone): Promise<Row[]> {
  const ask = await askAs(app.server.address, LARGE)
  const today = { searchDate: timeText().slice(0, 10), ticketTypes: LISTED_TYPES }
  const data: unknown = await ask('/bff/zt/rest/ticket/ticketList', today)
  const answer = JSON.stringify({ code: '0', data })
  const of = figuresOf(
    await repeat(7, async () => ({
      app: await measureApp(app),
      bare: await measureBare(barePage, answer),
    })),
  )
  return [
    { what: 'Going to a day of 2,000 tickets', unit: 'ms', ...of('change') },
    { what: 'Scrolling through it: the longest frame', unit: 'ms', ...of('longestFrame') },
    { what: 'Opening a ticket', unit: 'ms', ...of('open') },
  ]
}
