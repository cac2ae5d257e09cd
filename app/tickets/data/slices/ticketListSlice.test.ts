/*
 * Drives the slice through whole requests: each test asks, answers or fails actions on a `testRun`
 * and then looks at the state or the alert. `open` is the usual start, a list on a fixed day whose
 * first page has already been answered. The offline cache is mocked, so downloads are checked by
 * the arguments the cache receives. Request order matters in the paging tests, because a late
 * answer is judged by when its request was asked.
 */
import * as lists from '@/app/tickets/data/actions/dayListActions'
import { deleteTicket } from '@/app/tickets/data/actions/formActions'
import { deleteLog } from '@/app/tickets/data/actions/logActions'
import type { ListBucket } from '@/app/tickets/data/actions/dayListActions'
import { serviceTicketLoad } from '@/app/tickets/data/actions/serviceTicketActions'
import * as orders from '@/app/tickets/data/actions/workOrderActions'
import { storeEpoch } from '@/app/offline/offlineWork'
import { ticketCache } from '@/app/offline/ticketCache'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { toast } from '@/app/ui/dialogs/toast'
import { testRun } from '@/app/core/testing/testRun'
import { ticketsSlice } from './ticketListSlice'

// Both cache writes succeed by default; a test that needs a failure overrides a single call.
jest.mock('@/app/offline/ticketCache', () => ({
  ticketCache: {
    cacheDownloadTickets: jest.fn(async () => true),
    cacheDownloadServiceTickets: jest.fn(async () => true),
  },
}))

/**
 * Read once at load; the download tests expect the cache to receive this same value along with the
 * tickets.
 */
const BEGAN = storeEpoch()
const DAY = '2024-03-05'
const ticket = (Id: number, Status = 1, fields: Partial<ServerTicket> = {}): ServerTicket => ({
  Id,
  Status,
  ...fields,
})
/**
 * Each id equals its status, so there is one ticket for each numbered work order section. Status 9
 * has no section among the logbook tickets and drops out there.
 */
const EVERY_STATUS = [1, 2, 3, 4, 5, 9].map(status => ticket(status, status))
/**
 * Its status is 1, yet `IsDJD` outranks the status: it must land in 待接单 and not add to 未开始.
 */
const WAITING = ticket(7, 1, { IsDJD: true })

/** The lists on one day, with the first page of one of them. */
function open(Items: readonly ServerTicket[] = [], name: ListBucket = 'todayData') {
  const run = testRun(ticketsSlice)
  run.send(lists.changeSearchDate({ typeTicketTask: name, searchDate: DAY }))
  // The filter is read when the page is asked for, so the request fits the list as it stands then.
  // The request is returned unanswered, which lets a test answer it late, twice or not at all.
  const page = (CurrentPage: number, SearchDate = DAY) => {
    const body = { ...run.state()[name].filter, CurrentPage, SearchDate }
    return run.ask(
      name === 'service' ? serviceTicketLoad(body, name) : lists.loadTickets(body, name),
    )
  }
  // Work orders and logbook tickets name their totals differently. Giving both pairs with
  // different numbers shows which pair each list reads.
  page(1).answer({ Items, PageCount: 3, TotalItemsCount: 50, TotalPages: 4, TotalItems: 70 })
  const shown = () => run.state()[name].data?.map(({ Id }) => Id)
  // Each entry is the title, the count in the header and the number of rows on show. The last two
  // differ when a section is folded: 2 and 0, for instance.
  const sections = () => {
    const { sectionData, allDatas } = run.state()[name]
    return sectionData?.map(({ title, count }, index) => [title, count, allDatas?.[index]?.length])
  }
  return { ...run, page, shown, sections }
}

