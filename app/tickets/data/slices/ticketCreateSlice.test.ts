/*
 * Drives the form of a work order through its actions: attachments change one entry at a time,
 * answers thin out the executors, and filling or resetting starts from the empty form. The last
 * table checks that a failed deletion always ends in words for the user.
 */
import {
  changeTicketForm,
  deleteTicket,
  fillTicketForm,
  getUsersFromAssets,
  resetCreateTicket,
  updateTicketAttachment,
} from '@/app/tickets/data/actions/formActions'
import type { AttachmentChange } from '@/app/tickets/data/actions/formActions'
import { testRun } from '@/app/core/testing/testRun'
import { ticketCreateSlice } from './ticketCreateSlice'

test('an attachment is uploaded at the second try, and goes when it is deleted', () => {
  const { send } = testRun(ticketCreateSlice)
  const update = (change: AttachmentChange) => send(updateTicketAttachment(change)).attachments
  const entry = { key: 'k1.jpg', name: 'a.jpg', uri: 'file:///a.jpg', progress: '0%' }
  const other = { ...entry, key: 'k2.jpg' }
  // Nothing was attached yet, so deleting leaves the field undefined rather than making an empty
  // list.
  expect(update({ updateType: 'delete', data: entry })).toBeUndefined()

  update({ updateType: 'add', data: entry })
  update({ updateType: 'add', data: other })
  update({ updateType: 'progress', data: { key: 'k1.jpg', progress: '40%' } })
  expect(update({ updateType: 'error', data: entry })?.[0]).toMatchObject({ error: true })
  // Completing clears both the progress of 40% and the error of the first try; the entry beside it
  // is untouched.
  const done = { ...entry, done: true, progress: null, error: null }
  expect(update({ updateType: 'complete', data: entry })).toEqual([done, other])
  // A key that is no longer in the list changes nothing, and the entry is not added again.
  expect(update({ updateType: 'complete', data: { ...entry, key: 'gone' } })).toEqual([done, other])

  // The screen may still hold the entry as it was before the last progress.
  expect(update({ updateType: 'delete', data: entry })).toEqual([other])
})

test('the form loses executors who cannot work on its assets, by the last answer only', () => {
  const { send, ask, state } = testRun(ticketCreateSlice)
  send(changeTicketForm({ executors: [{ userId: 5 }, { userId: 6 }] }))
  const first = ask(getUsersFromAssets({ userIds: [5] }))
  const second = ask(getUsersFromAssets({ userIds: [5, 6] }))
  // The form keeps 6, although the answer has it as text, and does not gain 4, which was never
  // chosen.
  second.answer([{ userId: '6' }, { userId: 4 }])
  second.answer([{ userId: '6' }, { userId: 4 }])
  // Asked first but answered last: if it counted, only 5 would be allowed and the list would end
  // up empty.
  first.answer([{ userId: 5 }])
  expect(state().executors).toEqual([{ userId: 6 }])
})

test('nothing of the last work order is left in the next one', () => {
  const { send, state } = testRun(ticketCreateSlice)
  const empty = state()
  send(fillTicketForm({ title: 'Pump', ownerId: 'A-7', attachments: [] }))
  send(changeTicketForm({ content: 'Leaks' }))
  expect(state()).toMatchObject({ title: 'Pump', content: 'Leaks' })
  // Filling starts from the empty form, so title and content are gone; changeTicketForm above
  // merged into what was there.
  expect(send(fillTicketForm({ ticketType: 4 }))).toEqual({ ...empty, ticketType: 4 })
  expect(send(resetCreateTicket())).toEqual(empty)
})

// A bare status has no words for the user, so a general text takes its place; a reason in words is
// kept.
test.each([
  ['a bare status', { Error: '500' }, 'Could not save'],
  ['a reason in words', 'Has begun', 'Has begun'],
])('a work order that was not saved is never silent: %s', (_, error, alert) => {
  const { ask } = testRun(ticketCreateSlice)
  expect(ask(deleteTicket(7)).fail(error)).toBe(alert)
})
