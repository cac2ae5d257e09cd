/*
 * Drives the reducers of two slices through asked, answered and failed requests, and checks the
 * state after each step and what a failure is restated to.
 */
import { testRun } from '@/app/core/testing/testRun'
import { loadContacts, loadTextFromImage } from '@/app/assets/data/actions/nodeActions'
import { contacts } from './contactSlice'
import { ocrData } from './ocrSlice'

const READ = '{"success":true,"ret":[{"word":"QF-102"}]}'

test('each nameplate begins without the text of the last one, and a refusal is said', () => {
  const { ask, state } = testRun(ocrData)
  ask(loadTextFromImage('photo')).answer({ Result: READ })
  expect(state()).toEqual({ data: READ, isFetching: false })

  const next = ask(loadTextFromImage('photo'))
  expect(state()).toEqual({ data: null, isFetching: true })
  expect(next.fail({ Error: '040001307022' })).toBe('您没有这一项的操作权限，请联系系统管理员')
  expect(state()).toEqual({ data: [], isFetching: false })

  // The failure table of ocrSlice has no entry for this code, so the very same object comes back,
  // and data keeps the null that asking has just set.
  const lost = { Error: '500' }
  expect(ask(loadTextFromImage('photo')).fail(lost)).toBe(lost)
  expect(state().data).toBeNull()
})

test('the administrators of a node stay while they load again', () => {
  const { ask, state } = testRun(contacts)
  ask(loadContacts(1)).answer([{ Name: '林悦' }])
  ask(loadContacts(2)).fail({ Error: '500' })
  ask(loadContacts(1))
  expect(state().data).toEqual({
    1: { isFetching: true, contacts: [{ Name: '林悦' }] },
    2: { isFetching: false },
  })
})
