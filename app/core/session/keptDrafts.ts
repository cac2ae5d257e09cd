import { parseJson } from '@/app/core/common/json'
import { pathIn, readText, removeFile, writeText } from '@/platform/files'

/** The last step on each file, which the next one waits for. */
const steps = new Map<string, Promise<unknown>>()
/** The newest change of each file: those that it has overtaken need not be written. */
const newest = new Map<string, string | null>()

function inTurn<T>(path: string, step: () => Promise<T>): Promise<T> {
  const done = (steps.get(path) ?? Promise.resolve()).then(step, step)
  steps.set(path, done)
  return done
}

function put(path: string, text: string | null): Promise<void> {
  newest.set(path, text)
  return inTurn(path, async () => {
    if (newest.get(path) !== text) return
    await (text === null ? removeFile(path) : writeText(path, text))
  }).catch(error => console.warn('What was entered could not be kept on this phone.', error))
}

/** What a user has entered and not saved. It outlives the app and the session. */
export function keptDraft<T extends object>(userId: string, name: string) {
  const path = pathIn('drafts', `${userId} ${name}.json`)
  return {
    async read(): Promise<T | undefined> {
      const text = await inTurn(path, () => readText(path))
      return (parseJson(text ?? 'null') as T | null | undefined) ?? undefined
    },
    keep: (draft: T): Promise<void> => put(path, JSON.stringify(draft)),
    forget: (): Promise<void> => put(path, null),
  }
}