// The logbook trace has no `reject`: status 4 is 已驳回 there, and that section has no counter. Its
// 已提交 is status 3, not 4.
test.each<[ListBucket, string[], object]>([
  [
    'todayData',
    ['待接单', '待派工', '未开始', '执行中', '已提交', '已驳回', '已关闭'],
    { pending: 1, doing: 1, submitted: 1, reject: 1, finish: 1 },
  ],
  [
    'service',
    ['未开始', '执行中', '已提交', '已驳回', '已关闭'],
    { pending: 1, doing: 1, submitted: 1, finish: 1 },
  ],
])('%s shows its tickets by status', (name, titles, trace) => {
  const { state, sections } = open([...EVERY_STATUS, WAITING], name)
  expect(sections()).toEqual(titles.map(title => [title, 1, 1]))
  // These are `TotalPages` and `TotalItems` for the logbook, `PageCount` and `TotalItemsCount` for
  // work orders.
  const [pageCount, totalCount] = name === 'service' ? [4, 70] : [3, 50]
  expect(state()[name]).toMatchObject({ trace, pageCount, totalCount, isFetching: false })
})

test('pages join up, however often and late they are answered', () => {
  const { page, shown } = open([ticket(1), ticket(2)])
  const first = page(1)
  first.answer({ Items: [ticket(1), ticket(2)] })
  const second = page(2)
  second.answer({ Items: [ticket(3), ticket(4)] })
  // The same request answers again, so page 2 changes from 3, 4 to 4, 5 and ticket 3 goes, while
  // page 1 keeps its rows.
  second.answer({ Items: [ticket(4), ticket(5)] })
  expect(shown()).toEqual([1, 2, 4, 5])
  // A repeat of the request that began the list replaces just page 1; a new request for page 1
  // would have dropped 4 and 5.
  first.answer({ Items: [ticket(0), ticket(1)] })
  expect(shown()).toEqual([0, 1, 4, 5])

  // The new first page starts the list over. After that, `second` is older than the list and is
  // ignored, and the last answer belongs to a day that isn't on show.
  page(1).answer({ Items: [ticket(9)] })
  second.answer({ Items: [ticket(4)] })
  page(1, '2024-03-04').answer({ Items: [ticket(6)] })
  expect(shown()).toEqual([9])
})

test('an inspection is read from its text, and a broken text stops nothing', () => {
  const { state } = open([
    ticket(1, 1, { TicketType: 6, Content: '[{"MainItems":[]}]' }),
    ticket(2, 1, { TicketType: 6, Content: '[{' }),
  ])
  const [inspection, broken] = state().todayData.data!
  expect(inspection).toMatchObject({ InspectionContent: [{ MainItems: [] }], isFutureTask: false })
  // The broken text stays as it was and the ticket is still listed, only without parsed content.
  expect(broken).toEqual(ticket(2, 1, { TicketType: 6, Content: '[{', isFutureTask: false }))
})

test('a refused work order leaves, and what is folded stays folded', () => {
  const run = open([WAITING, { ...WAITING, Id: 8 }, ticket(1), ticket(2)])
  // The index counts the sections on show at that moment, not the lines of the section table.
  const fold = (index: number, isFold: boolean) =>
    run.send(lists.foldTickets({ type: 'todayData', index, isFold }))
  const refuse = (id: number) => run.ask(orders.rejectTicket(String(id))).answer(true)

  fold(1, true)
  // Ticket 8 still waits, so 待接单 stays with a count of 1, and the folded section keeps its count
  // of 2 with no rows on show.
  refuse(7)
  expect(run.sections()).toEqual([
    ['待接单', 1, 1],
    ['未开始', 2, 0],
  ])
  // Ticket 1 isn't awaiting acceptance, so refusing it changes nothing. Refusing 8 empties 待接单;
  // 未开始 moves from index 1 to 0 and is still folded, since folds are matched by title.
  refuse(1)
  refuse(8)
  expect(run.sections()).toEqual([['未开始', 2, 0]])
  expect(run.shown()).toEqual([1, 2])
  // No section has index 5, so this must leave the state alone.
  fold(5, true)
  fold(0, false)
  expect(run.sections()).toEqual([['未开始', 2, 2]])
})

