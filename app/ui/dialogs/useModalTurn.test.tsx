import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { DialogFrame } from './DialogFrame'
import { modalHasLeft } from './useModalTurn'

jest.mock('@/platform/modals', () => ({ opensOneModalOnly: true }))
jest.useFakeTimers()

const dialogs = (...open: readonly string[]) => (
  <>
    {['sheet', 'dialog'].map(name => (
      <DialogFrame key={name} visible={open.includes(name)}>
        <Text>{name}</Text>
      </DialogFrame>
    ))}
  </>
)
const shown = () => ['sheet', 'dialog'].filter(name => screen.queryByText(name))
const waitUntilLeft = () => act(() => jest.advanceTimersByTime(1000))
beforeEach(() => void waitUntilLeft())

test('where a phone opens one modal only, the next waits until it has left', () => {
  render(dialogs('sheet'))
  expect(shown()).toEqual(['sheet'])

  screen.rerender(dialogs('dialog'))
  expect(shown()).toEqual([])
  waitUntilLeft()
  expect(shown()).toEqual(['dialog'])

  screen.rerender(dialogs())
  screen.rerender(dialogs('dialog'))
  expect(shown()).toEqual([])
  waitUntilLeft()
  expect(shown()).toEqual(['dialog'])
})

test('one that gave up waiting holds up nobody', () => {
  render(dialogs('dialog'))
  screen.rerender(dialogs('dialog', 'sheet'))
  expect(shown()).toEqual(['dialog'])
  screen.rerender(dialogs('dialog'))
  screen.rerender(dialogs())
  waitUntilLeft()
  screen.rerender(dialogs('sheet'))
  expect(shown()).toEqual(['sheet'])
})

test('the camera waits until a modal has left, and for none that stays', async () => {
  const open = jest.fn()
  render(dialogs('sheet'))
  await modalHasLeft().then(open)
  expect(open).toHaveBeenCalledTimes(1)

  screen.rerender(dialogs())
  const waiting = modalHasLeft().then(open)
  await Promise.resolve()
  expect(open).toHaveBeenCalledTimes(1)
  waitUntilLeft()
  await waiting
  expect(open).toHaveBeenCalledTimes(2)
})
