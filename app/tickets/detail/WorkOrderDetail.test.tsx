import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { TrackingService } from '@/app/core/common/TrackingService'
import { defaultFetch } from '@/app/core/net/networkClient'
import { privilege } from '@/app/core/session/privilege'
import { connect } from '@/app/core/testing/connect'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { claimOfflineWork } from '@/app/offline/offlineWork'
import * as writes from '@/app/tickets/data/actions/workOrderActions'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { ticketCache } from '@/app/offline/ticketCache'
import { WorkOrderDetail } from './WorkOrderDetail'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))
// This phone keeps nothing: all work goes to the service.
jest.mock('@/app/offline/upload/uploadQueue', () => ({
  ...jest.requireActual('@/app/offline/upload/uploadQueue'),
  keepShown: async () => {},
}))

const ORDER: ServerTicket = {
  Id: 7,
  Title: 'Round',
  Status: 2,
  Assets: [{ HierarchyId: 3 }],
  Executors: [{ UserId: 5 }],
}
const items = (comment: string) => [
  { Id: 1, Name: 'Hall', ValueType: 2, SubItems: [{ Name: 'U', Result: '1', Comment: comment }] },
]
/** As the service holds it now. */
let order: ServerTicket

beforeEach(() => {
  privilege.setPrivilegeCodes({ customer_display: ['2133', '2135', '10049'] })
  jest
    .mocked(defaultFetch)
    .mockImplementation(async ({ url }) => (url.endsWith('/logs') ? order.Logs : order))
})

async function open(fields: Partial<ServerTicket>) {
  order = { ...ORDER, ...fields }
  const onPostingCallback = jest.fn()
  const run = renderWithStore(
    props => <WorkOrderDetail {...props} ticketId="7" onPostingCallback={onPostingCallback} />,
    { user: { Id: 5 } },
  )
  await screen.findByText('Round')
  return { ...run, onPostingCallback }
}
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)))
const asked = (waiting: () => unknown[], path: string) =>
  waitFor(() => expect(waiting()).toEqual([expect.stringContaining(path)]))

test('an inspection is saved before it is handed in, over what others have entered since', async () => {
  const content = (comment: string) => [{ MainItems: items(comment) }]
  const { waiting, answer, fail, onPostingCallback } = await open({
    TicketType: 6,
    InspectionContent: content(''),
  })
  await press('inspection.unfold')
  fireEvent.changeText(await screen.findByTestId('job.reading.0.0'), '2')
  fireEvent.changeText(screen.getByTestId('inspection.summary'), 'All well')

  order = { ...order, InspectionContent: content('Loud') }
  const [item] = items('Loud')
  const saved = [{ ...item, SubItems: [{ ...item!.SubItems[0], Result: '2' }] }]
  await press('order.submit')
  await asked(waiting, 'execute/7')
  await act(async () => fail(writes.submitPatrolTicketItems(7, saved)))
  expect(screen.getByTestId('job.reading.0.0').props.value).toBe('2')
  expect(onPostingCallback).not.toHaveBeenCalled()

  await press('order.submit')
  await asked(waiting, 'execute/7')
  await act(async () => answer(writes.submitPatrolTicketItems(7, saved), {}))
  await act(async () => answer(writes.setSummary(7, 'All well'), {}))
  await asked(waiting, 'auth/7')
  order = { ...order, Status: 4, Summary: 'All well' }
  await act(async () => answer(writes.submitTicket(7), {}))
  expect(await screen.findByText('工单提交成功')).toBeVisible()
  expect(screen.getByTestId('order.close')).toBeVisible()
  expect(onPostingCallback).toHaveBeenCalledWith('finish')
})

test('what was entered does not go over an inspection that others have handed in', async () => {
  const InspectionContent = [{ MainItems: items('') }]
  const { waiting } = await open({ TicketType: 6, Summary: 'All well', InspectionContent })
  await press('inspection.unfold')
  fireEvent.changeText(await screen.findByTestId('job.reading.0.0'), '2')
  const [hall] = items('')
  const theirs = { ...hall!, SubItems: [{ Name: 'U', Result: '3' }] }
  order = { ...order, Status: 9, InspectionContent: [{ MainItems: [theirs] }] }
  await press('order.submit')
  expect(await screen.findByText(/what you had not saved/)).toBeVisible()
  expect([screen.getByTestId('job.reading.0.0').props.value, waiting()]).toEqual(['3', []])
})