test('a work order that was begun, closed or deleted changes its list', () => {
  const run = open([ticket(1), ticket(2), ticket(3)])
  const ActualStartTime = '2024-03-05 08:00:00'
  run.ask(orders.execute({ TicketId: 1 })).answer({ Id: 1, Status: 2, ActualStartTime, Logs: [] })
  run.ask(orders.finish(2, 'done')).answer({ Status: 3, ActualEndTime: '2024-03-05 09:00:00' })
  // The id is text here and a number in the list; they must match all the same. Deleting the
  // unknown 99 removes nothing.
  run.ask(deleteTicket('3')).answer(true)
  run.ask(deleteTicket(99)).answer(true)
  expect(run.sections()).toEqual([
    ['执行中', 1, 1],
    ['已关闭', 1, 1],
  ])
  // The answer's `Logs` must not reach the ticket: only the status and the time are taken over.
  expect(run.state().todayData.data![0]).toEqual(
    ticket(1, 2, { ActualStartTime, isFutureTask: false }),
  )
})

test('the logbook tickets follow the work orders to another day, and back', () => {
  const { send, state } = testRun(ticketsSlice)
  // Moves the filter on a page first, so that the return to page 1 on a change of day can be seen.
  send(lists.nextPage({ typeTicketTask: 'todayData' }))
  send(lists.changeSearchDate({ typeTicketTask: 'todayData', searchDate: DAY }))
  const onDay = { CurrentPage: 1, SearchDate: DAY, StartTime: DAY, EndTime: DAY }
  expect(state().service.filter).toMatchObject(onDay)
  send(lists.changeSearchDate({ typeTicketTask: 'service', searchDate: '2024-03-06' }))
  expect(state().todayData.filter).toMatchObject({ TicketTaskType: 1, SearchDate: '2024-03-06' })

  // A change of partner brings back exactly the state of a fresh run.
  expect(send({ type: 'CHANGE_PARTNER_SUCCESS' })).toEqual(testRun(ticketsSlice).state())
})

const NO_RIGHT = { Error: '040001307022' }
const NO_RIGHT_TEXT = '您没有这一项的操作权限，请联系系统管理员'

// A code that the table lacks, as in the last row, passes on as the raw error.
test.each([
  ['050001251405', '工单已经开始执行，请刷新查看'],
  ['050001251409', '您不是该工单的执行人，请联系系统管理员'],
  [NO_RIGHT.Error, NO_RIGHT_TEXT],
  ['050001259999', { Error: '050001259999' }],
])('the alert for %s', (Error, alert) => {
  const { ask, state } = testRun(ticketsSlice)
  const download = lists.downloadTickets({ SearchDate: DAY }, 'todayData', false)
  // The download comes last, and its failure is what leaves `downloadPosting` at 2.
  const calls = [orders.execute({ TicketId: 1 }), orders.finish(1, ''), deleteLog(1, 2), download]
  for (const call of calls) expect(ask(call).fail({ Error })).toEqual(alert)
  expect(state().downloadPosting).toBe(2)
})

// A network failure on page 2 only ends the fetching, and the rows stay. A missing right empties
// the list and gives an empty alert, because the text goes to `errMsg`.
test('a list that the user may not see says so, and any other failure leaves it', () => {
  const { page, shown, state } = open([ticket(1)])
  page(2).fail(new Error('Network request failed'))
  expect([shown(), state().todayData.isFetching, state().errMsg]).toEqual([[1], false, null])
  expect(page(1).fail(NO_RIGHT)).toBe('')
  expect(state().errMsg).toBe(NO_RIGHT_TEXT)
  expect(state().todayData).toMatchObject({ data: null, allDatas: [], isFetching: false })
})

test('days are counted once', () => {
  const { send, state } = open([ticket(1)])
  const count = lists.loadTicketCount({ BeginDate: '2024-03-01T00:00:00', EndDate: '2024-03-31' })
  // Two times on 1 March make one day, and 5 March is already held from the page that `open`
  // loaded. Held days come first, hence the order of the expected list.
  const days = ['2024-03-01T00:00:00', '2024-03-01T10:00:00', '2024-03-05T00:00:00']
  send({ ...count, type: count.types[1], response: days.map(Date => ({ Date })) })
  expect(state()).toMatchObject({
    ticketCount: [DAY, '2024-03-01'],
    beginDate: '2024-03-01',
    endDate: '2024-03-31',
    ticketCountFetching: false,
  })
  send(lists.loadCacheTicketCount([DAY, DAY]))
  expect(state().offlineTicketCount).toEqual([DAY])
})

