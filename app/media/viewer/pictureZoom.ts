import { createMovingNumber } from './movingNumber'
import { fittedSize, keptInView, largestScale, REST, zoomedAt } from './zoomRules'
import type { Place, Point, Size } from './zoomRules'

/** A double tap makes small writing legible, where the picture allows it. */
const CLOSE_UP = 2.5
const SETTLING = 220
/** A moving picture glides on as far as its speed would take it in this time (ms). */
const GLIDE = 160

/** What is known of the view and of its picture. */
type Measures = {
  readonly view: Size
  /** Sets how far one may zoom; without it, the picture's own size does. */
  readonly content?: Size
  readonly picture: Size | null
}

/** Moves and zooms the picture of one view. Spots count from the view's top left corner. */
export type PictureZoom = {
  readonly style: object
  /** Null while there is no picture to zoom. */
  readonly measure: (measures: Measures | null) => void
  /** A finger came down: what moves stands still. */
  readonly hold: () => void
  /** Answers what is left of `dx` when the picture's edge is reached. */
  readonly drag: (dx: number, dy: number) => number
  /** Whether it was moved sideways since `hold`. */
  readonly hasMoved: () => boolean
  readonly zoomAt: (factor: number, spot: Point) => void
  readonly toggleAt: (spot: Point) => void
  /** The finger left at this speed, in points a millisecond. */
  readonly letGo: (speed: Point) => void
  readonly reset: () => void
}

/** `onHold` hears of every finger that comes down. */
export function createPictureZoom(onHold: () => void): PictureZoom {
  const scale = createMovingNumber(REST.scale)
  const x = createMovingNumber(REST.x)
  const y = createMovingNumber(REST.y)
  let measures: Measures | null = null

  const place = (): Place => ({ scale: scale.now(), x: x.now(), y: y.now() })

  function put(next: Place) {
    scale.set(next.scale)
    x.set(next.x)
    y.set(next.y)
  }

  function moveTo(next: Place) {
    scale.moveTo(next.scale, SETTLING)
    x.moveTo(next.x, SETTLING)
    y.moveTo(next.y, SETTLING)
  }

  const isClose = () => scale.now() > 1

  const kept = (next: Place, { view, picture }: Measures) =>
    keptInView(next, fittedSize(picture, view), view)

  function zoomed(factor: number, { x: left, y: top }: Point, known: Measures): Place {
    const { view, content, picture } = known
    const spot = { x: left - view.width / 2, y: top - view.height / 2 }
    const largest = largestScale(content ?? picture ?? view, view)
    return kept(zoomedAt(place(), factor, spot, largest), known)
  }

  return {
    style: {
      transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
    },
    measure(next) {
      measures = next
      if (!next) return
      // A turned phone may leave a close picture beside its view.
      const goal = { scale: scale.goal(), x: x.goal(), y: y.goal() }
      const fitting = kept(goal, next)
      if (fitting.x !== goal.x || fitting.y !== goal.y) moveTo(fitting)
    },
    hold() {
      for (const number of [scale, x, y]) number.catch()
      onHold()
    },
    drag(dx, dy) {
      if (!measures) return dx
      const from = place()
      const next = kept({ ...from, x: from.x + dx, y: from.y + dy }, measures)
      put(next)
      return from.x + dx - next.x
    },
    hasMoved: () => x.sinceCaught() !== 0,
    zoomAt(factor, spot) {
      if (measures) put(zoomed(factor, spot, measures))
    },
    toggleAt(spot) {
      if (measures) moveTo(scale.goal() > 1 ? REST : zoomed(CLOSE_UP, spot, measures))
    },
    letGo(speed) {
      if (!measures || !isClose()) return
      const from = place()
      const ahead = { ...from, x: from.x + speed.x * GLIDE, y: from.y + speed.y * GLIDE }
      moveTo(kept(ahead, measures))
    },
    reset: () => put(REST),
  }
}
