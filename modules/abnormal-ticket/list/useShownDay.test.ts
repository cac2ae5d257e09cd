import { act, renderHook } from '@testing-library/react-native'
import { useShownDay } from './useShownDay'

test('a list left open overnight shows today, unless another day was chosen', () => {
  jest.useFakeTimers({ now: Date.parse('2027-01-01T22:00:00') })
  const { result } = renderHook(useShownDay)
  jest.setSystemTime(Date.parse('2027-01-02T07:00:00'))
  act(() => result.current.followToday())
  expect(result.current.day).toBe('2027-01-02')

  act(() => result.current.showDay('2026-12-31'))
  jest.setSystemTime(Date.parse('2027-01-03T07:00:00'))
  act(() => result.current.followToday())
  expect(result.current.day).toBe('2026-12-31')
})