describe('a download', () => {
  const download = (isService: boolean) =>
    lists.downloadTickets({ SearchDate: DAY }, 'todayData', isService)
  const picture = (PictureId: string) => ({ PictureId })

  test('of work orders is stored, and lists their pictures and documents', () => {
    const { ask, send, state } = testRun(ticketsSlice)
    const plan = { DocumentName: 'plan.pdf' }
    // Only the first entry of `InspectionContent` is searched for pictures, and items without
    // `SubItems` or `Pictures` must not stop the search. Picture "a" is expected twice, because
    // the inspection's and the log's are fetched with different marks.
    const full = ticket(1, 1, {
      InspectionContent: [
        { MainItems: [{ SubItems: [{ Pictures: [picture('a')] }, {}] }, {}] },
        { MainItems: [{ SubItems: [{ Pictures: [picture('not this')] }] }] },
      ],
      Logs: [{ Id: 5, TicketId: 1, Pictures: [picture('b'), picture('a')] }],
      SignFilePath: 'c',
      ChiefOperatorSignFilePath: 'not this',
      Documents: [plan],
    })
    ask(download(false)).answer({ Items: [full, ticket(2)] })
    expect(ticketCache.cacheDownloadTickets).toHaveBeenLastCalledWith(DAY, [full, ticket(2)], BEGAN)
    const toFetch = {
      needDownloadImages: [
        { pid: 'a' },
        { pid: 'b', isLogImage: true },
        { pid: 'a', isLogImage: true },
        { pid: 'c', isSign: true },
      ],
      needDownloadDocs: [plan],
    }
    expect(state()).toMatchObject({ ...toFetch, downloadPosting: 4, nCurrCacheTicketsCount: 2 })

    send(lists.downloadTicketImages())
    expect(state().downloadPosting).toBe(0)
    // An answer without `Items` counts as an empty day: an empty list is stored and the count
    // falls to 0, but the lists of what to fetch stay as they were.
    ask(download(false)).answer({})
    expect(ticketCache.cacheDownloadTickets).toHaveBeenLastCalledWith(DAY, [], BEGAN)
    expect(state()).toMatchObject({ ...toFetch, downloadPosting: 0, nCurrCacheTicketsCount: 0 })
  })

  test('of logbook tickets takes their places along', () => {
    const { ask, state } = testRun(ticketsSlice)
    // `Value` may be an object with named places or a plain array; both are read. Null `Images`,
    // an empty id and a missing photo add nothing to the list.
    const pictures = (Value: object) => ({ Images: { Value } })
    const TicketInfo = {
      Id: 3,
      ReportId: 30,
      ExecuteUsers: [
        { Id: 1, Photo: 'face' },
        { Id: 2, Photo: null },
      ],
      Content: {
        Settings: { ItemInfo: { LowVoltageConstantValueInfo: pictures({ left: 'e', right: '' }) } },
        Cables: { ItemInfo: { InspectionInfoList: [pictures(['d']), { Images: null }] } },
        Untouched: {},
      },
    }
    const HierarchyList = [{ Id: 8 }]
    ask(download(true)).answer([{ TicketInfo, HierarchyList }])
    expect(ticketCache.cacheDownloadServiceTickets).toHaveBeenCalledWith(
      DAY,
      [{ ...TicketInfo, HierarchyList }],
      BEGAN,
    )
    expect(state().needDownloadImages).toEqual([{ pid: 'face' }, { pid: 'e' }, { pid: 'd' }])
  })
  test('that the phone could not keep says so', async () => {
    const warned = jest.spyOn(toast, 'showError').mockImplementation(() => {})
    jest.mocked(ticketCache.cacheDownloadTickets).mockResolvedValueOnce(false)
    testRun(ticketsSlice)
      .ask(download(false))
      .answer({ Items: [ticket(1)] })
    // The warning follows the cache's promise, so the test gives way once before it looks.
    await Promise.resolve()
    expect(warned.mock.lastCall![0]).toContain(DAY)
  })
})