test('who may only look reads an inspection, and fills in nothing', async () => {
  privilege.setPrivilegeCodes({ customer_display: [] })
  await open({ TicketType: 6, InspectionContent: [{ MainItems: items('Loud') }] })
  await press('inspection.unfold')
  expect(await screen.findByText('Loud')).toBeVisible()
  for (const field of ['job.reading.0.0', 'inspection.remark.0.0', 'inspection.summary']) {
    expect(screen.queryByTestId(field)).toBeNull()
  }
})

test('other work needs a log, and a refused step leaves the order as it is now', async () => {
  const { waiting, fail } = await open({ TicketType: 4, Logs: [] })
  await press('order.submit')
  expect(await screen.findByText('无法提交，请添加工单日志后重试')).toBeVisible()
  expect(waiting()).toEqual([])

  order = { ...order, Logs: [{ Id: 1, TicketId: 7, Content: 'Fuse replaced' }] }
  await press('order.submit')
  await asked(waiting, 'auth/7')
  order = { ...order, Title: 'Closed by others', Status: 3 }
  await act(async () => fail(writes.submitTicket(7), { Error: '050001251410' }))
  expect(await screen.findByText('Closed by others')).toBeVisible()
  expect(screen.queryByTestId('order.submit')).toBeNull()
})

test.each([4, 6, 7])('nothing but a title, of type %s', async TicketType => {
  const names = ['Assets', 'BuildingNames', 'Executors', 'ExecutorNames', 'Documents', 'Logs']
  const texts = ['Content', 'StartTime', 'CreateTime', 'Summary', 'RejectReason', 'RejectUser']
  const missing = [...names, ...texts, 'InspectionContent', 'SignFilePath']
  await open({ TicketType, Status: 9, ...Object.fromEntries(missing.map(name => [name, null])) })
  expect(screen.getByTestId('order.rejection')).toBeVisible()
  await press(TicketType === 7 ? 'order.begin' : 'order.submit')
  expect(await screen.findByText(/资产范围为空|请填写设备运行总结/)).toBeVisible()
})

test('what is seen and done is reported once', async () => {
  const report = jest.spyOn(TrackingService, 'onTrackEvent')
  const { waiting, fail, answer } = await open({ TicketType: 4, Logs: [{ Id: 1, TicketId: 7 }] })
  await act(async () => emitAppEvent('dataChanged'))
  const submit = writes.submitTicket(7)
  for (const settle of [() => fail(submit, new Error('Lost')), () => answer(submit, true)]) {
    await press('order.submit')
    await press('order.submit')
    await asked(waiting, 'auth/7')
    await act(async () => settle())
  }
  expect(report.mock.calls.map(([event]) => event)).toEqual([
    'App_ViewTicketDetail',
    'App_ViewTicketLogs',
    'App_SubmitTicket',
  ])
})

test('an inspection that waits for its user after a lost answer is not called submitted', async () => {
  connect()
  await claimOfflineWork({ userId: 5, customerId: 2 })
  await ticketCache.cacheDownloadTickets('2027-01-01', [{ ...ORDER, TicketType: 6 }])
  const { waiting } = await open({ TicketType: 6 })
  fireEvent.changeText(await screen.findByTestId('inspection.summary'), 'All well')
  const byOthers = { Process: [{ Time: '2100-01-01 08:00:00', UserName: 'wu' }] }
  order = { ...order, ...byOthers }
  jest.mocked(defaultFetch).mockRejectedValueOnce(new Error('Lost'))
  await press('order.submit')
  expect(await screen.findByText(/kept on this phone/)).toBeVisible()
  expect([screen.queryByText('工单提交成功'), waiting()]).toEqual([null, []])
})
