/*
 * Checks the hook against answers that come late, fail or are preceded by known data. The promises
 * are settled by hand, so a test decides the order in which answers arrive. Each step runs in
 * `act`, so that the state is rendered before it is read.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useAnswer, type Show } from './useAnswer'

type Ask = () => Promise<unknown>

/** Questions that wait; the test answers them in any order. */
function questions() {
  const waiting: Record<'resolve' | 'reject', (outcome: unknown) => void>[] = []
  const ask = () => new Promise<unknown>((resolve, reject) => waiting.push({ resolve, reject }))
  return { waiting, ask }
}

test('only the newest question is answered, and a failed reload keeps what is held', async () => {
  const pump = questions()
  const fan = questions()
  const { result, rerender } = renderHook((ask: Ask) => useAnswer(ask), {
    initialProps: pump.ask,
  })
  expect(result.current.status).toBe('loading')

  rerender(fan.ask)
  await act(async () => fan.waiting[0]!.resolve('fan'))
  // The change of question has moved the counter on, so the answer to the older one no longer
  // matches its turn and is dropped.
  await act(async () => pump.waiting[0]!.resolve('pump'))
  expect(result.current).toMatchObject({ status: 'ready', data: 'fan' })

  act(() => void result.current.reload())
  expect(result.current).toMatchObject({ status: 'loading', data: 'fan' })
  await act(async () => fan.waiting[1]!.reject(new Error('lost')))
  expect(result.current).toMatchObject({ status: 'failed', data: 'fan' })

  // This reload belongs to the fan's question.
  const { reload } = result.current
  rerender(pump.ask)
  expect(result.current).toMatchObject({ status: 'loading', data: undefined })
  // It returns at once, because its question is no longer the current one. If it asked the fan
  // again, this line would wait for an answer that nobody gives.
  await act(reload)
  // Index 1, since the pump was already asked once at the first render.
  await act(async () => pump.waiting[1]!.resolve('pump'))
  expect(result.current).toMatchObject({ status: 'ready', data: 'pump' })
})

test('what is known shows while the answer is on its way, as long as somebody waits for it', async () => {
  let show: Show<string> = () => false
  let answer = (_: string) => {}
  const ask = (early: Show<string>) => {
    show = early
    return new Promise<string>(resolve => (answer = resolve))
  }
  const { result, unmount } = renderHook(() => useAnswer(ask))
  // Nothing is held yet, so the change yields undefined and the state stays as it was.
  act(() => void show(held => held && `${held}!`))
  expect(result.current).toMatchObject({ status: 'loading', data: undefined })
  act(() => void show(() => 'held', 'ready'))
  expect(result.current).toMatchObject({ status: 'ready', data: 'held' })
  await act(async () => answer('fresh'))
  expect(result.current).toMatchObject({ status: 'ready', data: 'fresh' })
  unmount()
  // Closing the screen moves the counter on, which makes the early `show` answer false.
  expect(show(() => 'late')).toBe(false)
})
