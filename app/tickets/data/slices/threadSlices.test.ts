/*
 * Puts the log list and the message list through the same scenarios, then tests the count that
 * each keeps in its own way. A scenario asks requests and settles them by hand, so an answer can
 * come later than that of a newer request. Saving or deleting only empties the list to null, and
 * the next load fills it again.
 */
import * as logs from '@/app/tickets/data/actions/logActions'
import { testRun } from '@/app/core/testing/testRun'
import { logListSlice, msgListSlice } from './threadSlices'

const entry = (Id: number) => ({ Id, TicketId: 7, Content: `Entry ${Id}` })
const DRAFT = { TicketId: 7, Content: 'Fuse replaced' }
const NO_RIGHT = { Error: '040001307022' }

describe.each([
  {
    name: 'logs',
    open: () => testRun(logListSlice),
    load: logs.loadTicketLogs,
    save: () => logs.saveLog(DRAFT, true),
    remove: logs.deleteLog,
  },
  {
    name: 'messages',
    open: () => testRun(msgListSlice),
    load: logs.loadTicketMsgs,
    save: () => logs.saveMessage(DRAFT),
    remove: logs.deleteMessage,
  },
])('$name', ({ open, load, save, remove }) => {
  test('are loaded, and are due again after each change', () => {
    const run = open()
    const first = run.ask(load(7))
    expect(run.state()).toMatchObject({ isFetching: true, data: null })
    first.answer([entry(1)])
    expect(run.state()).toMatchObject({ isFetching: false, ticketId: 7, data: [entry(1)] })

    // Null means that the list is due, [] that it came and holds nothing. An answer of null must
    // therefore end as [], or the list would look due for ever.
    expect(run.ask(save()).answer({}).data).toBeNull()
    expect(run.ask(load(7)).answer(null).data).toEqual([])
    expect(run.ask(remove(7, 1)).answer({}).data).toBeNull()
  })

  test('of a work order left behind do not replace those of the next', () => {
    const run = open()
    const slow = run.ask(load(7))
    run.ask(load(8)).answer([])
    // The request for 7 is settled last, yet its entry must not appear under work order 8.
    expect(slow.answer([entry(1)])).toMatchObject({ ticketId: 8, data: [] })
  })

  test('stay when something fails, and a missing right is put into words', () => {
    const run = open()
    run.ask(load(7)).answer([entry(1)])
    for (const call of [load(7), save(), remove(7, 1)]) {
      expect(run.ask(call).fail(NO_RIGHT)).toBe('您没有这一项的操作权限，请联系系统管理员')
      // A code without a text of its own comes back as it was given.
      expect(run.ask(call).fail({ Error: '500' })).toEqual({ Error: '500' })
      expect(run.state()).toMatchObject({ isFetching: false, data: [entry(1)] })
    }
  })
})

test('logs that come from this phone are counted, and no earlier request replaces them', () => {
  const run = testRun(logListSlice)
  const slow = run.ask(logs.loadTicketLogs(7))
  // The copy counts as the newest answer, so the empty one to the slower request is dropped.
  run.send(logs.loadTicketLogsFromCache(7, [entry(1)]))
  slow.answer([])
  expect(run.state()).toMatchObject({ data: [entry(1)], ticketId: 7, cacheLogCount: 1 })
  expect(run.ask(logs.loadTicketLogs(7)).answer([entry(1)]).cacheLogCount).toBeNull()
})

test('messages are counted while the list is due again', () => {
  const run = testRun(msgListSlice)
  run.ask(logs.loadTicketMsgs(7)).answer([entry(1), entry(2)])
  // 2 loaded, 3 after the save, 2 after the deletion: data is null by then, so the number cannot
  // come from its length.
  expect(run.ask(logs.saveMessage(DRAFT)).answer({}).msgCount).toBe(3)
  expect(run.ask(logs.deleteMessage(7, 1)).answer({}).msgCount).toBe(2)
})
