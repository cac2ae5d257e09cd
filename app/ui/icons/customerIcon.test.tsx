/*
 * Draws card icons and reads the fill of each path, to show which colour the plate takes and that
 * the white sign is left alone.
 */
import { render, screen } from '@testing-library/react-native'
import { Path } from 'react-native-svg'
import { appTheme } from '@/app/ui/theme/appTheme'
import { getCustomerIcon } from './customerIcon'

// Only the bare name is found as a token. Inside var(...) the brackets stay part of the name, so
// the primary colour is used, as it is without a colour.
test.each([
  ['#1890ff', '#1890ff'],
  ['--vh-brand-nomarl', appTheme.vhBrandNomarl],
  ['var(--vh-brand-nomarl)', appTheme.vhPrimaryColor],
  [null, appTheme.vhPrimaryColor],
])('a card icon in %p has a plate in %s under a white sign', (color, plate) => {
  render(<>{getCustomerIcon({ key: 'icon1', color })}</>)
  const fills = screen.UNSAFE_getAllByType(Path).map(path => path.props.fill)
  expect(fills).toEqual([plate, 'white'])
})

test('an unknown icon draws nothing', () => {
  // The key toString exists on every plain object, so it shows that only the table's own keys
  // count.
  expect([null, {}, { key: 'icon21' }, { key: 'toString' }].map(getCustomerIcon)).toEqual(
    Array(4).fill(null),
  )
})
