import { lazy, type ComponentType } from 'react'

/** A screen whose code loads when it is first shown; its host shows a sign of life meanwhile. */
export function lazyScreen<K extends string, P extends object>(
  load: () => Promise<Readonly<Record<K, ComponentType<P>>>>,
  name: K,
) {
  return lazy(async () => ({ default: (await load())[name] }))
}
