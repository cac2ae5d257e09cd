import type { App, Look } from './app'

export type Journey = {
  readonly name: string
  readonly steps: (app: App) => Promise<void>
  readonly look: Partial<Look>
  /** It walks in the build that holds the gallery, too. */
  readonly isInGallery: boolean
}

export const journeys: Journey[] = []

/** One user's way through the app, on a fresh phone and with fresh data of the service. */
export function journey(name: string, steps: Journey['steps'], look: Partial<Look> = {}): void {
  journeys.push({ name, steps, look, isInGallery: false })
}

/** A way through widgets that no screen of the app opens yet: the gallery does. */
export function galleryJourney(
  name: string,
  steps: Journey['steps'],
  look: Partial<Look> = {},
): void {
  journeys.push({ name, steps, look, isInGallery: true })
}
