/*
 * Checks two slices for a logbook ticket: the tree of places around its asset, and the ticket
 * itself. Requests are asked and settled by hand through testRun, which lets a case choose the
 * order in which answers arrive. What `fail` returns is compared with the expected alert, and the
 * state with what the screen should hold.
 */
import type { LogbookNode, ServiceTicket } from '@/app/offline/records/logbookRecords'
import {
  changeServiceTaskIgnore,
  serviceTicketExecute,
  serviceTicketLoadById,
  serviceTicketLoadCacheById,
  serviceTicketLoadCacheHierarchy,
  serviceTicketLoadHierarchy,
  serviceTicketTreeExpand,
  serviceTicketValidate,
} from '@/app/tickets/data/actions/serviceTicketActions'
import { serviceAssetTreeSlice, type ServiceAssetTreeState } from './serviceAssetTreeSlice'
import { serviceTicketSlice } from './serviceTicketSlice'
import { testRun } from '@/app/core/testing/testRun'

describe('the tree of places', () => {
  const node = (Id: number, ...Children: LogbookNode[]) => ({ Id, Name: `n${Id}`, Children })
  // Node 1 holds 2 and 5, node 2 holds 3 and 4, and node 6 is a second root.
  const roots = [node(1, node(2, node(3), node(4)), node(5)), node(6)]
  const loading = serviceTicketLoadHierarchy(12, 34)
  const loaded = testRun(serviceAssetTreeSlice).ask(loading).answer(roots)
  // The row is taken from the fully open tree, not from the given state, so a case can also press
  // a row that is hidden by then.
  const press = (state: ServiceAssetTreeState, Id: number) => {
    const row = loaded.data!.find(other => other.Id === Id)!
    return serviceAssetTreeSlice.reducer(state, serviceTicketTreeExpand(row))
  }
  // Writes the rows in sight as one line, with a plus after each closed one.
  const seen = ({ data }: ServiceAssetTreeState) =>
    data?.map(({ Id, rowExpand }) => (rowExpand ? `${Id}` : `${Id}+`)).join(' ')

  test('is open when it comes, and each row leads to the root', () => {
    expect(seen(loaded)).toBe('1 2 3 4 5 6')
    expect(loaded.data?.map(row => row.rowLevel)).toEqual([2, 3, 4, 4, 3, 2])
    // Index 3 is node 4, whose parent is 2 and whose grandparent is 1.
    expect(loaded.data?.[3]?.rowParent?.rowParent?.Name).toBe('n1')
  })

  test('closes and opens branch by branch, and leaves the other rows alone', () => {
    const inner = press(loaded, 2)
    expect(seen(inner)).toBe('1 2+ 5 6')
    // Rows outside the pressed branch must stay the same objects.
    expect(inner.data?.[3]).toBe(loaded.data?.[5])
    const outer = press(inner, 1)
    expect(seen(outer)).toBe('1+ 6')
    // Row 3 is hidden inside the closed node 1, so pressing it returns the very same state.
    expect(press(outer, 3)).toBe(outer)
    // Node 2 was closed before node 1, but opening node 1 restores the whole branch, with 2 open
    // as well.
    expect(seen(press(outer, 1))).toBe('1 2 3 4 5 6')
    // A row without children toggles too, though no other row goes away.
    expect(seen(press(loaded, 6))).toBe('1 2 3 4 5 6+')
  })

  test('may be empty, and comes from this phone after a failure too', () => {
    const { ask, send, state } = testRun(serviceAssetTreeSlice)
    expect(ask(loading).answer(null)).toMatchObject({ data: [], isFetching: false })
    ask(loading).fail({ Error: '050001256011' })
    expect(state()).toMatchObject({ data: null, errorMessage: '050001256011' })
    // Rows from the phone replace the error message left by the failed request.
    const held = send(serviceTicketLoadCacheHierarchy(roots))
    expect(held).toMatchObject({ data: { length: 6 }, errorMessage: null })
  })
})

