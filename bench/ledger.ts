import type { Page } from 'playwright-core'
import { logIn, userNamed } from '@/e2e/support/roads'
import { LARGE_CUSTOMER, CUSTOMERS } from '@/service/estate/customers'
import { makeHierarchy } from '@/service/estate/hierarchy'
import { openFresh, slowDown, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

type Figures = {
  readonly open: number
  readonly fold: number
  readonly unfold: number
  readonly search: number
}

/** Only nodes with this word are left of a search, and what stands above them. */
const SEARCHED = '智能网关'
const customer = CUSTOMERS.find(({ id }) => id === LARGE_CUSTOMER)!
const [root, , , panel] = makeHierarchy(customer).map(({ id }) => id)

type Inputs = {
  /** The test id of what opens the ledger. */
  readonly control: string
  readonly root?: number
  readonly panel?: number
  readonly searched: string
}

/**
 * Runs in the page: how long it takes from a touch until the screen shows the outcome. What the service
 * takes to answer does not count.
 */
async function measureTree({ control, ...nodes }: Inputs): Promise<Figures> {
  const nextFrame = () =>
    new Promise<number>(resolve => requestAnimationFrame(time => setTimeout(resolve, 0, time)))
  const find = (testId: string) => document.querySelector<HTMLElement>(`[data-testid="${testId}"]`)
  const isPanelThere = () => find(`ledger.node.${nodes.panel}`) !== null

  async function time(act: () => void, isDone: () => boolean): Promise<number> {
    performance.clearResourceTimings()
    const start = performance.now()
    act()
    do await nextFrame()
    while (!isDone())
    const end = performance.now()
    const answers = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    const taken = end - Math.max(start, ...answers.map(({ responseEnd }) => responseEnd))
    await new Promise(resolve => setTimeout(resolve, 1000))
    return taken
  }
  const press = (testId: string) => () => find(testId)!.click()
  const type = () => {
    // As the browser does when somebody types.
    const input = find('scanSearch.input') as HTMLInputElement
    const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!
    set!.call(input, nodes.searched)
    input.dispatchEvent(new Event('input', { bubbles: true }))
  }

  const open = await time(press(control), isPanelThere)
  const fold = await time(press(`ledger.fold.${nodes.root}`), () => !isPanelThere())
  const unfold = await time(press(`ledger.fold.${nodes.root}`), isPanelThere)
  const search = await time(type, () => !isPanelThere())
  return { open, fold, unfold, search }
}

async function measureOn(page: Page, rate: number, control: string): Promise<Figures> {
  await slowDown(page, rate)
  // The compiler of this script leaves such calls in the function.
  await page.evaluate('globalThis.__name = named => named')
  return page.evaluate(measureTree, { control, root, panel, searched: SEARCHED })
}

async function measureApp({ browser, server, rate }: Phone): Promise<Figures> {
  const app = await openFresh(browser, server)
  await app.open()
  await logIn(app, userNamed('tang.min'))
  await app.see('main.frame')
  // The overview is still busy with its own content.
  await app.page.waitForTimeout(2000)
  const figures = await measureOn(app.page, rate, 'main.tab.assetManager')
  await app.close()
  return figures
}

async function measureBare({ browser, server, rate }: Phone): Promise<Figures> {
  const page = await openFresh(browser, server)
  await page.open('/?tree')
  const figures = await measureOn(page.page, rate, 'show')
  await page.close()
  return figures
}

/** The asset tab of a customer with 10,000 nodes, against a plain list of their names. */
export async function measureLedger(app: Phone, barePage: Phone): Promise<Row[]> {
  const of = figuresOf(
    await repeat(7, async () => ({
      app: await measureApp(app),
      bare: await measureBare(barePage),
    })),
  )
  return [
    { what: 'Opening a ledger of 10,000 nodes', unit: 'ms', ...of('open') },
    { what: '  folding all of it', unit: 'ms', ...of('fold') },
    { what: '  unfolding it', unit: 'ms', ...of('unfold') },
    { what: '  searching it', unit: 'ms', ...of('search') },
  ]
}
