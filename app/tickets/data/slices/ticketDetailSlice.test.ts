/*
 * Takes one open work order through loading, executing, inspecting, signing and closing, and reads
 * the state after each step. Requests are settled by hand, so an answer can come after a later
 * edit, or when another work order is already shown. Two outcomes of a failure are told apart: the
 * errorMessage in the state, and the alert that fail returns. Typed text, pictures and signatures
 * have to survive the records that arrive meanwhile.
 */
import type { ApiCallAction } from '@/app/core/common/actions'
import { TrackingService } from '@/app/core/common/TrackingService'
import { deleteTicket } from '@/app/tickets/data/actions/formActions'
import { saveLog } from '@/app/tickets/data/actions/logActions'
import type { RemarkChange } from '@/app/tickets/data/actions/workOrderActions'
import * as orders from '@/app/tickets/data/actions/workOrderActions'
import type { ServerTicket } from '@/app/tickets/data/ticketRecords'
import { testRun } from '@/app/core/testing/testRun'
import { ticketDetailSlice } from './ticketDetailSlice'

/**
 * The tests address this record by index: MainItems[0] has two SubItems, MainItems[1] has none.
 * Its single discussion is what makes msgCount 1 later on. Many tests compare the state with this
 * same object, so a reducer that wrote into it would spoil the tests that follow.
 */
const TICKET: ServerTicket = {
  Id: 7,
  TicketNum: 'W-7',
  Status: 1,
  TicketType: 6,
  StartTime: '2024-03-02 08:00:00',
  BuildingNames: ['North', 'South'],
  CustomerId: 12,
  CustomerName: 'Mill',
  Discusses: [{ Id: 1, TicketId: 7 }],
  InspectionContent: [{ MainItems: [{ SubItems: [{ Comment: '' }, {}] }, {}] }],
}
const NETWORK = new Error('Network request failed')
const NO_RIGHT = '您没有这一项的操作权限，请联系系统管理员'

function show(ticket = TICKET) {
  const run = testRun(ticketDetailSlice)
  run.ask(orders.loadTicketById(ticket.Id)).answer(ticket)
  return run
}

// Each row gives the call, the code it fails with, the errorMessage expected in the state and the
// alert expected from fail. A null alert means that the state alone tells the user; a code without
// a text is shown as the code itself.
test.each<[string, ApiCallAction, unknown, string, unknown]>([
  ['a deleted one', orders.loadTicketById(7), '050001251500', '抱歉，您查看的工单已被删除', null],
  ['no right to submit', orders.submitTicket(7), '040001307022', NO_RIGHT, null],
  ['taken already', orders.acceptTicket(7), '050001251413', '', '用户已接单，无法重复接单'],
  ['a code without a text', orders.finish(7, ''), '050001259999', '050001259999', null],
  ['an account that changed', orders.loadTicketById(7), '403', '', { Error: '403' }],
])('%s', (_, call, Error, errorMessage, alert) => {
  const run = show()
  expect(run.ask(call).fail({ Error })).toEqual(alert)
  expect(run.state()).toMatchObject({ errorMessage, isFetching: false, data: TICKET })
})

// A failed deletion goes another way than the calls above: errorMessage stays null, and even the
// missing right, which otherwise lands in the state, comes as an alert.
test.each([
  ['040001307022', NO_RIGHT],
  ['050001251402', '抱歉，不能删除有关联维护任务的工单'],
  ['050001259999', { Error: '050001259999' }],
])('a work order that was not deleted (%s) stays, and the alert says why', (Error, alert) => {
  const run = show()
  expect(run.ask(deleteTicket(7)).fail({ Error })).toEqual(alert)
  expect(run.state()).toMatchObject({ errorMessage: null, data: TICKET })
})

test.each([NETWORK, '', '工单已经开始执行，请刷新查看'])(
  'a failure without a code, or told by the list already, is left to the alert: %s',
  error => {
    const run = show()
    // Compared with toBe: the error is handed on as it is, not wrapped or reworded.
    expect(run.ask(orders.execute({ TicketId: 7 })).fail(error)).toBe(error)
    expect(run.state().errorMessage).toBe('')
  },
)

