import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'
import { getBaseUri, setImageHost } from '@/app/core/common/hosts'
import { systemAlert } from '@/platform/alerts'
import { writeText } from '@/platform/files'
import { keptDraft } from './keptDrafts'
import { useKeptDraft } from './useKeptDraft'

jest.mock('@/platform/alerts', () => ({ systemAlert: jest.fn() }))

type Readings = { readonly oil: number }

const open = (userId: number) => {
  const store = createStore(() => ({ user: { user: { Id: userId } } }))
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  return renderHook(() => useKeptDraft<Readings>('inspection 15'), { wrapper })
}

test('entries outlive the app, for their own user, until they are given up', async () => {
  const first = open(7)
  await waitFor(() => expect(first.result.current.isRead).toBe(true))
  for (const oil of [4, 41, 412]) act(() => first.result.current.keep({ oil }))
  first.unmount()

  const again = open(7)
  await waitFor(() => expect(again.result.current.draft).toEqual({ oil: 412 }))
  const other = open(8)
  await waitFor(() => expect(other.result.current.isRead).toBe(true))
  expect(other.result.current.draft).toBeUndefined()

  // The same number names another user at another server.
  const host = getBaseUri()
  setImageHost('https://other.example/cloud')
  const elsewhere = open(7)
  await waitFor(() => expect(elsewhere.result.current.isRead).toBe(true))
  expect(elsewhere.result.current.draft).toBeUndefined()
  act(() => elsewhere.result.current.keep({ oil: 5 }))
  setImageHost(host)

  act(() => again.result.current.forget())
  again.unmount()
  const last = open(7)
  await waitFor(() => expect(last.result.current.isRead).toBe(true))
  expect(last.result.current.draft).toBeUndefined()
})

test('two screens of the same draft never differ', async () => {
  const [below, above] = [open(9), open(9)]
  await waitFor(() => expect(above.result.current.isRead).toBe(true))
  act(() => above.result.current.keep({ oil: 5 }))
  expect(below.result.current.draft).toEqual({ oil: 5 })
  act(() => above.result.current.forget())
  expect(below.result.current).toMatchObject({ isRead: true, draft: undefined })
})

test('what is given up goes from all screens, but what was begun on the one below stays', async () => {
  const openBoth = async (userId: number) => {
    const [below, above] = [open(userId), open(userId)]
    await waitFor(() => expect(above.result.current.isRead).toBe(true))
    return { below, above }
  }
  const { below, above } = await openBoth(12)
  act(() => above.result.current.keep({ oil: 5 }))
  act(() => above.result.current.giveUp())
  expect(below.result.current.draft).toBeUndefined()

  // A signature reaches the page below only now that the other one is open.
  act(() => below.result.current.keep({ oil: 6 }))
  act(() => above.result.current.giveUp())
  expect(below.result.current.draft).toEqual({ oil: 6 })

  // An earlier run of the app has left a draft.
  await keptDraft<Readings>('13', 'inspection 15').keep({ oil: 7 })
  const next = await openBoth(13)
  act(() => next.above.result.current.giveUp())
  expect(next.below.result.current.draft).toEqual({ oil: 7 })
  next.above.unmount()
  act(() => next.below.result.current.giveUp())
  expect(next.below.result.current.draft).toBeUndefined()
})

test('a save that outlasts its screen can give its words back, but not over newer ones', async () => {
  const openRead = async () => {
    const { result, unmount } = open(10)
    await waitFor(() => expect(result.current.isRead).toBe(true))
    return { result, unmount }
  }
  const first = await openRead()
  first.unmount()
  act(() => first.result.current.keep({ oil: 4 }))
  const next = await openRead()
  expect(next.result.current.draft).toEqual({ oil: 4 })

  act(() => next.result.current.keep({ oil: 5 }))
  act(() => first.result.current.keep({ oil: 4 }))
  expect(next.result.current.draft).toEqual({ oil: 5 })
  act(() => first.result.current.forget())
  expect(next.result.current.draft).toEqual({ oil: 5 })

  // What it has saved itself is not unsaved on the screen below.
  const above = await openRead()
  act(() => above.result.current.keep({ oil: 6 }))
  above.unmount()
  act(() => above.result.current.forget())
  expect(next.result.current.draft).toBeUndefined()
})

test('whoever goes on entering on a full phone is told once that it keeps nothing', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const { result } = open(11)
  await waitFor(() => expect(result.current.isRead).toBe(true))
  for (const oil of [4, 41]) {
    jest.mocked(writeText).mockRejectedValueOnce(new Error('No space left on device'))
    act(() => result.current.keep({ oil }))
    await act(result.current.untilStored)
  }
  expect(result.current.draft).toEqual({ oil: 41 })
  expect(systemAlert).toHaveBeenCalledTimes(1)
})
