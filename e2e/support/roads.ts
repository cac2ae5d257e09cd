import assert from 'node:assert/strict'
import { GUIDE, makeUsers, type User } from '@/service/estate/users'
import { addressOf, type App } from './app'

type Account = Pick<User, 'name' | 'password'>

/** Somebody of the estate; `service/estate/users.ts` says what each is for. */
export function userNamed(name: string): User {
  const user = makeUsers().find(known => known.name === name)
  if (!user) throw new Error(`Nobody is called ${name}.`)
  return user
}

/** Logs in where the terms have been agreed to. */
export async function logInAgain(app: App, { name, password }: Account = GUIDE): Promise<void> {
  await app.type('login.user', name)
  await app.type('login.password', password)
  await app.tap('login.submit')
}

/** Agrees to the terms, which a new phone asks for first, and logs in. */
export async function logIn(app: App, account?: Account): Promise<void> {
  await app.tap('login.agree')
  await logInAgain(app, account)
}

/** Logs in on the page of the app, and goes on to a section of the gallery. */
export async function openGallery(app: App, section: string): Promise<void> {
  await app.open()
  await logIn(app)
  await app.see('main.frame')
  await app.open(`/gallery#${section}`)
}

/** Leaves by the profile tab, where the user is asked first. */
export async function logOut(app: App): Promise<void> {
  await app.tap('main.tab.profile')
  await app.tap('profile.logout')
  await app.tap('退出')
  await app.see('login.user')
}

/** What the service was asked under the path, from the first request on. */
export const askedFor = (app: App, path: string) =>
  app.server.requests().filter(request => request.path.endsWith(path))

/** Somebody signs in the place that the label or test id names. */
export async function sign(app: App, place: string): Promise<void> {
  await app.tap(place)
  await app.drag('signature.pad', { x: 60, y: 60 }, { x: 300, y: 90 })
  await app.tap('signature.save')
  await app.miss('signature.pad')
}

const PATIENCE = 15_000

/** Waits until a folder of this phone holds the files of these names, and nothing else. */
export async function seeFiles(
  { page }: App,
  folder: 'documents' | 'attachments',
  names: readonly string[],
): Promise<void> {
  const list = () =>
    page.evaluate(async path => {
      const storage = await navigator.storage.getDirectory()
      const opened = await storage.getDirectoryHandle(path)
      const files = opened as unknown as AsyncIterable<[name: string]>
      return (await Array.fromAsync(files, ([name]) => name)).sort()
    }, folder)

  // Not by `waitForFunction`, to which the promise of any answer is a yes.
  const end = Date.now() + PATIENCE
  let found = await list()
  while (String(found) !== String(names) && Date.now() < end) {
    await page.waitForTimeout(50)
    found = await list()
  }
  assert.deepEqual(found, names)
}

/** Settles when the service has answered the next request to the path, or the next few. */
export function answerTo(app: App, path: string, count = 1) {
  let left = count
  return app.page.waitForResponse(reply => {
    if (addressOf(reply.request()).endsWith(path)) left -= 1
    return left === 0
  })
}

/**
 * Changes to a work order that wait for the service. The app's SQLite runs in a worker of its own,
 * which takes them as it takes those of the screens.
 */
export async function queueChanges(app: App, count: number): Promise<void> {
  const row = "('15', '2026-01-01 08:00:00', 1, 3)"
  const source = `insert into ticket_operation (ticket_id, operation_time, operation_type, new_status)
    values ${Array(count).fill(row).join()}`
  const [sqlite] = app.page.workers()
  await sqlite!.evaluate(async statement => {
    const message = { id: -1, type: 'exec', data: { nativeDatabaseId: 0, source: statement } }
    await self.onmessage!(new MessageEvent('message', { data: message }))
  }, source)
}
