/*
 * Tests the picker together with the input screen that it opens. Navigation is replaced by objects
 * that write to a shared list of steps, so the tests can compare the order in which screens close
 * and the choice arrives. Searching, typing a value, read-only lists and the back button are each
 * played through as a user would do it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps, ReactElement } from 'react'
import { SceneContext, type Navigation, type SceneProps } from '@/app/ui/scene/scene'
import { backListeners, pressBack } from '@/app/ui/scene/testBack'
import { testNavigation, testScene } from '@/app/ui/scene/testScene'
import { AssetInfoSingleSelect } from './AssetInfoSingleSelect'
import { choicesFor } from './choices'

// Puts the test's own back button in place of the platform's, so that pressBack can trigger the
// listeners and backListeners can show which remain.
jest.mock('@/platform/back', () => jest.requireActual('@/app/ui/scene/testBack'))

/**
 * Three of the entries are blank and must not be shown. The blanks around b are there to show that
 * a chosen text is handed over untouched.
 */
const LIST = ['A', '  ', '', null, ' b ', 'AB']

// An empty array means that no list has come yet, while null means that a search found nothing;
// the two must stay distinct.
test.each([
  ['every choice that is not blank', LIST, ' ', ['A', ' b ', 'AB']],
  ['the ones that hold the text, in any case', LIST, ' B ', [' b ', 'AB']],
  ['none', LIST, 'x', null],
  ['no list yet', undefined, '', []],
])('shows %s', (_, list, search, shown) => {
  expect(choicesFor(list, search)).toEqual(shown)
})

/** Notes what the screens do, in order. A closed screen is on top no longer. */
function follow() {
  const steps: string[] = []
  const screenNamed = (name: string) => {
    let isOpen = true
    const pop = () => {
      isOpen = false
      steps.push(`${name} closes`)
    }
    return { ...testNavigation(), pop, isFocused: () => isOpen }
  }
  // The same navigation goes in by context and by props, so a screen that closes through either
  // one is noted in the same steps.
  const show = (navigation: Navigation, draw: (scene: SceneProps) => ReactElement) =>
    render(
      <SceneContext value={{ ...testScene(), navigation }}>
        {draw({ navigation, route: { id: 'picker' } })}
      </SceneContext>,
    )
  return { steps, screenNamed, show }
}

/**
 * The given props come last, so a test can replace the list or the handler as well as add options.
 */
function open(props: Partial<ComponentProps<typeof AssetInfoSingleSelect>>) {
  const { steps, screenNamed, show } = follow()
  const navigation = screenNamed('picker')
  const onSelect = (choice: string) => steps.push(`got "${choice}"`)
  const picker = show(navigation, scene => (
    <AssetInfoSingleSelect {...scene} dataList={LIST} onSelect={onSelect} {...props} />
  ))
  return { steps, navigation, screenNamed, show, ...picker }
}

test('a search narrows the list; the choice comes unchanged, after the picker has closed', () => {
  const { steps } = open({ showSearch: true })
  fireEvent.changeText(screen.getByPlaceholderText('输入关键字'), 'x')
  expect(screen.getByText('搜索无结果')).toBeVisible()
  fireEvent.press(screen.getByText('取消'))
  fireEvent.press(screen.getByText(' b '))
  // A second press on the row must add no step, as the picker is already closed and no longer
  // focused.
  fireEvent.press(screen.getByText(' b '))
  expect(steps).toEqual(['picker closes', 'got " b "'])
})

test('a typed value closes both screens and comes without blanks', () => {
  const { steps, navigation, screenNamed, show, unmount } = open({
    showInput: true,
    inputHint: '型号',
  })
  fireEvent.press(screen.getByText('手动输入'))
  // The mocked push opens nothing, so the test takes the scene from the call and draws it itself
  // with its passProps.
  const [, scene] = navigation.push.mock.calls[0]
  // With the picker's tree gone, the texts looked up next can only be those of the input screen.
  // The steps list lives on and still notes the picker's closing.
  unmount()

  show(screenNamed('input'), props => <scene.component {...props} {...scene.passProps} />)
  // Nothing has been typed yet, so this press must neither close a screen nor hand over a value.
  fireEvent.press(screen.getByText('完成'))
  expect(steps).toEqual([])
  fireEvent.changeText(screen.getByPlaceholderText('型号'), ' x ')
  fireEvent.press(screen.getByText('完成'))
  expect(steps).toEqual(['input closes', 'picker closes', 'got "x"'])
})

test('a list that is only read does not answer', () => {
  const { steps } = open({ disableSelect: true })
  fireEvent.press(screen.getByText('A'))
  expect(steps).toEqual([])
})

test('the back button empties the search before it closes the picker', async () => {
  const { steps, unmount } = open({ showSearch: true })
  // Lets timers that are already due run inside act before the back button is used.
  await act(() => new Promise(resolve => setTimeout(resolve, 0)))
  fireEvent.changeText(screen.getByPlaceholderText('输入关键字'), 'x')
  act(() => void pressBack())
  expect(screen.getByText('A')).toBeVisible()
  expect(steps).toEqual([])
  pressBack()
  expect(steps).toEqual(['picker closes'])
  unmount()
  // A listener left behind would go on answering the back button after the picker is gone.
  expect(backListeners).toEqual([])
})
