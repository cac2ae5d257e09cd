import { parseJson } from '@/app/core/common/json'
import { localStr } from '@/app/core/texts/localization'
import { systemAlert } from '@/platform/alerts'
import { pathIn, readText, removeFile, writeText } from '@/platform/files'
import { firstWorkHost, workHost } from './workHost'

/** The last read or write of each draft, which the next one waits for. */
const steps = new Map<string, Promise<unknown>>()
/** The newest text of each draft: older ones need not be written any more. */
const newest = new Map<string, string | null>()

function inTurn<T>(key: string, step: () => Promise<T>): Promise<T> {
  const done = (steps.get(key) ?? Promise.resolve()).then(step, step)
  steps.set(key, done)
  return done
}

let hasToldUser = false

/** Once is enough: each further letter fails as well. */
function tellUser(error: unknown): void {
  console.warn('What was entered could not be kept on this phone.', error)
  if (!hasToldUser) systemAlert('', localStr('app_phone_full'))
  hasToldUser = true
}

/** What a user has entered and not saved at a server. It outlives the app and the session. */
export function keptDraft<T extends object>(userId: string, name: string) {
  const host = workHost()
  const key = `${host} ${userId} ${name}`
  // Earlier versions named the files without the server: for the first server it stays so.
  const findPath = async () =>
    pathIn('drafts', `${(await firstWorkHost()) === host ? `${userId} ${name}` : key}.json`)

  const put = (text: string | null): Promise<void> => {
    newest.set(key, text)
    return inTurn(key, async () => {
      if (newest.get(key) !== text) return
      const path = await findPath()
      await (text === null ? removeFile(path) : writeText(path, text))
    }).catch(tellUser)
  }
  return {
    async read(): Promise<T | undefined> {
      const text = await inTurn(key, async () => readText(await findPath()))
      return (parseJson(text ?? 'null') as T | null | undefined) ?? undefined
    },
    keep: (draft: T): Promise<void> => put(JSON.stringify(draft)),
    forget: (): Promise<void> => put(null),
    /** Settles when the phone has all that was entered, also should the app end then. */
    untilStored: (): Promise<void> => inTurn(key, async () => {}),
  }
}
