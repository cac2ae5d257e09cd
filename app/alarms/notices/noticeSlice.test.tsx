import type { ApiCallAction } from '@/app/core/common/actions'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { loadNotices, markNoticeRead } from './noticeRequests'
import { selectNotices } from './noticeSlice'

test('counts the unread notices of all pages; only the service marks one as read', () => {
  const { store, ask, ...hand } = renderWithStore(() => <></>)
  const answer = (call: ApiCallAction, response: unknown) => {
    ask(call)
    hand.answer(call, response)
  }
  const fail = (call: ApiCallAction, error?: unknown) => {
    ask(call)
    hand.fail(call, error)
  }
  const list = () => selectNotices(store.getState()).notifyList
  const unread = (id: number) => ({ id, unread: true })
  expect(list().count).toBeUndefined()

  answer(loadNotices({ pageIndex: 1 }), { Items: [unread(1), unread(2)], PageCount: 2 })
  answer(loadNotices({ pageIndex: 2 }), { Items: [unread(2), unread(3)], PageCount: 2 })
  expect(list()).toMatchObject({ count: 3, pageCount: 2 })
  fail(markNoticeRead(2))
  expect(list().count).toBe(3)
  answer(markNoticeRead(2), {})
  expect(list().count).toBe(2)

  fail(loadNotices({ pageIndex: 1 }), { Error: '040001307022' })
  expect(list()).toMatchObject({ count: 0, data: [] })
})
