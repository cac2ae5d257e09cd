import { secureStore } from './secureStore'

const KEY = 'ARRAYUSERNAMESKEY'
const MOST = 10

/** The newest name stands first; a name that is known keeps its place. */
export function withName(names: readonly string[], name: string): readonly string[] {
  return names.includes(name) ? names : [name, ...names.slice(0, MOST - 1)]
}

function parseNames(text: string | null): readonly string[] {
  try {
    const names: unknown = JSON.parse(text ?? '[]')
    return Array.isArray(names) ? names : []
  } catch {
    return []
  }
}

/** Keeps a login name for the next login on this phone. */
export async function rememberName(name: string): Promise<void> {
  const names = parseNames(await secureStore.getItem(KEY))
  await secureStore.setItem(KEY, JSON.stringify(withName(names, name)))
}
