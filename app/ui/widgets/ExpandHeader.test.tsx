/*
 * Plays the screen's part for `ExpandHeader`: it passes `isExpand` in and watches the callback.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { ExpandHeader } from './ExpandHeader'

test('the toggle tells whether the card is open, and names the card when pressed', () => {
  const expandCallBack = jest.fn()
  const card = { title: '巡检范围', sectionType: 'range', expandCallBack, content: <Text>T1</Text> }
  const { rerender } = render(<ExpandHeader {...card} isExpand={false} />)
  expect(screen.queryByText('T1')).toBeNull()
  // The button has no text of its own; it is found by its label, the card's title.
  fireEvent.press(screen.getByRole('button', { name: '巡检范围', expanded: false }))
  expect(expandCallBack).toHaveBeenCalledWith('range')

  // The press alone opens nothing: only the new prop does.
  rerender(<ExpandHeader {...card} isExpand />)
  expect(screen.getByRole('button', { name: '巡检范围', expanded: true })).toBeVisible()
  expect(screen.getByText('T1')).toBeVisible()
})
