import type { ReactElement, ReactNode } from 'react'

/** A widget in the gallery. */
export type Entry = {
  readonly name: string
  /** One line: what it is for. */
  readonly about: string
  /** Takes the whole width of a wide window. */
  readonly isWide?: boolean
  /** What to look at: one drawing, or several, each under a few words for its state. */
  readonly states: () => ReactElement | Readonly<Record<string, ReactNode>>
}

/** The widgets of one folder, or of one subject in it. */
export type Section = {
  readonly name: string
  readonly folder: string
  readonly entries: readonly Entry[]
}