test('a work order is loaded, executed, logged and submitted', () => {
  const track = jest.spyOn(TrackingService, 'onTrackEvent')
  const run = testRun(ticketDetailSlice)
  const load = run.ask(orders.loadTicketById('7'))
  // ticketFirstId keeps the Id as it was asked for, here as text; ticketId below comes with the
  // record and is a number.
  expect(run.state()).toMatchObject({ isFetching: true, ticketFirstId: '7' })
  load.answer(TICKET)
  expect(run.state()).toMatchObject({ isFetching: false, ticketId: 7, msgCount: 1, logCount: 0 })

  run.ask(orders.execute({ TicketId: 7 })).answer({ ...TICKET, Status: 2 })
  // Of these three saves only the first raises logCount. The second is for a log that already has
  // an Id, the third for another work order. The text '7' still has to match the number 7.
  run.ask(saveLog({ TicketId: '7' }, true)).answer({})
  run.ask(saveLog({ TicketId: 7, Id: 70 })).answer({})
  run.ask(saveLog({ TicketId: 8 }, true)).answer({})
  expect(run.state()).toMatchObject({ data: { Status: 2 }, logCount: 1 })

  // The failed attempt is tracked too, with is_success false, and must not keep the next one from
  // going through.
  run.ask(orders.submitTicket(7)).fail(NETWORK)
  // The times lie 61 seconds apart, and the duration expected below is 2: minutes, rounded up.
  const submitted = {
    Status: 4,
    ActualStartTime: '2024-03-02 08:10:00',
    ActualEndTime: '2024-03-02 08:11:01',
  }
  run.ask(orders.submitTicket(7)).answer(submitted)
  // The answer holds three fields and no Id, so it has to be merged into the record instead of
  // replacing it.
  expect(run.state().data).toEqual({ ...TICKET, ...submitted, isFinishing: true })

  // The event flattens the record: the start is cut to its day, the buildings are joined by a
  // comma and the customer's number becomes text.
  const work = {
    workorder_id: 'W-7',
    workorder_type: '巡检工单',
    start_time: '2024-03-02',
    position: 'North,South',
    customer_id: '12',
    customer_name: 'Mill',
  }
  const success = { is_success: true, fail_reason: '' }
  // Executing was tracked before a log was saved, hence 0 here and 1 at the submission.
  const executed = { ...work, ...success, workorder_status: '执行中', logfile_count: 0 }
  const handedIn = {
    ...work,
    ...success,
    workorder_status: '已提交',
    logfile_count: 1,
    duration: 2,
  }
  // The whole list of calls is compared, so loading and saving logs must not be tracked.
  expect(track.mock.calls).toEqual([
    ['App_ExecuteTicket', executed],
    ['App_SubmitTicket', expect.objectContaining({ is_success: false })],
    ['App_SubmitTicket', handedIn],
  ])
  expect(run.send(orders.resetTicket())).toMatchObject({ data: null, ticketId: null })
})

test('the remark on an inspection gets pictures, and is taken back', () => {
  const run = show()
  const place = { mainIndex: 0, subIndex: 1 }
  // Applies one edit to the second SubItem of the first MainItem and returns that item as it then
  // stands. The non-null marks rely on the shape of TICKET.
  const change = (edit: object) => {
    run.send(orders.inspectionRemarkChanged({ ...place, ...edit } as RemarkChange))
    return run.state().data!.InspectionContent![0]!.MainItems![0]!.SubItems![1]!
  }
  const pick = (...names: string[]) => ({
    type: 'image',
    action: 'add',
    ticketId: 7,
    userId: 3,
    value: names.map(filename => ({ uri: `file:///${filename}`, filename })),
  })
  // The time is part of each PictureId, so the clock is held still to make the keys predictable.
  jest.spyOn(Date, 'now').mockReturnValue(1000)
  change(pick('a.jpg'))
  // b and c come first and second in their own pick but get the endings 1 and 2: the numbering
  // goes on from the picture already there. With the same time in the key, starting again at 0
  // would give two pictures one Id.
  const [a, b, c] = change(pick('b.jpg', 'c.jpg')).Pictures!
  change({ type: 'image', action: 'uploaded', value: b })
  const key = 'image-ticket-inspection-7-3-1000'
  // Deleting a leaves the keys of the others alone. b has been uploaded, so its local uri is
  // cleared and loaded is set; c still waits with its uri.
  expect(change({ type: 'image', action: 'delete', value: a }).Pictures).toEqual([
    { PictureId: `${key}-1`, uri: null, FileName: 'b.jpg', loaded: true },
    c,
  ])
  expect(c).toEqual({ PictureId: `${key}-2`, uri: 'file:///c.jpg', FileName: 'c.jpg' })

  change({ type: 'content', value: 'Rust' })
  // Typing already notes which main item is touched, but contentChanged waits for the submit edit.
  expect(run.state()).toMatchObject({ contentChanged: false, recordIndex: [0] })
  expect(change({ type: 'submit' })).toMatchObject({ Comment: 'Rust', Pictures: [{}, {}] })
  expect(run.state().contentChanged).toBe(true)
  // Reset puts back the value it is given, here the item as it was at first, and the whole record
  // equals the fixture again.
  expect(change({ type: 'reset', value: {} })).toEqual({})
  expect(run.state().data).toEqual(TICKET)

  const held = run.state()
  // There is no main item 5, and main item 1 has no SubItems: edits that point nowhere must leave
  // the state as it was.
  run.send(orders.updateTicketInspectionContentItems(5, {}))
  run.send(orders.inspectionRemarkChanged({ mainIndex: 1, subIndex: 0, type: 'submit' }))
  expect(run.state()).toEqual(held)
})

