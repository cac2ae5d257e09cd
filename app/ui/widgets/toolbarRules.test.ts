/*
 * Checks that a transparent bar loses its border too, and that an empty border colour falls back
 * to the brand.
 */
import { barColors } from './toolbarRules'

test.each([
  ['transparent', '#e6e6e6', 'transparent', 'transparent'],
  ['white', '#e6e6e6', 'brand', '#e6e6e6'],
  ['white', '', 'brand', 'brand'],
])('a bar of colour %s with the border "%s"', (color, borderColor, background, border) => {
  expect(barColors(color, borderColor, 'brand')).toEqual({ background, border })
})
