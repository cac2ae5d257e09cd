import { nextFrame } from './frames'
import { testedNodes } from './testedNodes'

const SETTLING = 1000
/** Only nodes with this word are left, and what stands above them. */
const SEARCHED = '智能网关'

const find = (testId: string) => document.querySelector<HTMLElement>(`[data-testid="${testId}"]`)
const [root, , , panel] = testedNodes.map(({ id }) => id)
const isPanelThere = () => find(`ledger.node.${panel}`) !== null

/** How long it takes until the screen shows the outcome. */
async function time(act: () => void, isDone: () => boolean): Promise<number> {
  const start = performance.now()
  act()
  do await nextFrame()
  while (!isDone())
  const taken = performance.now() - start
  await new Promise(resolve => setTimeout(resolve, SETTLING))
  return taken
}

/** As the browser does when somebody types. */
function type(text: string): void {
  const input = find('scanSearch.input') as HTMLInputElement
  const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!
  set!.call(input, text)
  input.dispatchEvent(new Event('input', { bubbles: true }))
}

export async function measureTree() {
  const press = (testId: string) => () => find(testId)!.click()
  const open = await time(press('show'), isPanelThere)
  const fold = await time(press(`ledger.fold.${root}`), () => !isPanelThere())
  const unfold = await time(press(`ledger.fold.${root}`), isPanelThere)
  const search = await time(
    () => type(SEARCHED),
    () => !isPanelThere(),
  )
  return { open, fold, unfold, search }
}
