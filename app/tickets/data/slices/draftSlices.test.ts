/*
 * Puts the log editor and the message editor through the same cases, since both slices come from
 * one factory. Each case opens a draft, edits it through actions and settles its save requests by
 * hand, so that answers can arrive early, late or as failures.
 */
import * as logs from '@/app/tickets/data/actions/logActions'
import { ticketLogSlice, ticketMsgSlice } from './draftSlices'
import { testRun } from '@/app/core/testing/testRun'

const PICKED = [{ uri: 'file:///a.jpg' }, { uri: 'file:///b.jpg' }]

describe.each([
  {
    name: 'a log',
    slice: ticketLogSlice,
    edit: logs.logInfoChanged,
    save: logs.saveLog,
    clean: logs.cleanTicketLog,
  },
  {
    name: 'a message',
    slice: ticketMsgSlice,
    edit: logs.messageInfoChanged,
    save: logs.saveMessage,
    clean: logs.cleanTicketMessage,
  },
])('$name', ({ slice, edit, save, clean }) => {
  const open = () => {
    const run = testRun(slice)
    run.send(edit({ type: 'init', ticketId: 7 }))
    return run
  }

  test('is written, fails to be saved, and is saved', () => {
    const run = open()
    expect(run.state()).toEqual({ TicketId: 7, Content: '', isPosting: 1, Pictures: [] })
    run.send(edit({ type: 'content', value: 'Fuse replaced' }))

    // Picture ids contain the time of the change, so the clock is held at 1000 for this one
    // action.
    jest.spyOn(Date, 'now').mockReturnValueOnce(1000)
    run.send(edit({ type: 'image', action: 'add', ticketId: 7, userId: 3, value: PICKED }))
    const [first, second] = run.state()!.Pictures!
    expect(first).toEqual({ PictureId: 'image-ticket-log-7-3-1000-0', uri: 'file:///a.jpg' })
    // The upload sets `loaded` in the state, but `first` stays the old object. Deleting with it
    // must still work, because entries are matched by PictureId.
    run.send(edit({ type: 'image', action: 'uploaded', value: first! }))
    // The editor still holds the entry as it was before its upload.
    run.send(edit({ type: 'image', action: 'delete', value: first! }))
    run.send(edit({ type: 'image', action: 'uploaded', value: second! }))
    const Pictures = [
      { PictureId: 'image-ticket-log-7-3-1000-1', uri: 'file:///b.jpg', loaded: true },
    ]

    run.ask(save(run.state()!)).fail({ Error: '500' })
    expect(run.state()).toMatchObject({ isPosting: 3, Content: 'Fuse replaced', Pictures })
    const again = run.ask(save(run.state()!))
    expect(run.state()!.isPosting).toBe(1)
    // The draft remembers its save request under a symbol key. The round trip through JSON drops
    // that key, as happens when the draft is sent as a request body.
    expect(JSON.parse(JSON.stringify(run.state()))).toEqual({
      TicketId: 7,
      Content: 'Fuse replaced',
      isPosting: 1,
      Pictures,
    })
    expect(again.answer({ Id: 70 })!.isPosting).toBe(2)
    expect(run.send(clean())).toBeNull()
    // An edit that arrives after closing must not bring a draft back.
    expect(run.send(edit({ type: 'content', value: 'late' }))).toBeNull()
  })

  test('that stands already is edited as it is', () => {
    const old = { Id: 70, TicketId: 7, Content: 'Fuse replaced' }
    // The same object is expected, not a copy with default fields filled in.
    expect(testRun(slice).send(edit({ type: 'init', ticketId: 7, old }))).toBe(old)
  })

  test('stays open when an earlier one is saved late', () => {
    const run = open()
    const earlier = run.ask(save(run.state()!))
    run.send(clean())
    run.send(edit({ type: 'init', ticketId: 7 }))
    run.send(edit({ type: 'content', value: 'Cable checked' }))
    // The new draft carries no mark of the earlier request, so that answer must leave isPosting at
    // 1 instead of 2.
    expect(earlier.answer({ Id: 70 })).toMatchObject({ Content: 'Cable checked', isPosting: 1 })
  })
})
