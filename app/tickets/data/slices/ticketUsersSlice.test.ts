import {
  getUsersFromAssets,
  resetCreateTicket,
  updateUserSelectInfo,
} from '@/app/tickets/data/actions/formActions'
import { testRun } from './testRun'
import { ticketUsersSlice } from './ticketUsersSlice'

const candidates = getUsersFromAssets({ userIds: [1, 2] })
const tap = updateUserSelectInfo({ type: 'select', value: { userId: 2 } })

test('rows are ticked as the chosen users are', () => {
  const { send, ask } = testRun(ticketUsersSlice)
  const chosen = [{ userId: 2 }, { userId: 9 }, { userId: 1 }]
  send(updateUserSelectInfo({ type: 'init', value: chosen }))
  const ticked = [{ userId: 1, isSelect: true }, { userId: 2, isSelect: true }]
  expect(ask(candidates).answer([{ userId: 1 }, { userId: 2 }])).toMatchObject({
    data: [ticked],
    selectUsers: [{ userId: 2 }, { userId: 1 }],
  })

  expect(send(tap).data).toEqual([[ticked[0], { userId: 2, isSelect: false }]])
  expect(send(tap)).toMatchObject({ data: [ticked], selectUsers: [{ userId: 1 }, { userId: 2 }] })
  expect(send(resetCreateTicket())).toMatchObject({ data: null, selectUsers: [] })
})

test('nobody to offer is no section, and a failure an empty one', () => {
  const { ask, send, state } = testRun(ticketUsersSlice)
  // The service leaves the list out where it would be empty: what comes then is no list.
  for (const nobody of [[], {}, { code: '0', message: 'ok', data: null }]) {
    send(updateUserSelectInfo({ type: 'init', value: [{ userId: 2 }] }))
    const left = { data: [], isFetching: false, selectUsers: [] }
    expect(ask(candidates).answer(nobody)).toMatchObject(left)
  }
  ask(candidates).fail({ Error: '500' })
  expect(state()).toMatchObject({ data: [[]], isFetching: false })
})
