/*
 * Checks selection, centring and the width of the line. No real layout happens in a test, so sizes
 * are fed in through hand-made layout events.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { TabSwitchBar } from './TabSwitchBar'

const TITLES = ['Ledger', 'Stock', 'Reports'].map((title, value) => ({ title, value }))
const layout = (x: number, width: number) => ({ nativeEvent: { layout: { x, width } } })
/**
 * Finds the tab only if it is selected, and throws otherwise.
 */
const isSelected = (name: string) => screen.getByRole('tab', { name, selected: true })

test('a press selects a tab, hands it over and brings it to the middle', () => {
  jest.useFakeTimers()
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo')
  const onSwitchItem = jest.fn()
  render(<TabSwitchBar titles={TITLES} onSwitchItem={onSwitchItem} />)
  // The bar itself gets no layout, so its width counts as 0 and the target is 300 + (100 - 0) / 2
  // = 350.
  fireEvent(screen.getByRole('tab', { name: 'Reports' }), 'layout', layout(300, 100))

  fireEvent.press(screen.getByText('Reports'))
  expect(isSelected('Reports')).toBeVisible()
  // `isSelected` tells the state before the press, when the first tab was selected.
  const tab = { title: 'Reports', value: 2, isSelected: false, extra: TITLES[2] }
  expect(onSwitchItem).toHaveBeenCalledWith(tab)
  // Runs the timer that centres the tab again, this time without animation.
  act(() => jest.advanceTimersByTime(100))
  expect(scrollTo.mock.calls).toEqual([[{ x: 350, animated: true }], [{ x: 350, animated: false }]])
  jest.useRealTimers()
})

test('the selection follows the index when that changes', () => {
  const { rerender } = render(<TabSwitchBar titles={TITLES} selectedIndex={1} />)
  // The press moves the selection away while `selectedIndex` stays 1; only the change to 2 takes
  // it back.
  fireEvent.press(screen.getByText('Ledger'))
  expect(isSelected('Ledger')).toBeVisible()
  rerender(<TabSwitchBar titles={TITLES} selectedIndex={2} />)
  expect(isSelected('Reports')).toBeVisible()
})

test('the line is as wide as its title', () => {
  const { toJSON } = render(<TabSwitchBar titles={TITLES.slice(0, 1)} showMoveLine />)
  // The width that stands in until the title has been measured.
  expect(JSON.stringify(toJSON())).toContain('"width":30')
  fireEvent(screen.getByText('Ledger'), 'layout', layout(0, 47))
  expect(JSON.stringify(toJSON())).toContain('"width":47')
})
