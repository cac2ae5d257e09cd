/*
 * Checks the arithmetic of zooming against one upright view of 400 by 800, with places whose
 * numbers can be worked out by hand.
 */
import { fittedSize, keptInView, largestScale, zoomedAt, type Place, type Size } from './zoomRules'

const PHONE: Size = { width: 400, height: 800 }

test.each<[string, Size, number]>([
  ['as wide as the view, but higher', { width: 400, height: 1600 }, 2],
  ['wider and higher: the larger ratio counts', { width: 2048, height: 1536 }, 5.12],
  ['smaller than the view', { width: 200, height: 100 }, 1],
])('the largest scale of content that is %s', (_, content, scale) => {
  expect(largestScale(content, PHONE)).toBe(scale)
})

/**
 * Fitted to the phone, this is 400 by 100 and TALL is 200 by 800. At scale 4 it is 1600 by 400,
 * which leaves (1600 - 400) / 2 = 600 to either side and nothing up or down.
 */
const WIDE: Size = { width: 1600, height: 400 }
const TALL: Size = { width: 300, height: 1200 }

test.each<[string, Size | null, Place, Place]>([
  ['cannot leave its place while it is whole', WIDE, at(1, 50, 50), at(1, 0, 0)],
  ['moves only the way that it is larger', WIDE, at(4, 900, 90), at(4, 600, 0)],
  ['that is tall shows its lower end', TALL, at(2, 0, -900), at(2, 0, -400)],
  ['of unknown shape may fill the view', null, at(2, -900, 900), at(2, -200, 400)],
])('a picture %s', (_, picture, asked, kept) => {
  expect(keptInView(asked, fittedSize(picture, PHONE), PHONE)).toEqual(kept)
})

/**
 * The table above calls this while the module loads, which works because a function declaration is
 * hoisted.
 */
function at(scale: number, x: number, y: number): Place {
  return { scale, x, y }
}

test('zooming keeps what lies under the fingers, and stops at both limits', () => {
  const spot = { x: 100, y: -40 }
  // The distance from spot to middle grows threefold: 100 - 100 * 3 = -200 and -40 + 40 * 3 = 80.
  const close = zoomedAt(at(1, 0, 0), 3, spot, 5)
  expect(close).toEqual(at(3, -200, 80))
  expect(zoomedAt(close, 9, spot, 5).scale).toBe(5)
  expect(zoomedAt(close, 0.1, spot, 5)).toEqual(at(1, 0, 0))
})
