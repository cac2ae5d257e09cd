import { GUIDE } from '@/service/estate/users'
import type { App } from './app'

type Account = { readonly name: string; readonly password: string }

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
