/*
 * Drives one zoom on a mocked clock and reads the scale it reached from how far a drag gets.
 */
import { createPictureZoom } from './pictureZoom'

test('a double tap goes on when the shape of the picture becomes known on its way', () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0)
  const view = { width: 400, height: 800 }
  const content = { width: 4000, height: 3000 }
  const zoom = createPictureZoom(() => {})
  zoom.measure({ view, content, picture: null })
  zoom.toggleAt({ x: 200, y: 400 })
  clock.mockReturnValue(50)
  // Only 50 of the 220 ms have passed, so `measure` must judge the goal, not the present place.
  zoom.measure({ view, content, picture: { width: 400, height: 600 } })
  clock.mockReturnValue(1000)

  // At 2.5 times its size, 300 points of it lie beyond each side.
  expect(zoom.drag(-1000, 0)).toBe(-700)
  clock.mockRestore()
})
