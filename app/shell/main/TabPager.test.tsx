import { act, render, screen } from '@testing-library/react-native'
import { createRef, useState } from 'react'
import { Text } from 'react-native'
import { TabPager, type TabPagerHandle } from './TabPager'

let built = 0

function Page({ index }: { readonly index: number }) {
  const [number] = useState(() => (built += 1))
  return <Text>{`page ${index}, built as ${number}`}</Text>
}

test('a page is built when it is first shown, and kept with its state', () => {
  const pager = createRef<TabPagerHandle>()
  const frameWith = (selected: number) => (
    <TabPager
      ref={pager}
      totalPage={3}
      initialPage={0}
      renderPage={index => (index === selected ? <Page index={index} /> : null)}
    />
  )
  render(frameWith(0))
  for (const page of [2, 0, 2]) {
    act(() => pager.current!.setPage(page))
    screen.rerender(frameWith(page))
  }
  expect(screen.getByText('page 2, built as 2')).toBeVisible()
  expect(screen.getByText('page 0, built as 1', { hidden: true })).not.toBeVisible()
  expect(built).toBe(2)
})
