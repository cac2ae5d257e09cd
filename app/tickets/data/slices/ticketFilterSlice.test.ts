import * as filter from '@/app/tickets/data/actions/filterActions'
import type { FilterForm } from '@/app/tickets/data/actions/filterActions'
import { serviceTicketFilterLoad } from '@/app/tickets/data/actions/serviceTicketActions'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { testRun } from '@/app/core/testing/testRun'
import { ticketFilterSlice } from './ticketFilterSlice'

const ticket = (Id: number, Status: number, IsDJD = false): ServerTicket => ({ Id, Status, IsDJD })

test.each<[string, boolean, Partial<FilterForm>, object]>([
  ['nothing chosen', false, {}, { IsDJD: true, TicketStatus: [1, 2, 3, 4], TicketTypes: [] }],
  ['only unaccepted ones', false, { ticketStatus: [0] }, { IsDJD: true, TicketStatus: [] }],
  ['two in their order', false, { ticketStatus: [4, 1] }, { IsDJD: false, TicketStatus: [9, 1] }],
  [
    'all the rest',
    false,
    { ticketStatus: [5, 0, 3, 2], ticketTypes: [2, 0, 1] },
    { IsDJD: true, TicketStatus: [3, 4, 2], TicketTypes: [4, 6, 1] },
  ],
  [
    'the other values',
    false,
    { ticketStrId: ' W-7 ', ticketStartTime: '2024-03-05', selectBuilds: [13] },
    { TicketId: 'W-7', StartTime: '2024-03-05', Hierarchies: [13] },
  ],
  [
    'logbook tickets',
    true,
    { ticketStatus: [4, 0], selectBuilds: [5] },
    { name: '', status: [5, 1], customerIds: [5] },
  ],
])('what is asked for: %s', (_, isService, form, params) => {
  const { send, state } = testRun(ticketFilterSlice)
  send(filter.setTicketFilterType(isService))
  send(filter.filterChanged(form))
  send(filter.filterReadyToSearch())
  expect(state().reqParams).toMatchObject(params)

  send(filter.resetFilterData())
  expect(state().selectDatas).toEqual(testRun(ticketFilterSlice).state().selectDatas)
})

/** The results, with ways to ask for a page and to read the sections. */
function openResults(isService = false) {
  const run = testRun(ticketFilterSlice)
  run.send(filter.setTicketFilterType(isService))
  const ask = (CurrentPage: number) =>
    run.ask(
      isService
        ? serviceTicketFilterLoad({ CurrentPage }, 'service')
        : filter.loadTicketFilterResult({ CurrentPage }),
    )
  const sections = () => {
    const { sectionData, allDatas } = run.state()
    return sectionData?.map(({ title, count }, index) => [title, count, allDatas?.[index]?.length])
  }
  return { ...run, ask, sections }
}

test('folded sections stay folded when the next page comes', () => {
  const { ask, send, sections, state } = openResults()
  ask(1).answer({ Items: [ticket(1, 9), ticket(2, 3), ticket(3, 2, true)], PageCount: 2 })
  expect(sections()).toEqual([
    ['待接单', 1, 1],
    ['已驳回', 1, 1],
    ['已关闭', 1, 1],
  ])
  send(filter.folderTicketFilter({ index: 0, isFold: true }))
  send(filter.folderTicketFilter({ index: 2, isFold: true }))
  ask(2).answer({ Items: [ticket(4, 3), ticket(5, 1, true)], PageCount: 2 })
  expect(sections()).toEqual([
    ['待接单', 2, 0],
    ['已驳回', 1, 1],
    ['已关闭', 2, 0],
  ])
  expect(state()).toMatchObject({ pageCount: 2, isFilterFetching: false })
})

test('a later page that fails leaves the rows, and can be asked for again', () => {
  const { ask, sections, state } = openResults()
  ask(1).answer({ Items: [ticket(1, 1)], PageCount: 3 })
  ask(2).fail({ Error: '500' })
  expect(state()).toMatchObject({ page: 1, failedPage: 2, isFilterFetching: false })
  const again = ask(2)
  expect(state()).toMatchObject({ page: 2, failedPage: undefined })
  // First from memory, then from the service.
  again.answer({ Items: [ticket(2, 1), ticket(3, 1)], PageCount: 3 })
  again.answer({ Items: [ticket(2, 1)], PageCount: 3 })
  expect(sections()).toEqual([['未开始', 2, 2]])
})

test('logbook tickets have statuses of their own', () => {
  const { ask, sections, state } = openResults(true)
  const Items = [1, 2, 3, 4, 5, 9].map(status => ticket(status, status))
  ask(1).answer({ Items: [...Items, ticket(7, 2, true)], TotalPages: 4 })
  const titles = ['未开始', '执行中', '已提交', '已驳回', '关闭']
  expect(sections()).toEqual(titles.map(title => [title, 1, 1]))
  expect(state().pageCount).toBe(4)
})

test('neither an answer nor a failure of an earlier search touches the results', () => {
  const { ask, sections, state } = openResults()
  const earlier = ask(1)
  const failing = ask(1)
  const last = ask(1)
  last.answer({ Items: [ticket(1, 1)] })
  earlier.answer({ Items: [ticket(2, 2)] })
  failing.fail({ Error: '500' })
  expect(sections()).toEqual([['未开始', 1, 1]])
  expect(last.fail({ Error: '500' })).toEqual({ Error: '500' })
  expect(ask(1).fail({ Error: '040001307022' })).toBeNull()
  expect(state()).toMatchObject({ data: [], allDatas: [], sectionData: [] })
})

test('the buildings to choose from stand under letters', () => {
  const { ask, state } = testRun(ticketFilterSlice)
  const Items = [
    { Id: 1, Name: '上海塔', City: 'x' },
    { Id: 2, Name: '1号楼' },
  ]
  ask(filter.loadTicketBuildings()).answer(Items)
  expect(state()).toMatchObject({
    buildingsData: [
      { Name: '#', Children: [{ Id: 2, Name: '1号楼' }] },
      { Name: 'S', Children: [{ Id: 1, Name: '上海塔' }] },
    ],
  })
  ask(filter.loadTicketBuildings()).fail({ Error: '500' })
  expect(state().buildingsData).toHaveLength(2)
})
