import type { Browser, Locator, Page } from 'playwright-core'
import type { Server } from '@/service/server'

/** How the phone is set. */
export type Look = {
  readonly language: 'zh' | 'en'
  readonly colorScheme: 'light' | 'dark'
  readonly size: readonly [width: number, height: number]
}

export const USUAL_LOOK: Look = { language: 'zh', colorScheme: 'light', size: [390, 844] }

const LOCALES = { zh: 'zh-CN', en: 'en-US' } as const
const TEST_ID = /^[a-z]\w*(\.[\w-]+)+$/i
const PATIENCE = 15_000

/**
 * The app in a browser of its own. What a step names is a test id ("login.submit"), or else a
 * text or label as the user reads it; of several, the one drawn last counts, which lies on top.
 */
export async function createApp(browser: Browser, server: Server, look: Look) {
  const [width, height] = look.size
  const context = await browser.newContext({
    baseURL: server.address,
    viewport: { width, height },
    locale: LOCALES[look.language],
    colorScheme: look.colorScheme,
  })
  context.setDefaultTimeout(PATIENCE)
  const failures: string[] = []
  let page: Page

  async function openPage() {
    page = await context.newPage()
    page.on('pageerror', error => failures.push(`Uncaught: ${error.stack ?? error.message}`))
    page.on('console', message => {
      // A refused request is the app's business, and shows on the screen.
      const isAnswer = message.location().url.includes('/-/')
      if (message.type() === 'error' && !isAnswer) failures.push(`Console: ${message.text()}`)
    })
  }
  await openPage()

  const find = (what: string): Locator => {
    const found = TEST_ID.test(what)
      ? page.getByTestId(what)
      : page.getByText(what, { exact: true }).or(page.getByLabel(what, { exact: true }))
    return found.filter({ visible: true }).last()
  }

  return {
    /** The stand-in for the cloud service: its requests, and what shall befall the next ones. */
    server,
    failures,
    get page() {
      return page
    },
    find,
    open: (address = '/') => page.goto(address),
    tap: (what: string) => find(what).click(),
    type: (what: string, text: string) => find(what).fill(text),
    see: (what: string) => find(what).waitFor(),
    /** It is there no longer, or covered. */
    miss: (what: string) => find(what).waitFor({ state: 'hidden' }),
    /** The user ends the app and starts it again; what it stored stays. */
    async restart(address = '/') {
      await page.close()
      await openPage()
      await page.goto(address)
    },
    goOffline: () => context.setOffline(true),
    goOnline: () => context.setOffline(false),
    close: () => context.close(),
  }
}

export type App = Awaited<ReturnType<typeof createApp>>
