import type { App, Look } from './app'

export type Journey = {
  readonly name: string
  readonly steps: (app: App) => Promise<void>
  readonly look: Partial<Look>
}

export const journeys: Journey[] = []

/** One user's way through the app, on a fresh phone and with fresh data of the service. */
export function journey(name: string, steps: Journey['steps'], look: Partial<Look> = {}): void {
  journeys.push({ name, steps, look })
}
