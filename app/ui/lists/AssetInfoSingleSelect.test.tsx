import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { backListeners, pressBack } from '@/app/ui/scene/testBack'
import { AssetInfoSingleSelect } from './AssetInfoSingleSelect'
import { choicesFor } from './choices'

jest.mock('@/platform/back', () => jest.requireActual('@/app/ui/scene/testBack'))

const LIST = ['A', '  ', '', null, ' b ', 'AB']

test.each([
  ['every choice that is not blank', LIST, ' ', ['A', ' b ', 'AB']],
  ['the ones that hold the text, in any case', LIST, ' B ', [' b ', 'AB']],
  ['none', LIST, 'x', null],
  ['no list yet', undefined, '', []],
])('shows %s', (_, list, search, shown) => {
  expect(choicesFor(list, search)).toEqual(shown)
})

function open(props: Partial<ComponentProps<typeof AssetInfoSingleSelect>>) {
  const steps: string[] = []
  const navigation = {
    push: jest.fn(),
    pop: (count = 1) => steps.push(`pop ${count}`),
    popToTop: jest.fn(),
    canGoBack: () => true,
    reset: jest.fn(),
  }
  const picker = (
    <AssetInfoSingleSelect
      navigation={navigation}
      route={{ id: 'AssetInfoSingleSelect' }}
      dataList={LIST}
      onBack={() => navigation.pop()}
      onSelect={choice => steps.push(`got "${choice}"`)}
      {...props}
    />
  )
  return { steps, navigation, ...render(picker) }
}

test('a search narrows the list; the choice comes unchanged, after the picker has closed', () => {
  const { steps } = open({ showSearch: true })
  fireEvent.changeText(screen.getByPlaceholderText('输入关键字'), 'x')
  expect(screen.getByText('搜索无结果')).toBeVisible()
  fireEvent.press(screen.getByText('取消'))
  fireEvent.press(screen.getByText(' b '))
  expect(steps).toEqual(['pop 1', 'got " b "'])
})

test('a typed value closes both screens and comes without blanks', () => {
  const { steps, navigation, unmount } = open({ showInput: true, inputHint: '型号' })
  fireEvent.press(screen.getByText('手动输入'))
  const [, scene] = navigation.push.mock.calls[0]
  unmount()

  render(<scene.component navigation={navigation} route={{ id: scene.id }} {...scene.passProps} />)
  fireEvent.press(screen.getByText('完成'))
  expect(steps).toEqual([])
  fireEvent.changeText(screen.getByPlaceholderText('型号'), ' x ')
  fireEvent.press(screen.getByText('完成'))
  expect(steps).toEqual(['pop 2', 'got "x"'])
})

test('a list that is only read does not answer', () => {
  const { steps } = open({ disableSelect: true })
  fireEvent.press(screen.getByText('A'))
  expect(steps).toEqual([])
})

test('the back button empties the search before it closes the picker', async () => {
  const { steps, unmount } = open({ showSearch: true })
  await act(() => new Promise(resolve => setTimeout(resolve, 0)))
  fireEvent.changeText(screen.getByPlaceholderText('输入关键字'), 'x')
  act(() => void pressBack())
  expect(screen.getByText('A')).toBeVisible()
  expect(steps).toEqual([])
  pressBack()
  expect(steps).toEqual(['pop 1'])
  unmount()
  expect(backListeners).toEqual([])
})
