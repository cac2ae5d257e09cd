import { fireEvent, render, screen } from '@testing-library/react-native'
import { MainTabBar } from './MainTabBar'
import { tabsFor } from './tabs'

jest.mock('@/platform/language', () => ({ getInterfaceLocale: () => 'en' }))

const tabs = tabsFor(() => true)
const onSelectedChanged = jest.fn()
const show = (props: object, shown = tabs) =>
  render(<MainTabBar arrTabConfig={shown} onSelectedChanged={onSelectedChanged} {...props} />)

const badges = () => screen.queryAllByText(/^\d/).map(text => String(text.props.children))

test.each([
  [0, []],
  [99, ['99']],
  [100, ['99+']],
])('%s open alarms', (unReadAlarmCount, shown) => {
  show({ unReadAlarmCount })
  expect(badges()).toEqual(shown)
})

test('without an alarm tab there is no badge', () => {
  show(
    { unReadAlarmCount: 7 },
    tabsFor(code => code === 'OMTicketRead'),
  )
  expect(badges()).toEqual([])
})

test('tells of a new version on the profile tab, and reports every tap', () => {
  show({ needUpdate: true, selectedIndex: 4 })
  const profile = screen.getByRole('tab', { name: 'Mine, New version available', selected: true })
  fireEvent.press(profile)
  expect(onSelectedChanged).toHaveBeenCalledWith(4)
})
