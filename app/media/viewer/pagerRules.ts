import { within } from './zoomRules'

/** Points a millisecond. */
const FLICK = 0.3

/** The part of a movement that brings a page back to its place, `away` points off. */
export const homewards = (dx: number, away: number): number =>
  away > 0 ? within(dx, -away, 0) : within(dx, 0, -away)

type Release = {
  /** How far the page is off its place, positive towards the page before. */
  readonly away: number
  /** How far this gesture brought it: it may have been caught on its way. */
  readonly moved: number
  readonly speed: number
  readonly width: number
}

/** The page to show when the finger leaves. */
export function pageAfter(page: number, count: number, release: Release): number {
  const { away, moved, speed, width } = release
  const isFlick = Math.abs(speed) > FLICK
  const isTurned = isFlick ? speed * moved > 0 : Math.abs(away) > width / 2
  return isTurned ? within(page - Math.sign(isFlick ? speed : away), 0, count - 1) : page
}

/** A name for each page that it keeps when others go: a picture may be there twice. */
export function pageKeys(images: readonly string[]): string[] {
  const seen = new Map<string, number>()
  return images.map(image => {
    const times = seen.get(image) ?? 0
    seen.set(image, times + 1)
    return `${image}#${times}`
  })
}
