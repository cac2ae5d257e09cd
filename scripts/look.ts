import { mkdirSync } from 'node:fs'
import { createApp, type App, type Look } from '@/e2e/support/app'
import { launchBrowser } from '@/e2e/support/browser'
import { logInAgain } from '@/e2e/support/roads'
import { startServer } from '@/service/server'
import { ensureWebBuild, WEB_BUILD } from './support/appBuild'
import { readParameters, refuse } from './support/parameters'
import { inRoot } from './support/root'
import { prepareSettings } from './support/settings'

const FOLDER = inRoot('dist/look')
const SETTLING = 900

/** One way through the app: each step leads from the screen before to the one that it names. */
const SCREENS: Readonly<Record<string, (app: App) => Promise<unknown>>> = {
  consent: app => app.open().then(() => app.see('login.agree')),
  terms: async app => {
    await app.tap('login.terms.app')
    await app.see('web.frame')
  },
  host: async app => {
    await app.tap('toolbar.nav')
    await app.tap('login.host')
    await app.see('host.input')
  },
  tenants: async app => {
    await app.tap('toolbar.nav')
    await app.tap('login.consent')
    await logInAgain(app, { name: 'lin.yue', password: 'Voltage#220' })
    await app.see('customers.row.101')
  },
  customers: async app => {
    await app.tap('customers.row.101')
    await app.see('customers.row.2001')
  },
  overview: async app => {
    await app.tap('customers.row.2001')
    await app.see('main.tab.overview')
  },
  assets: app => app.tap('main.tab.assetManager'),
  tickets: app => app.tap('main.tab.ticket'),
  alarms: app => app.tap('main.tab.alarm'),
  profile: app => app.tap('main.tab.profile'),
}

const LOOKS: readonly Pick<Look, 'language' | 'colorScheme'>[] = [
  { language: 'zh', colorScheme: 'light' },
  { language: 'zh', colorScheme: 'dark' },
  { language: 'en', colorScheme: 'light' },
  { language: 'en', colorScheme: 'dark' },
]

/**
 * Saves pictures of the app's screens in both languages and colour schemes under `dist/look`:
 * `npx tsx scripts/look.ts`, or only some with `alarms profile`, or on a small phone with
 * `--size 360x640`.
 */
async function main() {
  const { values, positionals } = readParameters({
    options: { size: { type: 'string', default: '390x844' } },
    allowPositionals: true,
  })
  const [width = 390, height = 844] = values.size.split('x').map(Number)
  const unknown = positionals.filter(name => !Object.hasOwn(SCREENS, name))
  if (unknown.length > 0) {
    refuse(`Unknown: ${unknown.join(', ')}. Known screens: ${Object.keys(SCREENS).join(', ')}`)
  }
  prepareSettings()
  if (!(await ensureWebBuild())) process.exit(1)
  mkdirSync(FOLDER, { recursive: true })

  const server = await startServer({ port: 0, folder: WEB_BUILD, isTest: true })
  const browser = await launchBrowser()
  const walk = async ({ language, colorScheme }: (typeof LOOKS)[number]) => {
    const app = await createApp(browser, server, { language, colorScheme, size: [width, height] })
    for (const [name, go] of Object.entries(SCREENS)) {
      await go(app)
      if (positionals.length > 0 && !positionals.includes(name)) continue
      await app.page.waitForTimeout(SETTLING)
      await app.page.screenshot({ path: `${FOLDER}/${name}-${language}-${colorScheme}.png` })
    }
    for (const failure of app.failures) console.log(`${language}, ${colorScheme}: ${failure}`)
  }
  const results = await Promise.allSettled(LOOKS.map(walk))
  for (const result of results) if (result.status === 'rejected') console.error(result.reason)
  console.log(`The pictures lie in ${FOLDER}`)
  process.exit(results.every(({ status }) => status === 'fulfilled') ? 0 : 1)
}

void main()
