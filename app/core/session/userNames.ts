import { parseJson } from '@/app/core/common/json'
import { secureStore } from './secureStore'

const KEY = 'ARRAYUSERNAMESKEY'
const MOST = 10

/** The newest name stands first; a name that is known keeps its place. */
export function withName(names: readonly string[], name: string): readonly string[] {
  return names.includes(name) ? names : [name, ...names.slice(0, MOST - 1)]
}

/** Keeps a login name for the next login on this phone. */
export async function rememberName(name: string): Promise<void> {
  const stored = parseJson((await secureStore.getItem(KEY)) ?? '')
  const names = Array.isArray(stored) ? stored : []
  await secureStore.setItem(KEY, JSON.stringify(withName(names, name)))
}
