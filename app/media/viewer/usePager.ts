import { useEffect, useState } from 'react'
import { screenWidth } from '@/app/core/common/commonUtils'
import { createMovingNumber } from './movingNumber'
import { homewards, pageAfter } from './pagerRules'
import type { PictureZoom } from './pictureZoom'
import type { Steered } from './TouchArea'
import { within } from './zoomRules'

const GAP = 16
const SLIDE = 280
/** How much of a pull beyond the first or last page is followed. */
const GIVE = 0.3

type Pages = {
  /** One for each page; it stays with its picture. */
  readonly keys: readonly string[]
  readonly index: number
  readonly onPageChanged: (page: number) => void
}

/** Moves a row of pages, and the picture of the one that is shown. */
export function usePager({ keys, index, onPageChanged }: Pages) {
  const [width, setWidth] = useState(screenWidth)
  const [zooms] = useState(() => new Map<string, PictureZoom>())
  const step = width + GAP
  const home = -index * step
  const [slide] = useState(() => createMovingNumber(home))
  const picture = () => zooms.get(keys[index] ?? '')

  const slideTo = (page: number, speed = 0) => {
    const goal = -page * step
    // As fast as the finger was, and never slow.
    const way = Math.abs(goal - slide.now())
    const time = speed ? within((3 * way) / Math.abs(speed), SLIDE / 2, SLIDE) : SLIDE
    slide.moveTo(goal, time, () => {
      for (const [key, zoom] of zooms) if (key !== keys[page]) zoom.reset()
    })
  }

  const turnTo = (page: number, speed?: number) => {
    slideTo(page, speed)
    if (page !== index) onPageChanged(page)
  }
  const turn = (by: number) => turnTo(within(index + by, 0, keys.length - 1))

  // The owner shows another page, or the last one is gone.
  useEffect(() => {
    const way = Math.abs(home - slide.goal())
    if (way > step) slide.set(home)
    else if (way > 0) slide.moveTo(home, SLIDE)
  }, [slide, home, step])

  const steered: Steered = {
    hold() {
      slide.catch()
      picture()?.hold()
    },
    follow({ fingers, factor, spot, dx, dy, isUpright }) {
      if (fingers > 1) {
        picture()?.zoomAt(factor, spot)
        picture()?.drag(dx, dy)
        return
      }
      const away = slide.now() - home
      const back = homewards(dx, away)
      const rest = picture()?.drag(dx - back, dy) ?? dx - back
      const isEnd = index === (rest > 0 ? 0 : keys.length - 1)
      const further = isUpright ? 0 : rest * (isEnd ? GIVE : 1)
      slide.set(home + within(away + back + further, -step, step))
    },
    doubleTap: spot => picture()?.toggleAt(spot),
    letGo(speed) {
      const away = slide.now() - home
      if (away === 0) return picture()?.letGo(speed)
      // A picture that is moved fast to its edge pushes the page a little, which doesn't turn it.
      const pace = picture()?.hasMoved() ? 0 : speed.x
      const release = { away, moved: slide.sinceCaught(), speed: pace, width }
      turnTo(pageAfter(index, keys.length, release), pace)
    },
    turn,
  }

  return {
    steered,
    turn,
    width,
    /** Where a page lies in the row. */
    placeOf: (page: number) => page * step,
    rowStyle: { transform: [{ translateX: slide.value }] },
    register(key: string, zoom: PictureZoom | null) {
      if (zoom) zooms.set(key, zoom)
      else zooms.delete(key)
    },
    /** A turned phone has pages of another width. */
    resize(next: number) {
      setWidth(next)
      slide.set(-index * (next + GAP))
    },
  }
}