// Each row gives the failure, the message kept in the state and the value handed on for the alert,
// where null means no alert. An error meant for the whole app passes through unchanged and leaves
// the screen's message empty.
test.each([
  ['a text for the screen', { Error: '050001256003' }, '抱歉，您查看的工单已被删除', null],
  ['a text for the alert', { Error: '050001251415' }, '', '工单已关闭无法接单'],
  ['a code without a text', { Error: '401' }, '401', null],
  ['what the whole app answers', { Error: '403' }, '', { Error: '403' }],
  ['a lost connection', { message: 'no connection' }, '', null],
])('a failure with %s', (_, error, errorMessage, alert) => {
  const { ask, state } = testRun(serviceTicketSlice)
  expect(ask(serviceTicketLoadById(4)).fail(error)).toEqual(alert)
  expect(state()).toMatchObject({ errorMessage, isFetching: false })
})

/**
 * Fan has no IsIgnored field, so the cases can tell an untouched task from one that was set to
 * false.
 */
const Content = { Cable: { IsIgnored: false }, Fan: {} }
const ticket: ServiceTicket = { Id: 4, Status: 1, Content }

test('a refused change leaves the ticket on the screen, and the alert says why', () => {
  const { ask, send, state } = testRun(serviceTicketSlice)
  // Shows a ticket without any request, so what follows starts from a settled state.
  send(serviceTicketLoadCacheById(ticket))
  const refusal = { Error: '050001256011' }
  expect(ask(serviceTicketExecute(4)).fail(refusal)).toBe('抱歉，当前状态不支持此操作')
  expect(state()).toMatchObject({ data: ticket, errorMessage: null, isPosting: false })
})

test('checks that cannot run leave the ticket, and the alert says why', () => {
  const { ask, send, state } = testRun(serviceTicketSlice)
  send(serviceTicketLoadCacheById(ticket))
  const validate = () => ask(serviceTicketValidate(4))
  expect(validate().fail({ Error: '050001256011' })).toBe('抱歉，当前状态不支持此操作')
  // A failure without a known code still has to say something, so the general text is expected.
  expect(validate().fail({ httpStatus: 500 })).toBe('Unknown Error')
  expect(state()).toMatchObject({ validatePosting: 2, data: ticket, errorMessage: null })
})

test('tasks are ignored in the shown ticket alone', () => {
  const changes = changeServiceTaskIgnore([
    { key: 'Cable', isIgnore: true },
    { key: 'Unknown', isIgnore: true },
  ])
  // The unknown key must not add a task, and without a shown ticket there is nothing to change.
  const { send } = testRun(serviceTicketSlice)
  expect(send(changes).data).toBeNull()
  send(serviceTicketLoadCacheById(ticket))
  expect(send(changes).data?.Content).toEqual({ Cable: { IsIgnored: true }, Fan: {} })
  // The object first passed in must stay unchanged, which proves that the reducer copies it.
  expect(Content.Cable.IsIgnored).toBe(false)
})

test('late answers do not put an earlier ticket in the place of the shown one', () => {
  const { ask, send, state } = testRun(serviceTicketSlice)
  // Both requests for ticket 4 are still open when ticket 5 is shown. Their answers must not
  // replace it, but the late answer to the execution must still end isPosting.
  const earlier = ask(serviceTicketLoadById(4))
  const started = ask(serviceTicketExecute(4))
  const shown = ask(serviceTicketLoadById(5)).answer({ Id: '5', Status: 1 }).data
  earlier.answer(ticket)
  started.answer({ ...ticket, Status: 2 })
  expect(state()).toMatchObject({ data: shown, isPosting: false })
  // The shown ticket has the text Id '5' and this answer the number 5; they count as the same
  // ticket, so its status moves to 2.
  expect(ask(serviceTicketExecute(5)).answer({ Id: 5, Status: 2 }).data?.Status).toBe(2)

  // Showing a ticket from the phone ends the waiting for the slow request, and its later failure
  // must change nothing.
  const slow = ask(serviceTicketLoadById(5))
  const held = send(serviceTicketLoadCacheById(ticket))
  expect(held).toMatchObject({ data: ticket, isFetching: false })
  slow.fail({ Error: '500' })
  expect(state()).toEqual(held)
})
