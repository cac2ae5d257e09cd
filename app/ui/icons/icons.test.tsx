/*
 * Covers the two ways an icon is drawn, as a character of a font and as SVG paths, and the table
 * of card icons. The rendered props are inspected directly, since size, colour and view box are
 * what the components work out from their defaults and the caller's values.
 */
import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { Path, Svg } from 'react-native-svg'
import { appTheme } from '@/app/ui/theme/appTheme'
import { customerIconPaths } from './customerIconPaths'
import { FontIcon } from './FontIcon'
import { SvgIcon } from './SvgIcon'

test.each([
  ['arrow_right', '\uf104'],
  ['icon_arrow_right', '\uf104'],
  ['icon_arrow_left', '\uf103'],
  ['Icon_arrow_left', 'Icon_arrow_left'],
  ['toString', 'toString'],
  ['\uea63', '\uea63'],
])('%s draws its character, or itself where the font has no such name', (type, text) => {
  render(<FontIcon type={type} color="#fff" size={14} accessibilityLabel="sign" />)
  expect(screen.getByLabelText('sign')).toHaveTextContent(text)
})

// The component's colour, size and font stand after the caller's style and win; the margin, which
// it does not set, survives. An empty font name counts as none.
test('an icon keeps its own look over the caller’s style, and is silent without a label', () => {
  const style = { color: 'red', fontSize: 30, fontFamily: 'serif', margin: 4 }
  render(<FontIcon type="icon_add" color="#fff" size={14} font="" style={style} />)
  // An icon without a label is hidden from accessibility, so the plain query misses it and the
  // next one has to include hidden elements.
  expect(screen.queryByText('\uf100')).toBeNull()
  const icon = screen.getByText('\uf100', { includeHiddenElements: true })
  expect(StyleSheet.flatten(icon.props.style)).toMatchObject({
    color: '#fff',
    fontSize: 14,
    fontFamily: 'fontcustom',
    margin: 4,
  })
})

const pointer = { width: '20', height: '10', viewBox: '0 0 20 10' }
// The svg props are spread last, so a width, height or view box given there replaces the one
// worked out from the size. Without a size, the font size is the side, and 40 is the last resort.
test.each<[string, Parameters<typeof SvgIcon>[0], object]>([
  ['nothing given', {}, { width: 40, height: 40, viewBox: '0 0 40 40', fill: 'none' }],
  ['a size as text', { size: '16' }, { width: '16', height: '16', viewBox: '0 0 16 16' }],
  ['a font size', { svg: { style: { fontSize: 12 } } }, { width: 12, viewBox: '0 0 12 12' }],
  ['a canvas of its own', { svg: pointer }, pointer],
  ['a view box beside a size', { size: 16, svg: pointer }, pointer],
])('the canvas with %s', (_, props, canvas) => {
  render(<SvgIcon {...props} />)
  expect(screen.UNSAFE_getByType(Svg).props).toMatchObject(canvas)
})

test('a path without a colour takes the theme’s, or the style’s', () => {
  const paths = [{ d: 'M0 0H1Z' }, { d: 'M0 0H2Z', fill: 'white' }]
  const fills = () => screen.UNSAFE_getAllByType(Path).map(path => path.props.fill)
  render(<SvgIcon paths={paths} />)
  expect(fills()).toEqual([appTheme.vhTextPrimary, 'white'])
  // The style's colour replaces the theme's only for the path without a fill; the white one keeps
  // its own.
  screen.rerender(<SvgIcon paths={paths} svg={{ style: { color: 'red' } }} />)
  expect(fills()).toEqual(['red', 'white'])
})

// getCustomerIcon recolours just the paths filled with currentColor, so a plate with a fixed fill
// would ignore the card's colour. A missing icon gives an empty list and fails at its plate.
test('each of the twenty card icons is a plate with a white sign', () => {
  for (let number = 1; number <= 20; number++) {
    const [plate, ...signs] = customerIconPaths[`icon${number}`] ?? []
    expect(plate?.fill).toBe('currentColor')
    expect(signs.length).toBeGreaterThan(0)
    expect(signs.every(sign => sign.fill === 'white')).toBe(true)
  }
  expect(customerIconPaths.icon21).toBeUndefined()
})