test('what the user has typed outlives the records that come', () => {
  const run = show()
  const item = { SubItems: [{ Result: 21 }] }
  // Asked before the edits and answered after them, so the record that comes knows nothing of what
  // was typed.
  const reload = run.ask(orders.loadTicketById('7'))
  expect(run.state()).toMatchObject({ isFetching: true, data: TICKET })
  run.send(orders.updateTicketInspectionContentItems(1, item))
  run.send(orders.changeSummary('All well'))
  // The second argument sends the text to ChiefOperatorConductResult instead of Summary.
  run.send(orders.changeSummary('Approved', true))
  reload.answer(TICKET)
  // The very object that was entered is put over the loaded record, not a copy of the old item.
  expect(run.state().data!.InspectionContent![0]!.MainItems![1]).toBe(item)
  expect(run.state()).toMatchObject({ contentChanged: true, recordIndex: [1] })

  // Sending the items settles only the items. The summary has not been sent yet, so its mark and
  // both texts must outlast the record in this answer.
  run.ask(orders.submitPatrolTicketItems(7, [item])).answer(TICKET)
  const typed = { Summary: 'All well', ChiefOperatorConductResult: 'Approved' }
  expect(run.state()).toMatchObject({ contentChanged: false, summaryChanged: true, data: typed })

  const summary = run.ask(orders.setSummary(7, 'All well'))
  run.send(orders.changeSummary('All well, but one'))
  // The answer confirms the text that was sent, but a longer one has been typed since. Clearing
  // the mark here would make the newer text look saved.
  expect(summary.answer(true).summaryChanged).toBe(true)
  run.ask(orders.setSummary(7, 'All well, but one')).answer(true)
  expect(run.state().summaryChanged).toBe(false)

  const next = { ...TICKET, Id: 8 }
  run.ask(orders.loadTicketById(8)).answer(next)
  // Loaded twice, because a reload of the same work order is where typed text is put back: nothing
  // typed for 7 may turn up in 8.
  expect(run.ask(orders.loadTicketById(8)).answer(next).data).toEqual(next)
})

test('a closing that is answered without a record leaves the one that is shown', () => {
  // The answer is null, so the record stays and only gains isFinishing.
  const closed = show().ask(orders.finish(7)).answer(null)
  expect(closed).toMatchObject({ isFetching: false, data: { ...TICKET, isFinishing: true } })
})

test('an answer about a work order left behind neither changes nor closes the next', () => {
  const run = show()
  // All four are asked while 7 is open and answered only after 8 has taken its place.
  const late = [
    orders.execute({ TicketId: 7 }),
    orders.rejectTicket(7),
    orders.submitPatrolTicketItems(7, []),
    orders.finish(7, ''),
  ].map(run.ask)
  run.send(orders.resetTicket())
  run.ask(orders.loadTicketById(8)).answer({ ...TICKET, Id: 8 })
  const shown = run.state()
  for (const request of late) request.answer({ ...TICKET, Status: 3 })
  // toBe asks for the same state object, so a late answer may not even produce an equal copy.
  expect(run.state()).toBe(shown)

  // Its screen said "submitted" and is gone: only an alert can tell that it was not.
  const fail = (Error: string) => run.ask(orders.submitTicket(7)).fail({ Error })
  // While 7 was shown, the same codes went into errorMessage with no alert. Now that would blame
  // work order 8, so the first is alerted in words and the second is passed on as it came.
  expect([fail('040001307022'), fail('050001259999')]).toEqual([
    NO_RIGHT,
    { Error: '050001259999' },
  ])
  expect(run.state()).toBe(shown)
})

test('the copy on this phone is not replaced by an answer that was still under way', () => {
  const run = testRun(ticketDetailSlice)
  const load = run.ask(orders.loadTicketById(7))
  const copy = { ...TICKET, Status: 4 }
  // The copy ends the fetching and outdates the request, so the failure that follows brings
  // neither an error nor a change of data.
  run.send(orders.loadCacheTicketById(copy))
  expect(run.state()).toMatchObject({ isFetching: false, ticketId: 7 })
  load.fail({ Error: '500' })
  expect(run.state()).toMatchObject({ data: copy, errorMessage: null })
})

test.each([
  [0, 'SignFilePath'],
  [1, 'ChiefOperatorSignFilePath'],
] as const)('signature %s goes to %s', (signatureType, field) => {
  const run = show()
  // The picture is shown from the phone at once, as a data URL.
  run.send(orders.saveCacheSign('data:image/jpeg;base64,AA', signatureType))
  expect(run.state().data![field]).toBe('data:image/jpeg;base64,AA')
  // The request carries only what follows the comma of the data URL. Its answer names the stored
  // signature, which then replaces the local picture in the same field.
  const body = { ticketId: 7, content: 'AA', signatureType }
  run.ask(orders.signatureImage(body)).answer({ [field]: 'sign-key' })
  expect(run.state()).toMatchObject({ ticketSignPosting: 2, data: { [field]: 'sign-key' } })
})
