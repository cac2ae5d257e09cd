import { act, renderHook } from '@testing-library/react-native'
import { useAnswer, type Show } from '@/app/core/common/useAnswer'
import { secureStore } from '@/app/core/session/secureStore'
import { beginSession } from '@/app/core/session/sessionEpoch'
import { askToShow } from './askToShow'

type Names = readonly string[]

/** Of the newest question. */
let newest: {
  readonly resolve: (names: Names) => void
  readonly reject: (why: Error) => void
}
const ask = (show: Show<Names>) =>
  askToShow('names', show, () => new Promise((resolve, reject) => (newest = { resolve, reject })))
const openScreen = () => renderHook(() => useAnswer(ask)).result
const answer = (names: Names, { resolve } = newest) => act(async () => resolve(names))

beforeEach(async () => {
  beginSession()
  await secureStore.setCustomerInfo({ id: 3 })
  openScreen()
  await answer(['North'])
})

test('the last answer shows until a newer one comes, and beside a failure', async () => {
  const screen = openScreen()
  expect(screen.current).toMatchObject({ status: 'loading', data: ['North'] })
  await act(async () => newest.reject(new Error('lost')))
  expect(screen.current).toMatchObject({ status: 'failed', data: ['North'] })

  const next = openScreen()
  await answer([])
  expect(next.current).toMatchObject({ status: 'ready', data: [] })
  expect(openScreen().current.data).toEqual([])
})

test.each<[string, () => unknown]>([
  ['customer', () => secureStore.setCustomerInfo({ id: 4 })],
  ['session', beginSession],
])('another %s sees nothing of it, however late it comes', async (_, change) => {
  openScreen()
  const late = newest
  await change()
  await answer(['South'], late)
  expect(openScreen().current.data).toBeUndefined()
})

test('of very many answers the oldest is forgotten', async () => {
  const others = Array.from({ length: 500 }, (_, place) => `other ${place}`)
  await Promise.all(
    others.map(what =>
      askToShow(
        what,
        () => true,
        async () => what,
      ),
    ),
  )
  expect(openScreen().current.data).toBeUndefined()
})
