import {
  chooseExecutors,
  getUsersFromAssets,
  getUsersFromCustomer,
  resetCreateTicket,
  tickExecutor,
} from '@/app/tickets/data/actions/formActions'
import { testRun } from '@/app/core/testing/testRun'
import { ticketUsersSlice } from './ticketUsersSlice'

const candidates = getUsersFromAssets({ userIds: [1, 2] })

test('chosen users keep their ticks as long as they are offered', () => {
  const { send, ask, state } = testRun(ticketUsersSlice)
  const idsOf = (users: readonly { readonly userId: unknown }[]) => users.map(user => user.userId)
  send(chooseExecutors([{ userId: '2' }, { userId: 9 }, { userId: 1 }]))
  ask(candidates).answer([{ userId: 1 }, { userId: 2 }])
  expect(idsOf(state().chosen)).toEqual(['2', 1])

  expect(idsOf(send(tickExecutor({ userId: 2 })).chosen)).toEqual([1])
  expect(idsOf(send(tickExecutor({ userId: 2 })).chosen)).toEqual([1, 2])

  ask(getUsersFromCustomer(1, 2, 3)).fail({ Error: '500' })
  expect(state().candidates).toEqual([])
  expect(idsOf(state().chosen)).toEqual([1, 2])

  // The service leaves the list out where it would be empty: what comes then is no list.
  ask(candidates).answer({})
  expect(state()).toMatchObject({ candidates: [], chosen: [] })
})

test('neither a new choice nor a new work order shows the people of the last one', () => {
  const { send, ask } = testRun(ticketUsersSlice)
  const empty = { candidates: [], chosen: [] }
  for (const opening of [chooseExecutors([]), resetCreateTicket()]) {
    ask(candidates).answer([{ userId: 1 }])
    send(tickExecutor({ userId: 1 }))
    expect(send(opening)).toMatchObject(empty)
  }
})
