/*
 * Draws two pages in the pager and checks that queries, which skip what is hidden from screen
 * readers, find the current one alone.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Dimensions, Text, type ScrollView } from 'react-native'
import { MaintainContainerView } from './MaintainContainerView'

test('screen readers reach the page that is shown, and no other', () => {
  const view = createRef<ScrollView>()
  const pages = ['Ledger', 'Stock'].map(name => <Text key={name}>{name}</Text>)
  const pager = <MaintainContainerView scrollViewRef={view}>{pages}</MaintainContainerView>
  const { root } = render(pager)
  expect(screen.queryByText('Stock')).toBeNull()

  // `shown` is left out, so this event decides: an offset of one window width is rounded to page
  // 1.
  fireEvent.scroll(root, { nativeEvent: { contentOffset: { x: Dimensions.get('window').width } } })
  expect(screen.getByText('Stock')).toBeVisible()
  expect(screen.queryByText('Ledger')).toBeNull()
})
