import type { NativeTouchEvent } from 'react-native'
import type { Point } from './zoomRules'

type Finger = Pick<NativeTouchEvent, 'identifier' | 'pageX' | 'pageY'>
type Touch = Pick<NativeTouchEvent, 'pageX' | 'pageY' | 'locationX' | 'locationY'> & {
  readonly timestamp: number
  readonly touches: readonly Finger[]
}

/** What the fingers did since the last report. */
export type Motion = {
  readonly dx: number
  readonly dy: number
  /** How much farther apart two fingers are; 1 for a single one. */
  readonly factor: number
  /** The middle of the fingers, from the area's top left corner. */
  readonly spot: Point
  readonly fingers: number
  /** The gesture began up or down. */
  readonly isUpright: boolean
}

type Ending = { readonly speed: Point; readonly doubleTap?: Point }

/** A resting finger trembles this far. */
const TREMBLE = 6
const TAP = 250
const DOUBLE_TAP = 300
const DOUBLE_TAP_REACH = 40
/** The speed is that of the last moments: who stops before letting go means to stay. */
const LAST_MOMENTS = 100

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y)

/** Two fingers count; a third one changes nothing. */
function grip(touches: readonly Finger[]) {
  const [first, second = first] = touches.map(({ pageX, pageY }) => ({ x: pageX, y: pageY }))
  if (!first || !second) return null
  return {
    fingers: touches.slice(0, 2).map(({ identifier }) => identifier),
    middle: { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 },
    spread: distance(first, second),
  }
}

type Grip = NonNullable<ReturnType<typeof grip>>

/** Reads the gestures on one area. The times are those of the touches themselves. */
export function createTouchReader() {
  let origin: Point = { x: 0, y: 0 }
  let start = { time: 0, at: origin }
  let held: Grip | null = null
  let isMoving = false
  let isUpright = false
  let trail: { readonly time: number; readonly at: Point }[] = []
  let lastTap = { time: -Infinity, at: origin }

  const inArea = ({ x, y }: Point): Point => ({ x: x - origin.x, y: y - origin.y })

  function speedAt(time: number): Point {
    const [first, ...rest] = trail.filter(point => time - point.time <= LAST_MOMENTS)
    const last = rest.at(-1)
    if (!first || !last || last.time === first.time) return { x: 0, y: 0 }
    const took = last.time - first.time
    return { x: (last.at.x - first.at.x) / took, y: (last.at.y - first.at.y) / took }
  }

  return {
    begin({ pageX, pageY, locationX, locationY, timestamp, touches }: Touch): void {
      origin = { x: pageX - locationX, y: pageY - locationY }
      start = { time: timestamp, at: { x: pageX, y: pageY } }
      held = grip(touches)
      isMoving = false
      isUpright = false
      trail = []
    },

    move({ timestamp, touches }: Touch): Motion | null {
      const before = held
      const now = grip(touches)
      if (!before || !now) return null

      // Another finger moves the middle at once, which is no movement of the hand.
      if (String(before.fingers) !== String(now.fingers)) {
        held = now
        trail = []
        isMoving = true
        return null
      }
      const dx = now.middle.x - before.middle.x
      const dy = now.middle.y - before.middle.y
      const fingers = now.fingers.length
      if (!isMoving && fingers === 1) {
        if (Math.hypot(dx, dy) < TREMBLE) return null
        isUpright = Math.abs(dy) > Math.abs(dx)
      }
      held = now
      trail.push({ time: timestamp, at: now.middle })
      const isFirst = !isMoving
      isMoving = true
      // It starts from where the finger is by now, without a jump.
      if (isFirst && fingers === 1) return null
      const factor = before.spread > 0 ? now.spread / before.spread : 1
      return { dx, dy, factor, spot: inArea(now.middle), fingers, isUpright }
    },

    end({ timestamp }: Touch): Ending {
      const isTap = !isMoving && timestamp - start.time < TAP
      const isSecond =
        isTap &&
        timestamp - lastTap.time < DOUBLE_TAP &&
        distance(start.at, lastTap.at) < DOUBLE_TAP_REACH
      if (isSecond) lastTap = { time: -Infinity, at: origin }
      else if (isTap) lastTap = { time: timestamp, at: start.at }
      return { speed: speedAt(timestamp), doubleTap: isSecond ? inArea(start.at) : undefined }
    },
  }
}
