import type { Browser, Locator, Page, Request, Route } from 'playwright-core'
import { cutTextsOn } from './cutTexts'
import type { Server } from '@/service/server'

/** How the phone is set. */
export type Look = {
  readonly language: 'zh' | 'en'
  readonly colorScheme: 'light' | 'dark'
  readonly size: readonly [width: number, height: number]
}

export const USUAL_LOOK: Look = { language: 'zh', colorScheme: 'light', size: [390, 844] }

type Point = { readonly x: number; readonly y: number }

const LOCALES = { zh: 'zh-CN', en: 'en-US' } as const
const TEST_ID = /^[a-z]\w*(\.[\w-]+)+$/i
/** The app's own code and pictures, which a phone carries with it. */
const isAppFile = (url: URL) => !url.pathname.startsWith('/-/')
const PATIENCE = 15_000
const SLIDING = 700

// Both as text: a function would arrive with helpers of the compiler that the page lacks.
/** A notice may be gone before a journey on a busy machine looks, so the page keeps them all. */
const KEEP_NOTICES = `
  window.notices = []
  new MutationObserver(changes => {
    for (const { target, addedNodes } of changes) {
      if (!target.closest?.('[role="status"]')) continue
      for (const { textContent } of addedNodes) if (textContent) window.notices.push(textContent)
    }
  }).observe(document, { childList: true, subtree: true })`
/** Chromium tells a page that opens without a network that there is one. */
const BE_OFFLINE = `
  Object.defineProperty(navigator, 'onLine', { configurable: true, value: false })`
const BE_ONLINE = `
  if (delete navigator.onLine) window.dispatchEvent(new Event('online'))`

/** Where a request of the app goes beyond the server of the page. */
export const addressOf = (request: Request): string =>
  decodeURIComponent(request.headers()['x-relay-url'] ?? '')

/** Asks the server in the page's place, and answers the page once it may know. */
async function passOn(route: Route, released?: Promise<void>): Promise<void> {
  try {
    const response = await route.fetch()
    await released
    await route.fulfill({ response })
  } catch {
    // The page that asked has gone.
  }
}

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
  await context.addInitScript({ content: KEEP_NOTICES })
  const failures: string[] = []
  let page: Page
  let offlineStart: { readonly dispose: () => Promise<void> } | undefined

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

  /** Of each page that a journey visits: what cannot be read there is a fault. */
  async function noteCutTexts() {
    let cut = await cutTextsOn(page)
    if (cut.length === 0) return
    // A page may still be sliding in.
    await page.waitForTimeout(SLIDING)
    const stillCut = await cutTextsOn(page)
    cut = cut.filter(text => stillCut.includes(text))
    for (const text of cut) {
      const failure = `A text is cut off, and nobody can scroll to it: ${text}`
      if (!failures.includes(failure)) failures.push(failure)
    }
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
    async tap(what: string) {
      const place = find(what)
      // From here on the page stands still.
      await place.click({ trial: true })
      await noteCutTexts()
      await place.click()
    },
    type: (what: string, text: string) => find(what).fill(text),
    /** Pulls from one point of it to another, once it stands still. */
    async drag(what: string, from: Point, to: Point) {
      const place = find(what)
      await place.hover({ position: from })
      const { x, y } = (await place.boundingBox())!
      await page.mouse.down()
      await page.mouse.move(x + to.x, y + to.y, { steps: 10 })
      await page.mouse.up()
    },
    see: (what: string) => find(what).waitFor(),
    /** Waits for a notice, also one that has gone since the last call. */
    async notice(text: string) {
      const heard = `notices.findIndex(notice => notice.includes(${JSON.stringify(text)}))`
      await page.waitForFunction(`${heard} >= 0`)
      await page.evaluate(`notices.splice(0, ${heard} + 1)`)
    },
    /** A picture is there, and can be drawn. */
    async seePicture(what: string) {
      const picture = find(what).locator('img').last()
      await picture.evaluate(image => (image as HTMLImageElement).decode())
    },
    /** It is there no longer, or covered. */
    miss: (what: string) => find(what).waitFor({ state: 'hidden' }),
    /** The user ends the app and starts it again; what it stored stays. */
    async restart(address = '/') {
      await page.close()
      await openPage()
      await page.goto(address)
    },
    /** Another tab of the same browser, which the next steps are about. Answers the one before. */
    async openTab(): Promise<Page> {
      const before = page
      await openPage()
      await page.goto('/')
      return before
    },
    async turnTo(tab: Page) {
      page = tab
      await page.bringToFront()
    },
    /** Keeps back the service's answers to these paths, until the answered function is called. */
    async holdAnswers(paths: RegExp): Promise<() => void> {
      let release = () => {}
      const released = new Promise<void>(resolve => (release = resolve))
      await context.route('/-/relay', async route => {
        if (!paths.test(addressOf(route.request()))) return route.fallback()
        await passOn(route, released)
      })
      return release
    },
    /** What is sent goes out so slowly (bytes a second), until the answered function is called. */
    async slowDown(uploadThroughput: number): Promise<() => Promise<void>> {
      const network = await context.newCDPSession(page)
      const pace = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput }
      await network.send('Network.emulateNetworkConditions', pace)
      return () => network.detach()
    },
    /** The service can't be reached any more; the app itself still starts. */
    async goOffline() {
      await context.route(isAppFile, route => passOn(route))
      await context.setOffline(true)
      offlineStart = await context.addInitScript({ content: BE_OFFLINE })
    },
    async goOnline() {
      await offlineStart?.dispose()
      await context.setOffline(false)
      await Promise.all(context.pages().map(opened => opened.evaluate(BE_ONLINE)))
      await context.unroute(isAppFile)
    },
    close: () => context.close(),
  }
}

export type App = Awaited<ReturnType<typeof createApp>>
